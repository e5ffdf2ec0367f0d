/** Categories of keywords, with other words for each, and what people ask about them. */
export const KEYWORDS: Readonly<
  Record<
    string,
    {
      /**
       * A line about the category as a whole. The two fields after it work together: template
       * names and their phrases hold a placeholder in angle brackets where a keyword goes, spelled
       * the same throughout a category. In both fields the other wordings are one string, parted
       * by bars. For instance, "The hours program crashes" fits the crash phrase under Programs
       * with "hours program" in the gap. That is one of the other words for Tally, so the question
       * comes down to the crash template together with Tally, the pair that the last test in
       * faqs.test.ts looks up.
       */
      readonly about: string;
      /** A keyword, and other words for it. */
      readonly words: Readonly<Record<string, string>>;
      /** What a question is like, and how people put it. */
      readonly templates: Readonly<Record<string, string>>;
    }
  >
> = {
  Programs: {
    about: 'What people open on their computers',
    words: {
      Chisel: 'drawing program | cad | the drafting tool',
      Grain: 'renderer | rendering program',
      'Open Ledger': 'bookkeeping | accounts program | ledger',
      Postbox: 'mail program | e-mail client | inbox',
      Corner: 'chat | messenger',
      Shelf: 'file storage | projects drive',
      Tally: 'time sheet | hours program',
    },
    templates: {
      'Reset my <program>': 'How do I reset <program> | <program> starts all wrong, reset it',
      'Get access to <program>': 'I need access to <program> | give me access to <program>',
      'Learn <program>': 'is there a course for <program> | teach me <program>',
      'Report a crash of <program>': '<program> crashes | <program> keeps crashing',
    },
  },
  Devices: {
    about: 'What has a plug or a battery',
    words: {
      Headset: 'headphones | earphones | ear cups',
      Tablet: 'drawing tablet | pen display',
      Scanner: 'document scanner | scan machine',
      Projector: 'beamer | wall screen',
      Mouse: 'trackball | pointing device',
      'Label printer': 'sticker printer | label maker',
    },
    templates: {
      'Replace my <device>': 'my <device> is broken, replace it | replace the <device>',
      'Pair my <device>': 'pair <device> with my laptop | <device> does not pair',
      'Borrow a <device>': 'can I borrow a <device> | lend me a <device>',
    },
  },
  Papers: {
    about: 'What the company writes for people',
    words: {
      Reference: 'letter of reference | job reference | zeugnis',
      'Salary certificate': 'proof of income | income statement',
      'Work permit': 'permit to work | visa letter',
      'Pension statement': 'retirement letter | pension letter',
    },
    templates: {
      'Order a <paper>': 'I need a <paper> | how do I order a <paper>',
      'Correct my <paper>': 'there is a mistake in my <paper>, correct it | correct <paper>',
    },
  },
  Places: {
    about: 'Rooms and corners of our houses',
    words: {
      'Quiet room': 'nap room | prayer room | silent room',
      Kitchen: 'coffee corner | tea kitchen',
      'Roof terrace': 'terrace | roof garden',
      Showroom: 'exhibition | sales floor',
    },
    templates: {
      'Find the <place>': 'where is the <place> | how do I find the <place>',
      'Book the <place>': 'can I book the <place> | reserve <place> for my team',
    },
  },
};
