import { ACCOUNT_SAMPLES } from './responses/accountSamples';
import { BOT_SAMPLES } from './responses/botSamples';
import { CARD_SAMPLES } from './responses/cardSamples';
import { CATALOG_SAMPLES } from './responses/catalogSamples';
import { CHAT_SAMPLES } from './responses/chatSamples';
import { COMMON_SAMPLES } from './responses/commonSamples';
import { CONFIG_SAMPLES } from './responses/configSamples';
import { DESK_SAMPLES } from './responses/deskSamples';
import { EMAIL_SAMPLES } from './responses/emailSamples';
import { FAQ_SAMPLES } from './responses/faqSamples';
import { KNOWLEDGE_SAMPLES } from './responses/knowledgeSamples';
import { REPORT_SAMPLES } from './responses/reportSamples';
import type { Samples } from './responses/samples';
import { USER_SAMPLES } from './responses/userSamples';

/** What the mock client answers. Bodies are handed out as they are: who changes one changes it for the next call, too. */
export const MOCK_RESPONSES: Samples = {
  ...ACCOUNT_SAMPLES,
  ...BOT_SAMPLES,
  ...CARD_SAMPLES,
  ...CATALOG_SAMPLES,
  ...CHAT_SAMPLES,
  ...COMMON_SAMPLES,
  ...CONFIG_SAMPLES,
  ...DESK_SAMPLES,
  ...EMAIL_SAMPLES,
  ...FAQ_SAMPLES,
  ...KNOWLEDGE_SAMPLES,
  ...REPORT_SAMPLES,
  ...USER_SAMPLES,
};
