/*
 * Holds ready-made questions with their answers as plain data, grouped under the title of a topic.
 * A question is a tuple read by position, and its last place holds either a single text or a list
 * of texts for different audiences. Nothing here runs: the audiences are short words of the kind
 * that writeAudience in audience.ts turns into conditions, so a misspelt kind shows up only when
 * the words are translated, as an error there.
 */
import type { TopicSeeds } from './seeds';

/**
 * A row holds the question, then a name such as 'Doors and keys' that several rows share, then the
 * phrases, parted by " | ", and last the answer. Nothing but position tells the strings apart.
 * Phrases may be in another language than the question, as 'hund im büro' is. In a list, `to`
 * names the audience, as in 'place:BER' or 'team:sales'; 'else' is no word that writeAudience
 * knows and would make it throw, so it needs handling of its own. An entry may go without `to`,
 * and may carry a file beside its text.
 */
export const EVERYDAY: TopicSeeds = {
  Visitors: [
    [
      'Announce a visitor',
      'Doors and keys',
      'announce a visitor | customer comes to the office | guest badge',
      'Write the name and the hour into **Visitors** in your calendar. The front desk has a badge ready, and rings you.',
    ],
    [
      'Show customers the workshop',
      'Doors and keys',
      'show customers the workshop | factory tour | tour of the benches',
      'Tuesdays and Thursdays at eleven, for up to eight people with closed shoes. Inês leads you round; ask her the week before.',
    ],
    [
      'Lunch for a meeting',
      'Furniture',
      'lunch for a meeting | order catering | sandwiches for guests',
      'Say so at the front desk by ten the day before: how many, and who eats no meat. It is paid by your team.',
    ],
    [
      'Bring my dog',
      'Furniture',
      'bring my dog | dogs in the office | hund im büro',
      [
        {
          to: 'place:LIS-0',
          text: 'Not onto the workshop floor, for the sake of its paws. The gallery is fine.',
        },
        { to: 'place:TYO', text: 'The landlord says no, and we have asked twice.' },
        {
          to: 'else',
          text: 'Yes, if your room agrees. Two dogs a floor, and none in the kitchen.',
        },
      ],
    ],
    [
      'Photographs in the house',
      'Doors and keys',
      'take photos in the office | film in the workshop | journalist visit',
      'Finished pieces: gladly. Drawings and faces: ask first. Journalists go to Elif before they come to you.',
    ],
    [
      'Lost and found',
      'Doors and keys',
      'lost and found | found an umbrella | lost my scarf',
      'The basket behind the front desk. What is still there after a month goes to the charity round the corner.',
    ],
    [
      'Who knows first aid?',
      'Doors and keys',
      'who knows first aid | plasters | first aid box',
      [
        {
          to: 'place:BER',
          text: 'Matti, Þóra and Oksana. Boxes hang beside every kitchen.',
          file: 'floor-plan.pdf',
        },
        { to: 'place:LIS', text: 'Beatriz and Pavel. The large box hangs at the yellow line.' },
        {
          to: 'else',
          text: 'Their names stand on the green sheet beside the door, with the box below.',
        },
      ],
    ],
  ],
  'Programs we use': [
    [
      'Find an old drawing',
      'Software',
      'find an old drawing | archive of chairs | where is the old model',
      'The archive knows all pieces since 2011 by name and by number. What is older lies on paper, in the gallery, and Rui knows where.',
    ],
    [
      'Render a picture overnight',
      'Software',
      'render overnight | rendering queue | render farm',
      'Put the scene into **Projects › Night** before seven. The pictures are there in the morning, and so are the reasons why they aren’t.',
    ],
    [
      'Get into the customer list',
      'Software',
      'access customer list | crm login | customer database',
      [
        { to: 'team:sales', text: 'You are in it already: sign in with your work address.' },
        { text: 'Sales decides who sees customers. Say which of them you need, and what for.' },
      ],
    ],
    [
      'Translate a text',
      'Software',
      'translate a text | translation for customer | übersetzung',
      'The translator on the software shelf keeps texts in the house. For contracts and catalogues, Noah knows real people.',
    ],
    [
      'Use the new writing helper',
      'Software',
      'may i use ai | writing assistant | chat bot for texts',
      'Yes, for texts that could hang on the wall outside. No customers’ names, no drawings, no figures.',
    ],
    [
      'Fonts of the company',
      'Software',
      'company font | logo download | letter template',
      'Fonts, logos and letters are on the software shelf, under **How we look**. Please don’t stretch the chair.',
    ],
    [
      'A survey for colleagues',
      'Software',
      'make a survey | questionnaire for colleagues | poll',
      'Announcements can ask one question. For more, ask People for a form: the answers stay without names.',
    ],
    [
      'The drawing program is in the wrong language',
      'Software',
      'program in wrong language | change language of program | sprache umstellen',
      'It follows your computer. Change that one’s language, sign out, and in again.',
    ],
    [
      'Sign a document',
      'Software',
      'sign a document | electronic signature | signature for contract',
      'Upload it to **Sign**, name who signs, and in which order. Leases and loans still want ink.',
    ],
  ],
};
