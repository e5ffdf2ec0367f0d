import { attribute, frame, say, text, type Workflow } from './script';

/** Goes on where the first day ends, in the language of whoever reads it. */
export const yourPlace: Workflow = {
  id: 42,
  eid: '3c0d9a52-6a55-4d0a-9d0e-0c6cf8f1a042',
  name: 'Your place with us',
  summary: 'Who helps you, and when we celebrate you.',
  tasks: [
    {
      id: 4201,
      name: 'Who helps you',
      blocks: [
        {
          id: 1,
          template: 'hero_2',
          type: 'hero',
          headline: '[[headline]]',
          image: '/images/onboard_icon.png',
          imageSize: 'tiny',
        },
        text(2, '[[helper]]'),
        {
          id: 3,
          template: 'card_1',
          type: 'card',
          fullName: 'Beatriz Fonseca',
          title: 'Workshop Manager',
          mobilePhone: '+351 21 555 01 22',
          email: 'beatriz.fonseca@aldermoor.example',
          image: '/api/demo/pictures/122/',
        },
      ],
      nav: frame({ title: '[[title]]' }),
      texts: {
        en: {
          title: 'Your place',
          headline: 'You are not alone here',
          helper: 'Beatriz knows where everything is. Write to her before you search.',
        },
        de: {
          title: 'Dein Platz',
          headline: 'Du bist hier nicht allein',
          helper: 'Beatriz weiß, wo alles ist. Schreib ihr, bevor du suchst.',
        },
      },
    },
    {
      id: 4204,
      name: 'Your picture',
      blocks: [
        text(1, 'Until you have a photo of your own, take one of these.'),
        {
          id: 2,
          template: 'systemAvatars01',
          type: 'systemAvatar',
          image: { type: 'PROFILE', onSubmit: 'setNext' },
          modalText: 'This is you, for now?',
          modalButtonText: 'Take it',
        },
      ],
      nav: frame({
        title: 'Your picture',
        next: '',
        back: 'Back',
        skip: 'I will add my own later',
      }),
      intl: {
        de: {
          blocks: [
            { text: 'Bis du ein eigenes Foto hast, nimm eines von diesen.' },
            { modalText: 'Das bist du, fürs Erste?', modalButtonText: 'Nehmen' },
          ],
          nav: {
            footer: { skip: 'Meins kommt später' },
            toolbar: { prev: 'Zurück', title: 'Dein Bild' },
          },
        },
      },
    },
    {
      id: 4202,
      name: 'Cake',
      attributes: { birthday: 'Birthday', wants_cake: 'Cake' },
      blocks: [
        say(1, 'We like cake.', 'When may we bake one for you?'),
        {
          id: 2,
          template: 'birthday01',
          type: 'birthday',
          labelText: 'Birthday',
          inputValue: { map: attribute(1), value: '' },
        },
      ],
      nav: frame({ title: 'Cake', back: 'Back', skip: 'No cake, thank you' }),
      intl: {
        de: {
          blocks: [
            {
              messages: [
                { text: 'Wir mögen Kuchen.' },
                { text: 'Wann dürfen wir dir einen backen?' },
              ],
            },
          ],
          nav: {
            footer: { next: 'Weiter', skip: 'Lieber keinen' },
            toolbar: { prev: 'Zurück', title: 'Kuchen' },
          },
        },
      },
    },
    {
      id: 4203,
      name: 'See you soon',
      blocks: [
        { id: 1, template: 'logo_1', type: 'logo' },
        say(2, 'That was it.', 'Beatriz waits for you at the workshop door at nine.'),
      ],
      nav: {
        ...frame({ title: 'See you soon', next: 'To my feed', back: 'Back' }),
        quarvelLogo: true,
        background: { hide: false, id: 'bg', type: 'background', image: 'BACKGROUND_PRESETS.2' },
      },
      intl: {
        de: {
          blocks: [
            {},
            {
              messages: [
                { text: 'Das war es.' },
                { text: 'Beatriz wartet um neun an der Tür der Werkstatt auf dich.' },
              ],
            },
          ],
          nav: {
            footer: { next: 'Zu meiner Startseite' },
            toolbar: { prev: 'Zurück', title: 'Bis bald' },
          },
        },
      },
    },
  ],
};
