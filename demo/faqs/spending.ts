/*
 * Holds the questions about pay, expenses and orders that the demo starts with, as plain data
 * without logic. The outer keys are topics, and each entry below them is a tuple read by position:
 * name, category, phrases, answer. An answer is one text where no difference is made between
 * people, or a list where place or team decides. The category is narrower than the topic: pay
 * splits into Payslips and Expenses, ordering into Deliveries and Suppliers.
 */
import type { TopicSeeds } from './seeds';

/**
 * The first three parts of an entry are all strings, so the compiler doesn't notice when two of
 * them change places. Phrases are one string parted by bars: pay day has three of them, "when is
 * pay day", "salary date" and "when do we get paid". Its answers show how a list works: place:TOR
 * hears of every second Thursday, place:NBO of the 26th, and else covers all other offices with
 * the last working day. Sums and deadlines stand only in the texts, so a limit that differs by
 * office, such as the one for dinner, has to be changed in each answer.
 */
export const SPENDING: TopicSeeds = {
  'Pay and expenses': [
    [
      'When is pay day?',
      'Payslips',
      'when is pay day | salary date | when do we get paid',
      [
        { to: 'place:TOR', text: 'Every second Thursday.' },
        { to: 'place:NBO', text: 'On the 26th, or on the Friday before.' },
        {
          to: 'else',
          text: 'On the last working day of the month. The payslip is there two days earlier.',
        },
      ],
    ],
    [
      'Read my payslip',
      'Payslips',
      'read my payslip | find my payslip | where is my payslip | lohnabrechnung',
      'It lies in your mailbox for papers, behind your own password. If a figure surprises you, ask Farida: she likes such questions.',
    ],
    [
      'New bank account',
      'Payslips',
      'new bank account | change bank details | change my iban',
      'Change it in your profile before the 15th, and this month’s pay goes there. We ring you once to make sure that it was you.',
    ],
    [
      'Get money back for a trip',
      'Expenses',
      'money back for a trip | expense report | travel expenses',
      'Photograph each receipt, and send the trip within thirty days. Money comes with the next pay. Below ten euros we believe you without a receipt.',
    ],
    [
      'How much may dinner cost?',
      'Expenses',
      'how much may dinner cost | meal allowance | per diem',
      [
        { to: 'place:TYO', text: 'Up to 5,000 yen; with customers up to 12,000 for each person.' },
        { to: 'place:TOR', text: 'Up to 45 dollars; with customers up to 90 for each person.' },
        {
          to: 'else',
          text: 'Up to 30 euros; with customers up to 60 for each person. Wine is fine, a second bottle isn’t.',
        },
      ],
    ],
    [
      'Book a train or a flight',
      'Expenses',
      'book a train | book a flight | travel booking',
      'Trains: book second class yourself, and first class from four hours on. Flights go through Aisha, and only where the train takes more than eight hours.',
    ],
    [
      'A company card',
      'Expenses',
      'company card | credit card for work | card was declined',
      [
        {
          to: 'team:purchasing',
          text: 'Yours is waiting at Finance. It stops at 2,000 euros a day; Henrik can raise that for an afternoon.',
        },
        { text: 'Buyers have one. All others pay first and get it back within the month.' },
      ],
    ],
    [
      'Drive my own car for work',
      'Expenses',
      'own car for work | mileage | kilometre money',
      '30 cents for each kilometre, and 5 more for whoever comes along. A sketch of the way is enough.',
    ],
    [
      'Tax papers for last year',
      'Payslips',
      'tax papers | annual tax statement | lohnsteuerbescheinigung',
      [
        { to: 'place:BER', text: 'They are in your mailbox for papers by the end of February.' },
        { to: 'place:TOR', text: 'Your T4 is there by the last day of February.' },
        { text: 'They are there by the end of March, and stay for ten years.' },
      ],
    ],
    [
      'Send an invoice to Aldermoor',
      'Expenses',
      'send an invoice | supplier invoice address | where do invoices go',
      'To invoices@aldermoor.example, as a PDF, with the number of the order. Jonas pays on Thursdays.',
    ],
  ],
  Ordering: [
    [
      'Order something for work',
      'Deliveries',
      'order something for work | buy equipment | need a new headset | order a new laptop | order a mouse',
      'Look in the shop first. What is missing there, Xiadani finds: say what it has to do, and by when.',
    ],
    [
      'Where is my parcel?',
      'Deliveries',
      'where is my parcel | delivery is late | track my order',
      [
        {
          to: 'place:BER',
          text: 'Parcels for people lie behind the front desk until Friday. Wood and steel go to the water side, before nine.',
        },
        { to: 'place:LIS', text: 'On the shelf under the gallery, by first name.' },
        {
          to: 'else',
          text: 'Your order in the shop shows where it is. After a week of silence, ask us.',
        },
      ],
    ],
    [
      'Send a parcel',
      'Deliveries',
      'send a parcel | ship a sample | courier pickup',
      'Put it on the scales at the front desk and scan the code. The courier comes at three; glass and chairs need a crate from the workshop.',
    ],
    [
      'Work with a new supplier',
      'Suppliers',
      'new supplier | add a supplier | supplier form',
      'Send their name, their country and what they make. We look at their wood first and at their price second. It takes two weeks.',
    ],
    [
      'Samples of fabric and wood',
      'Suppliers',
      'fabric samples | wood samples | sample box',
      [
        {
          to: 'team:sales',
          text: 'The sample box for customers is in the shop. Ten lie ready in each showroom, too.',
        },
        {
          to: 'else',
          text: 'All samples hang in the gallery in Lisbon. The shop sends you a small box.',
        },
      ],
    ],
    [
      'Furniture for my home',
      'Suppliers',
      'staff discount | buy a chair for home | employee discount',
      'Everybody pays what it costs us to make, three times a year. What has a scratch is cheaper still: ask the outlet on Thursdays.',
    ],
    [
      'Approve a large order',
      'Deliveries',
      'approve a large order | who signs an order | order limit',
      'Your manager signs up to 1,000 euros, Kofi up to 10,000, and Henrik all else. The shop asks them by itself.',
    ],
    [
      'Give back a lamp',
      'Deliveries',
      'return an item | give back a lamp | wrong item delivered',
      'Within thirty days, and in any box that fits. Open the order in the shop and press **Return**.',
    ],
  ],
};
