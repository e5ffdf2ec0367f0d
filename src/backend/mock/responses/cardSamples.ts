import { createAddress, createEid, createResults, SAMPLE_TIME, type Samples } from './samples';

const CONTENT = [{ text: 'Have a look before Friday.' }];
const HEADER = { text: 'Your new laptop' };

const CARD = {
  id: 21,
  eid: createEid(21),
  type: 'TASK',
  name: 'Default template for tasks',
  state: 'ACTIVE',
  operation_state: 'OPEN',
  behavior_type: 'STANDARD',
  content_type: 12,
  object_id: 31,
  owner: 8,
  template: 5,
  allowed_time: 0,
  natural_expiration: 0,
  sla_threshold: 0,
  snooze_time: 0,
  priority: 0.5,
  chat_enabled: true,
  updates_available: false,
  card_meta: { announcement_category: 'general' },
  content: CONTENT,
  header: HEADER,
  frontend_blob: {
    card_image: { url: createAddress('laptop.png') },
    content: CONTENT,
    cta_button: [{ action_type: 'OPEN', condition: 'true', text: 'Open' }],
    header: HEADER,
    menu: [],
  },
  sys_date_created: SAMPLE_TIME,
  sys_date_updated: SAMPLE_TIME,
  asset_id: null,
  asset_model: null,
  assigned_user: null,
  business_obj_owner: null,
  channel_id: null,
  channel_type: null,
  default_message: null,
  display_attributes: null,
  due_date: null,
  external_link_url: null,
  nudged_time: null,
  unread_message_count: null,
};

export const CARD_SAMPLES: Samples = {
  api_cards_v0_1_card: createResults(CARD),
  api_cards_v0_1_card_21: CARD,
};
