/*
 * Holds the ready answers about time off, the job and the house, in the same four parts per entry
 * as TECHNOLOGY. Variants depend mostly on the place, but also on language, role, or a bare word
 * such as 'new' or 'remote'. A place can be narrowed with a suffix: 'place:BER-3' has the text for
 * the top floor there, 'place:LIS-0' the one for the workshop. Some texts lean on the other topics
 * and should change together with them: parking is booked "like a meeting room", and work from
 * abroad is tied to countries with an office, just as the tunnel is.
 */
import type { TopicSeeds } from './seeds';

/**
 * Lists of variants close with 'else' or a variant without "to", except the public holidays: they
 * name five places and no general text, so a further place needs its own line there. Two answers
 * also carry "until", a plain number that may be negative. Short phrasings shrink a lot in
 * readWords: 'i am ill' leaves only "ill", which then suffices alone, while 'it is too cold'
 * leaves "too" and "cold". Somebody who says "too cold" thus covers that phrase with 2 of 2, or 1,
 * but 'it is too hot' with 1 of 2, which coverage turns into 0.
 */
export const WORKING: TopicSeeds = {
  'Time off': [
    [
      'How many days off are left?',
      'Holidays',
      'days off left | remaining holiday | how much leave is left',
      'They stand at the bottom of your payslip. Days of last year are gone after the end of March, except where a country says otherwise.',
    ],
    [
      'Public holidays of this year',
      'Holidays',
      'public holidays | when is the next holiday | is monday a bank holiday | feiertage',
      [
        {
          to: 'place:BER',
          text: 'Berlin has ten, and the 8th of March is one of them. They stand in the calendar **Holidays Berlin**.',
        },
        {
          to: 'place:LIS',
          text: 'Lisbon has thirteen and its own on the 13th of June. The workshop stays closed on all of them.',
        },
        {
          to: 'place:TOR',
          text: 'Ontario has nine. They stand in the calendar **Holidays Toronto**; Easter Monday isn’t one.',
        },
        {
          to: 'place:TYO',
          text: 'Japan has sixteen, and most lie in spring. We close between the 29th of December and the 3rd of January, too.',
        },
        {
          to: 'place:NBO',
          text: 'Kenya has about twelve. Two of them are announced a few days before: we tell you here.',
        },
      ],
    ],
    [
      'I am ill today',
      'Holidays',
      'i am ill | i am sick today | call in sick | ich bin krank',
      [
        {
          to: 'language:de',
          text: 'Gute Besserung! Schreib deiner Führungskraft bis zehn Uhr. Ab dem dritten Tag brauchen wir eine Bescheinigung.',
        },
        {
          text: 'Get well soon! Write to your manager before ten. From the third day on we need a note from your doctor.',
        },
      ],
    ],
    [
      'My child is ill',
      'Holidays',
      'my child is ill | sick child | child day off',
      'Stay with your child, and write to your manager. Everybody has ten such days a year; single parents have twenty.',
    ],
    [
      'Work less for a while',
      'Contracts',
      'work part time | work less hours | four day week',
      'Talk with your manager first, then with Emília from People. It takes three months from the request to the first short week.',
    ],
    [
      'A long break',
      'Holidays',
      'sabbatical | long break from work | unpaid leave',
      'After three years here you can take up to six months. You save for it with part of your pay, so it begins about a year after you ask.',
    ],
    [
      'Becoming a parent',
      'Contracts',
      'parental leave | i am pregnant | becoming a father',
      [
        {
          to: 'place:BER',
          text: 'Wonderful! Tell People by the seventh week before, and we go through the dates, the money and the forms together.',
        },
        {
          to: 'place:TOR',
          text: 'Wonderful! You can share up to 63 weeks. We fill in the form for the province with you.',
        },
        {
          to: 'else',
          text: 'Wonderful! The weeks differ from country to country, but nobody here has fewer than 16. Talk with People when you like.',
        },
      ],
    ],
    [
      'A day for moving house',
      'Holidays',
      'day off for moving house | moving day | i am moving',
      'One day a year is yours for it. Please change your address in your profile, too: your next payslip goes there.',
    ],
  ],
  'Your job': [
    [
      'Work from another country',
      'Contracts',
      'work from another country | work abroad for a month | remote from abroad',
      'Up to twenty days a year, from any country in which we have an office: [Working from elsewhere](snow.KB 0e3f).',
    ],
    [
      'Work from home',
      'Contracts',
      'work from home | home office days | homeoffice',
      [
        {
          to: 'role:Carpenter',
          text: 'Benches don’t fit into flats, so you can’t. Planning and courses are the exception: agree on a day with Beatriz.',
        },
        { to: 'remote', text: 'You do so already. Tell us when your address changes.' },
        {
          to: 'else',
          text: 'Three days a week, if your team knows which. The office is yours on all of them.',
        },
      ],
    ],
    [
      'Learn something new',
      'Courses',
      'take a course | training budget | learn a language',
      'Everybody has 900 euros and five days a year. Choose something, ask Grace, go. Language courses at lunchtime cost you nothing.',
    ],
    [
      'Learn at the machines',
      'Courses',
      'course for the machines | use the band saw | workshop safety course',
      [
        {
          to: 'role:Carpenter',
          text: 'Your certificate lasts two years. The next refreshers are on the first Monday of each month, with ear protection.',
        },
        {
          text: 'Nobody touches the machines without the morning course. It takes place on the last Thursday of the month, in Lisbon.',
        },
      ],
    ],
    [
      'First day at work',
      'Contracts',
      'my first day | where do i go on the first day | first day at work',
      [
        {
          to: 'new',
          text: 'Come at half past nine, and ask for your buddy at the front desk. Bring nothing but your passport. Lunch is on us.',
        },
        {
          text: 'New colleagues come at half past nine. Whoever is their buddy waits for them at the front desk.',
        },
      ],
    ],
    [
      'A letter for my landlord',
      'Contracts',
      'letter for my landlord | proof of employment | employment certificate',
      'Order it in the shop under **Papers**. It comes signed, by mail, within two days.',
    ],
    [
      'A side job',
      'Contracts',
      'side job | second job | freelance beside work',
      'Most are fine. Tell People what and for whom; it takes a week. Furniture for others is the one thing that never is.',
    ],
    [
      'When does my trial period end?',
      'Contracts',
      'trial period | probation ends | probezeit',
      [
        {
          to: 'place:BER',
          text: 'After six months. Your manager talks with you after three and after five.',
        },
        {
          to: 'place:TOR',
          text: 'After three months. Your manager talks with you in the tenth week.',
        },
        {
          text: 'It stands on the first page of your contract. Your manager talks with you a month before.',
        },
      ],
    ],
    [
      'Suggest a colleague',
      'Contracts',
      'recommend a friend | suggest a colleague | referral bonus',
      'Send Samir a name and a sentence about why. If they stay for half a year, you both get a chair of your choice.',
    ],
  ],
  'The house': [
    [
      'It is too cold',
      'Heat and light',
      'it is too cold | heating does not work | freezing office',
      [
        {
          to: 'place:BER-3',
          text: 'The top floor warms up last, about ten. If your fingers disagree after that, tell Matti.',
        },
        {
          to: 'place:LIS-0',
          text: 'The workshop stays at 17 degrees, for the glue. There are vests beside the yellow line.',
        },
        {
          to: 'else',
          text: 'Turn the wheel at the radiator to 3 and wait an hour. Then tell us your room.',
        },
      ],
    ],
    [
      'It is too hot',
      'Heat and light',
      'it is too hot | air conditioning | fan for my desk',
      'Blinds down before eleven helps most. Fans stand in the store room, first come, first cooled.',
    ],
    [
      'A light is broken',
      'Heat and light',
      'light is broken | lamp flickers | dark corridor',
      'Tell us the floor and the nearest door. Repairs walks round on Tuesdays and Fridays.',
    ],
    [
      'I have lost my badge',
      'Doors and keys',
      'lost my badge | badge does not open | forgot my badge',
      [
        {
          to: 'place:BER',
          text: 'Say so at the front desk: the old one closes at once, and the new one is ready after lunch.',
        },
        {
          to: 'else',
          text: 'Tell us, and the old one closes at once. The new one comes by mail; until then a colleague opens.',
        },
      ],
    ],
    [
      'Come in at the weekend',
      'Doors and keys',
      'office at the weekend | open on sunday | come in at night',
      [
        {
          to: 'place:TYO',
          text: 'Yes, until eight in the evening. For later, the landlord wants your name by Friday.',
        },
        {
          text: 'Your badge opens the main door from six to midnight, on all days. The alarm is on after that.',
        },
      ],
    ],
    [
      'A place for my bicycle',
      'Doors and keys',
      'place for my bicycle | bike cellar | fahrradkeller',
      [
        {
          to: 'place:BER',
          text: 'The bicycle cellar has its door on the water side. Your badge opens it after you have asked for it once.',
          file: 'floor-plan.pdf',
        },
        { text: 'Racks stand at the entrance, under the roof. A pump hangs beside the door.' },
      ],
    ],
    [
      'A parking space',
      'Doors and keys',
      'parking space | park my car | where can i park',
      [
        {
          to: 'place:BER',
          text: 'Six spaces behind Harbour House, for one day each. Book **Parking** like a meeting room.',
          until: 10,
        },
        {
          to: 'else',
          text: 'We have none, and the train is good. For customers, ask the front desk.',
        },
      ],
    ],
    [
      'A desk that goes up and down',
      'Furniture',
      'desk that goes up | standing desk | height adjustable desk',
      'All desks in the studios do. For one at home order the Heron desk in the shop: everybody may, once.',
    ],
    [
      'My chair squeaks',
      'Furniture',
      'chair squeaks | repair my chair | my back hurts from the chair',
      'That must not happen here, of all places. Leave it at the lift with a note; the workshop brings it back by Friday, quiet.',
    ],
    [
      'The summer party',
      'Furniture',
      'summer party | party in the yard | when is the summer party',
      [
        {
          text: 'On the last Friday in June, in the yard of Harbour House. Bring an instrument.',
          until: -40,
        },
      ],
    ],
    [
      'It smells of smoke',
      'Heat and light',
      'smells of smoke | fire alarm | where is the fire exit',
      'Leave the house by the nearest green sign, take nobody’s bag but their hand, and ring 112 from outside. Then tell the front desk.',
    ],
  ],
};
