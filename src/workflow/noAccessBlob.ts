import { formatMessage } from '#/i18n/formatMessage';
import type { FrontendBlob } from './records';
import { sayTexts } from './sayTexts';

/** Stands in for a request that the person can't go on with: it is over, gone, or somebody else's. */
export const NO_ACCESS_BLOB: FrontendBlob = {
  blocks: [
    {
      id: '23a9aec0-4b08-11e7-a919-92ebcb67fe33',
      template: 'tellwyn01',
      type: 'tellwyn',
      tellwynImg: '/images/tellwyn/tellwyn_04.svg',
      inputValue: { map: '', value: '' },
      ...sayTexts('ui.workflow.oops', 'ui.workflow.sorry', 'ui.workflow.no_access'),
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
    footer: {
      hide: false,
      get next() {
        return formatMessage({ id: 'label.exit' });
      },
      skip: '',
    },
    progress: false,
    toolbar: { hide: false, next: '', prev: '', title: '' },
  },
};
