import { addPrefix, createAddress, type Samples } from './samples';

const REDIRECT = { redirect_url: createAddress('bot'), status: 200 };

/** The agent inside other chat programs. */
export const BOT_SAMPLES: Samples = addPrefix('api_tellwynbot_v0_1_', {
  add: REDIRECT,
  deeplink: { ...REDIRECT },
  genToken: {},
  remove: {},
  integrations_slack_channels: {
    slack_channels: [
      { id: 'W1', name: 'Sample Company', channels: [{ id: 'C1', name: 'general' }] },
    ],
  },
});
