import { createRandomId } from '#/core/utilities/createRandomId';
import type { EditedBlob } from './records';

/** What a new task shows: nothing yet. */
export const BLANK_TASK_BLOB: EditedBlob = {
  blocks: [],
  nav: {
    background: { hide: true, id: createRandomId(), type: 'background' },
    quarvelLogo: false,
    footer: { hide: true, next: '', skip: '' },
    progress: false,
    toolbar: { hide: true, next: '', prev: '', title: '' },
  },
};
