/*
 * Holds the cases that the demo starts with, mostly as small text tables that readCases turns into
 * objects while the module loads. Open cases are grouped by the id of their team, ended ones by
 * their state, and notes are found by the exact title of a case. A row that does not fit the
 * pattern throws at load, so a typing error shows at once and not as a case with holes. Ages are
 * given in hours before now, which keeps the cases equally fresh whenever the demo starts.
 */
import { people } from '../people/people';

/**
 * Follows people, while the text tables below can hold only bare numbers. If this id changes
 * there, the rows that mean the same person have to be changed by hand.
 */
const PRIYA = people.serviceAgent.id;
/**
 * The same number stands in the rows above and below as author or owner, so it cannot be changed
 * here alone.
 */
const RAVI = 126;

/** A case that somebody has opened. */
export interface CaseSeed {
  /**
   * The id of a person, read from the first column, which may hold digits only.
   */
  readonly author: number;
  /**
   * Null when nobody has taken the case yet, which a row writes as "-". Compare it with null, for
   * it is not 0 and not an empty text.
   */
  readonly owner: number | null;
  /**
   * An age and not a date, so it needs a present moment to be counted back from. Parts of an hour
   * are allowed: 0.3 is 18 minutes, and 900 is thirty-seven and a half days.
   */
  readonly hoursAgo: number;
  /**
   * The name as it stands in the row, which may have several words, as in "Heat and light". It is
   * not compared with the known categories here, so a misspelled one gets through.
   */
  readonly category: string;
  /**
   * Also the key for NOTES, so a reworded title has to be changed there as well, or the notes no
   * longer find their case.
   */
  readonly title: string;
  /** What the person wrote. */
  readonly text: string;
}

