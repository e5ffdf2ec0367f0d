/** What people ask for that the agent understands, and to which nobody has written an answer. By topic. */
export const UNANSWERED: Readonly<Record<string, readonly (readonly [string, string])[]>> = {
  Computers: [
    ['Rent a drawing tablet', 'can i rent a drawing tablet'],
    ['Use two computers at once', 'two computers with one keyboard'],
    ['Recover a deleted drawing', 'i deleted a drawing by mistake'],
    ['Try out a test version', 'can i have the test version'],
  ],
  'Accounts and mail': [
    ['Get a second mail address', 'a second mail address for fairs'],
    ['Read mail on a watch', 'mail on my watch'],
  ],
  'Time off': [
    ['Swap a public holiday', 'swap a public holiday for another day'],
    ['Buy more days off', 'can i buy days off'],
  ],
  'Your job': [
    ['Change to another team', 'how do i change to another team'],
    ['Become a mentor', 'i want to be a mentor'],
    ['See my pay grade', 'which pay grade am i in'],
  ],
  'The house': [
    ['Charge an electric car', 'where can i charge my car'],
    ['Bring a dog to work', 'may my dog come along'],
    ['Get a quiet desk', 'my desk is too loud'],
    ['Hang up a picture', 'can somebody hang up a picture'],
    ['Use the roof terrace', 'when is the terrace open'],
  ],
  'Pay and expenses': [
    ['Take the night train', 'may i book the night train'],
    ['Travel with samples', 'customs papers for samples'],
    ['Extend a business trip', 'stay the weekend after a trip'],
    ['Split my salary', 'pay my salary into two accounts'],
    ['Get an advance', 'can i get my pay earlier'],
    ['Lease a bicycle', 'bicycle through the company'],
  ],
  Visitors: [
    ['Show a school class around', 'a school class wants to visit'],
    ['Park for visitors', 'where do my visitors park'],
  ],
};

/** What the agent does by itself, as far as it gets. */
export const AUTOMATED: readonly string[] = [
  'Reset a password',
  'Install a program',
  'Get into a shared mailbox',
  'Update my computer',
  'Borrow a laptop',
  'Book a meeting room',
  'A letter for my landlord',
  'Guests need the internet',
];

/**
 * Each pair holds the title of a topic first and then a phrase with which somebody brings it up,
 * as in 'Say goodbye' and 'bye'. The order within a pair matters, since both are plain strings and
 * the type can't tell them apart if they are swapped.
 */
export const SMALL_TALK: readonly (readonly [string, string])[] = [
  ['Say hello', 'hello'],
  ['Say thank you', 'thank you!'],
  ['Ask how it is', 'how are you today'],
  ['Say goodbye', 'bye'],
  ['Tell a joke', 'tell me a joke'],
  ['Ask whether it is human', 'are you a real person'],
  ['Ask about the weather', 'is it raining in lisbon'],
];

/** What it didn't understand, by the words that these phrases have in common. */
export const NOT_UNDERSTOOD: readonly (readonly [string, string])[] = [
  [
    'parcel missing',
    'my parcel is missing | parcel not in the post room | who took my parcel | parcel from tokyo | a parcel without a name',
  ],
  // These have nothing in common.
  [
    '',
    'where is beatriz | is it friday yet | sing something | the frog is back | what was that noise | who am i talking to',
  ],
  ['coffee machine', 'coffee machine wants descaling | the machine eats my cup'],
  ['chair squeaks', 'my chair squeaks | the prototype squeaks, too'],
  ['bicycle cellar', 'no room for my bicycle | cellar door is stuck again'],
  ['wood delivery', 'when does the oak come | the delivery of ash is late'],
  ['showroom key', 'who has the showroom key | key for saturday'],
  ['window draught', 'there is a draught | window does not shut'],
  ['lunch vegan', 'what is vegan today | vegan lunch on fridays'],
  ['photo corner', 'is the photo corner free | lamp in the photo corner'],
  ['customs form', 'customs form for japan | which form for samples'],
  ['sewing machine', 'needle for the sewing machine | thread keeps breaking'],
  ['varnish smell', 'smell of varnish upstairs | is the varnish safe'],
  ['clock slow', 'the clock on the wall is slow'],
  ['music workshop', 'who chooses the music | music is too loud in the workshop'],
  ['plant dying', 'the big plant is dying | who waters the plants'],
  ['goods lift', 'goods lift stands still | how heavy may it be'],
  ['team photo', 'when is the team photo | can i be in the photo from home'],
  ['badge photo', 'new photo for my badge | i look like a ghost'],
  ['catalogue print', 'printed catalogue for a customer | catalogue in french'],
  ['old laptop', 'may i keep my old laptop | buy my old laptop'],
  ['glue recipe', 'which glue for walnut'],
  ['fair tickets', 'tickets for the fair | who goes to the fair in milan'],
];
