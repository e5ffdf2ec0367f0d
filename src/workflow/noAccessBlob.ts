import type { FrontendBlob } from './records';

/** Stands in for a request that the person can't go on with: it is over, gone, or somebody else's. */
export const NO_ACCESS_BLOB: FrontendBlob = {
  blocks: [
    {
      id: '23a9aec0-4b08-11e7-a919-92ebcb67fe33',
      template: 'tellwyn01',
      type: 'tellwyn',
      tellwynImg: '/images/tellwyn/tellwyn_04.svg',
      inputValue: { map: '', value: '' },
      messages: [
        { text: 'Oops!' },
        { text: 'Sorry about that.' },
        { text: 'You no longer have access to this workflow right now.' },
      ],
    },
    {
      id: '25b8vgd4-4b08-11e7-a919-98we4874fw44',
      template: 'exitWorkflow01',
      type: 'exitWorkflow',
      text: 'exitWorkflow',
      to: '/app/home',
    },
  ],
  nav: {
    background: { hide: true, id: '23a9ac0e-4b08-11e7-a919-92ebcb67fe33', type: 'background' },
    quarvelLogo: false,
    footer: { hide: false, next: 'Exit', skip: '' },
    progress: false,
    toolbar: { hide: false, next: '', prev: '', title: '' },
  },
  intl: {
    de: {
      blocks: [
        {
          messages: [
            { text: 'Hoppla!' },
            { text: 'Das tut mir leid.' },
            { text: 'Du hast auf diesen Ablauf im Moment keinen Zugriff mehr.' },
          ],
        },
      ],
      nav: { footer: { next: 'Verlassen' } },
    },
  },
};
