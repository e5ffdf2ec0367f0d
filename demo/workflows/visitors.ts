/*
 * Defines two workflows as plain data, with no function that steers a run. The first leads through
 * four tasks, and answers travel between them by attribute name: visitor is entered in the first
 * task and declared again in the last, so the closing sentence can show it. The greeting is a key
 * in double brackets, and its words are built from the table of languages into the task's texts.
 */
import { field, frame, say, text, type Workflow } from './script';

/**
 * The codes must match a reader's language or its part before the hyphen, or the English words
 * appear. For de-at, translate finds no de-at, then takes de: "Willkommen!". For zh-cn neither
 * zh-cn nor zh is here, so it gives "Welcome!".
 */
const WELCOME = {
  en: 'Welcome!',
  de: 'Willkommen!',
  fr: 'Bienvenue !',
  es: '¡Bienvenidos!',
  'es-mx': '¡Bienvenidos!',
  pt: 'Bem-vindos!',
  'pt-br': 'Bem-vindos!',
  it: 'Benvenuti!',
  nl: 'Welkom!',
  sv: 'Välkommen!',
  fi: 'Tervetuloa!',
  pl: 'Witamy!',
  cs: 'Vítejte!',
  hu: 'Üdvözöljük!',
  sl: 'Dobrodošli!',
  uk: 'Ласкаво просимо!',
  ru: 'Добро пожаловать!',
  ja: 'ようこそ！',
  ko: '환영합니다!',
  'zh-hans': '欢迎！',
  'zh-tw': '歡迎！',
  th: 'ยินดีต้อนรับ!',
  vi: 'Chào mừng!',
  ta: 'வரவேற்கிறோம்!',
};

/** Nothing but what an editor can change: whoever tries the editor out begins here. */
export const visitors: Workflow = {
  id: 94,
  eid: '3c0d9a52-6a55-4d0a-9d0e-0c6cf8f1a094',
  name: 'Visitors in the house',
  summary: 'Tell us who comes, and we set the table.',
  tasks: [
    {
      id: 9401,
      name: 'Who comes',
      attributes: { visitor: 'Visitor', city: 'City' },
      blocks: [
        say(1, '[[visitors.welcome]]'),
        field(2, 'Who visits you?', 1, { inputRequired: true }),
        field(3, 'From which city?', 2),
      ],
      nav: frame({ title: 'Visitors' }),
      texts: Object.fromEntries(
        Object.entries(WELCOME).map(([code, words]) => [code, { 'visitors.welcome': words }]),
      ),
    },
    {
      id: 9402,
      name: 'A tour',
      attributes: { tour: 'Tour' },
      blocks: [
        text(1, 'Most visitors want to see the workshop.'),
        field(2, 'When may they come?', 1, { placeholder: 'At three' }),
      ],
      nav: frame({ title: 'A tour', back: 'Back' }),
    },
    {
      id: 9403,
      name: 'Lunch',
      attributes: { lunch: 'Lunch' },
      blocks: [field(1, 'What do they eat?', 1, { placeholder: 'Anything' })],
      nav: frame({ title: 'Lunch', back: 'Back' }),
    },
    {
      id: 9404,
      name: 'All set',
      attributes: { visitor: 'Visitor' },
      blocks: [say(1, "We look forward to {{attributes['1'].attribute_value}}.")],
      nav: frame({ title: 'All set', next: 'Done', back: 'Back' }),
    },
  ],
};

/** Somebody has only given it a name so far. */
export const farewell: Workflow = {
  id: 95,
  eid: '3c0d9a52-6a55-4d0a-9d0e-0c6cf8f1a095',
  name: 'A farewell',
  summary: 'Not written yet.',
  tasks: [],
};
