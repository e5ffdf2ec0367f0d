import { NO_ACCESS_BLOB } from '#/workflow/noAccessBlob';
import type { FrontendBlob } from '#/workflow/records';

const [agent, ...others] = NO_ACCESS_BLOB.blocks ?? [];

const say = (...texts: string[]) => ({ messages: texts.map((text) => ({ text })) });

/** Stands in for a workflow that teaches the agent, for whoever may not do that. */
export const NO_TEACHING_BLOB: FrontendBlob = {
  ...NO_ACCESS_BLOB,
  blocks: [
    {
      ...agent!,
      ...say(
        'Oops!',
        'Sorry, you need additional permissions in Quarvel to access this screen.',
        'Please contact your Quarvel Admin.',
      ),
    },
    ...others,
  ],
  intl: {
    de: {
      ...NO_ACCESS_BLOB.intl?.['de'],
      blocks: [
        say(
          'Hoppla!',
          'Für diese Seite brauchst du in Quarvel weitere Rechte.',
          'Bitte wende dich an die Quarvel-Administration.',
        ),
      ],
    },
  },
};