/** Cases that are open, by team, newest first: who asked whom how many hours ago, about what, and in which words. */
export const OPEN_CASES: Readonly<Record<number, readonly CaseSeed[]>> = {
  701: readCases(`
118 -   0.3 Laptops | Laptop wakes up at three every night | It lights up the whole bedroom. Closing the lid does not help.
122 -   0.6 Meeting rooms | No sound in the Lisbon call | They hear us, we see them, and that is all.
134 103 1   Phones | New phone asks for a code I never had | Six digits. I have tried my birthday.
138 -   1.4 Accounts | Locked out after the holidays | The password was on a note. The note is gone.
131 127 2   Printing | Printer on the top floor smells of toast | Nice, but probably wrong.
120 103 3   Software | Drawing program closes when I save | Only with the large table plans, and only since the update on Monday.
133 -   4   Software | Spreadsheet opens in the wrong language | All menus are in Finnish. I like it, but I cannot find anything.
115 103 5   Laptops | Keyboard with Polish letters for Łukasz | The one I have lacks half of my name.
135 127 6   Accounts | Calendar shows meetings one hour late | I have missed two, and enjoyed one that was not mine.
119 -   7   Meeting rooms | Camera in room "Bench" looks at the ceiling | Somebody must have hung a coat over it.
121 103 9   Laptops | Battery lasts from breakfast until second breakfast | It was six hours in spring, now it is forty minutes.
122 -   12  Accounts | Account for the trainee in the workshop | She starts on Monday and needs mail and the plan archive.
145 127 14  Printing | Scanner makes everything blue | Invoices, receipts, and a portrait of my dog.
125 -   18  Laptops | Second screen stays black after lunch | In the mornings it works. I do not move the cable in between.
137 103 20  Accounts | Shared mailbox for the museum project | Five of us should read it, and two should answer.
142 -   22  Phones | Phone rings in the pocket, not on the desk | Calls to the office number only reach my own phone.
117 103 25  Software | Licence for the colour book ends on Friday | Without it, all greens are called "Green 1".
140 126 27  Laptops | Laptop fell into the glue | It still works, but it does not leave the bench any more.
144 -   30  Software | Cannot open the supplier catalogue | It says that the file is from the future.
136 127 33  Phones | Headset hears the neighbours | Two desks away they talk about cake, and so do my customers.
124 -   36  Meeting rooms | Presentation clicker for the Tokyo studio | The old one went home with a visitor.
123 126 40  Laptops | Backup wants more room than there is | It has asked every morning since last week.
130 103 44  Accounts | Name changed, mail address did not | People still write to the person whom I was until June.
148 -   48  Laptops | Touchpad jumps while I draw | One line in ten ends in another room.
141 127 52  Phones | Workshop tablet is set to Portuguese and locked | João knows the language, but not the code.
111 103 60  Accounts | Mail search finds nothing before March | I need the offer from the mill, and it was in February.
118 -   70  Software | Archive of the old chairs is read-only | I would like to correct one leg.
132 127 80  Printing | Printer counts double pages twice | The monthly report says that we printed a forest.
143 103 96  Meeting rooms | Screen for the reception | Something that can say "Welcome" and the time.
137 -   110 Software | Font looks different on every laptop | The catalogue is set in it, so it matters a little.
112 126 130 Laptops | Old laptops for the school in Neukölln | They would take twelve, wiped and with a charger each.`),
  702: readCases(`
139 126 3   Wireless | Wireless ends at the second workbench | Behind it, the drawing loads as long as the varnish dries.
138 -   8   Remote access | Remote access asks twice | Once for the password, and once more for the fun of it.
113 126 26  Wireless | Gallery guests cannot get online | There is an opening on Thursday with sixty people.
123 126 75  Remote access | Slow line between Nairobi and Berlin | Every afternoon from two to four.`),
  703: readCases(`
121 129 5   Holidays | Parental leave from September | Seven months, if that is possible. What do you need from me?
140 -   16  Courses | Welding course for two | Pavel would come along.
149 129 23  Contracts | Letter for my landlord | She would like to know that I really work here.
125 -   50  Holidays | Carry five days into next year | I will use them in February, when nobody else wants to be away.
126 103 70  Courses | Course on broken screens | Priya knows the teacher, so she looks after it.
130 112 90  Contracts | Change to four days a week | From the first of next quarter, with Fridays free.`),
  704: readCases(`
120 143 2   Heat and light | Window on the studio floor does not close | It is a lovely breeze until the paper starts to move.
149 -   10  Doors and keys | Key for the bicycle cellar | I have a bicycle now.
102 143 28  Heat and light | Lamp above the large table flickers | Only while we look at dark wood.
128 -   34  Doors and keys | Squeaking door next to the meeting room | Candidates think that it is a test.
117 143 100 Furniture | Shelf for the material samples | Two metres wide, and strong enough for marble.`),
  705: readCases(`
141 132 15  Payslips | Overtime of May is missing | Eleven hours, for the hotel in Kyoto.
135 131 45  Expenses | Train ticket in another currency | The receipt is in yen. I have noted the rate of that day.
136 -   65  Payslips | Two payslips for one month | I would not mind, but I suppose you do.`),
  706: readCases(`
122 145 12  Suppliers | Oak from another mill | Ours has raised its price twice this year. I have found two more.
142 144 1   Deliveries | Delivery stands in front of the wrong gate | Three pallets, and it looks like rain.
120 -   55  Suppliers | Samples of recycled cork | In three thicknesses, if they have them.`),
};

/** Cases of the help desk that have come to an end, by the state in which they are. */
export const ENDED_CASES: Readonly<Record<string, readonly CaseSeed[]>> = {
  resolved: readCases(`
128 103 50  Laptops | Mouse with a mind of its own | It walks to the left when I look away.
114 127 74  Accounts | Signature in the mail is upside down | Customers like it. I do not.
129 103 98  Meeting rooms | Meeting room "Stool" is booked for ever | By somebody who left in 2019.
143 126 120 Laptops | Charger for a 2016 laptop | It runs the heating, so please do not offer me a new one.
117 103 150 Printing | Password for the plotter | It is on the plotter, but in the part that is turned to the wall.
122 127 200 Phones | Screen protector for the workshop | The sort that survives a chisel.
137 103 240 Software | Photo archive is full | We have 40,000 pictures of chairs.
115 103 290 Laptops | Welcome pack for Linnea | Laptop, phone, headset, and the good mouse.`),
  cancelled_by_agent: readCases(`
138 103 60  Software | Install the game from the train advert | For research.
131 126 170 Software | Make the internet faster on Fridays | After lunch would be enough.`),
  cancelled_by_user: readCases(`
119 127 130 Phones | Lost headset | It was on my head.`),
  discarded: readCases(`
121 -   90  Software | Test | Please ignore.
121 -   89  Software | Test, again | Please ignore this one too.`),
  closed: readCases(`
114 126 900 Accounts | Move the mail of the Toronto office | Eleven mailboxes, over a weekend.`),
  assigned: readCases(`
113 127 42  Printing | Label printer for the gallery | Small labels, large prices.`),
};

/** Small things that the demo's employee has asked for; every third is settled. */
export const SMALL_REQUESTS: readonly (readonly [title: string, category: string])[] = [
  ['Chair mat for the corner office', 'Furniture'],
  ['Licence for the colour book', 'Software'],
  ['Key for the bicycle cellar', 'Doors and keys'],
  ['Adapter for the old projector', 'Meeting rooms'],
  ['Phone that rings in the sauna', 'Phones'],
  ['Second badge for the workshop', 'Doors and keys'],
  ['Larger mailbox', 'Accounts'],
  ['Quieter printer', 'Printing'],
  ['Desk that goes up and stays there', 'Furniture'],
  ['Help with the tax form', 'Payslips'],
  ['Window that closes', 'Heat and light'],
  ['Account for the trainee', 'Accounts'],
  ['Monitor cable, the long one', 'Laptops'],
  ['Backup of the old drawings', 'Laptops'],
  ['Headset that fits', 'Phones'],
  ['Parking place for the delivery van', 'Deliveries'],
];

/** What has been noted about cases, by title; the first of each was written by the owner. */
export const NOTES: Readonly<Record<string, readonly (readonly [author: number, text: string])[]>> =
  {
    'Drawing program closes when I save': [
      [PRIYA, 'Happens with files over 200 MB. The maker knows, and wants a log.'],
      [RAVI, 'Same in Lisbon, on two laptops.'],
      [PRIYA, 'Log sent. They answer by Thursday.'],
    ],
    'Laptop fell into the glue': [[RAVI, 'Keyboard ordered. Ask Inês not to pull.']],
    'Gallery guests cannot get online': [[RAVI, 'Second access point is on its way to Lisbon.']],
    'Laptop fan is louder than the workshop': [
      [PRIYA, 'Cleaned the same model for Deniz in April: it was dust.'],
    ],
  };

/**
 * One sentence without a line break, much longer than the titles in the tables, so whatever shows
 * it has to wrap it or cut it.
 */
export const LONG_TITLE =
  'When I open the plan of the museum benches on the large screen, the small screen turns green, the fan starts, and the plan prints itself on the printer of the Toronto office, where nobody needs it';

/** One case a line: "118 103 0.3 Laptops | title | text"; "-" stands for nobody. */
function readCases(lines: string): readonly CaseSeed[] {
  // Each table begins with a line break right after the backtick. Without the trim, the first row
  // would be empty and would throw; an empty row in the middle still does. Rows come out in the
  // order in which they are written, for nothing here sorts them by age.
  return lines
    .trim()
    .split('\n')
    .map((line) => {
      // The leading comma skips the whole match. Owner and hours may be followed by several
      // spaces, which lets the columns line up, but between author and owner there is exactly one.
      // The category ends at the first " | " and the title at the last, so "Phones | a | b | c"
      // gives the title "a | b" and the text "c". If nothing matches, exec returns null, the empty
      // list takes its place, and the last three names fall back to empty texts.
      const [, author, owner, hours, category = '', title = '', text = ''] =
        /^(\d+) (\d+|-) +([\d.]+) +(.+?) \| (.+) \| (.+)$/.exec(line) ?? [];
      // The pattern asks for at least one character of text, so an empty one can only mean that
      // the row did not match. This one check therefore vouches for the other fields too, and
      // below it author, owner and hours are known to be there.
      if (!text) throw new Error(`This is no case: ${line}`);
      // The dash has to be caught before the conversion, because Number('-') is NaN and not null.
      // "103" becomes 103.
      const ownerId = owner === '-' ? null : Number(owner);
      // The row "118 -   0.3 Laptops | …" ends up with author 118, owner null, hoursAgo 0.3 and
      // category "Laptops"; the columns arrive as text, so the numbers are converted here.
      return {
        author: Number(author),
        owner: ownerId,
        hoursAgo: Number(hours),
        category,
        title,
        text,
      };
    });
}
