import { addPrefix, createEid, createPage, SAMPLE_TIME, type Samples } from './samples';

const CHANNEL = createEid(100);

const OPTION = {
  eid: createEid(110),
  label: 'Yes',
  actual_text: 'Yes, please',
  original: 'yes',
  entity: 'confirm',
  type: 'option',
  bring_always: false,
  is_default: true,
  is_global: false,
  is_primary: true,
  is_sub_match: false,
  default_value: null,
  instance: null,
  label_lemma: null,
  match_origin: null,
  ml_probability: null,
  ml_score: null,
  ml_threshold: null,
  order: null,
  param_eid: null,
  phrase: null,
  pk: null,
  required: null,
  score: null,
  sub_label: null,
};

const createMessage = (id: number, text: string, more: object = {}) => ({
  id: createEid(id),
  channel: CHANNEL,
  text,
  type: 'message',
  user_id: 8,
  sys_date_created: SAMPLE_TIME,
  metadata: null,
  ...more,
});

const QUESTION = createMessage(103, 'Shall I open a case?', {
  metadata: { user_input: { confirm: [OPTION] } },
});

export const CHAT_SAMPLES: Samples = addPrefix('api_chat_v0_1_', {
  [`channels_${CHANNEL}`]: {
    id: CHANNEL,
    name: 'My laptop is slow',
    type: 'scoped',
    app_model_context: 'task',
    app_model_details: { remote_model: 'task' },
    participants: [8, 9],
    admin_participants: [9],
    participant_count: 2,
    message_count: 3,
    read_message_count: 2,
    show_to_user: true,
    subscribe_events: true,
    last_message: QUESTION,
    last_message_date: SAMPLE_TIME,
    sys_date_created: SAMPLE_TIME,
    sys_custom_fields: null,
  },
  [`channels_${CHANNEL}_messages`]: createPage(
    QUESTION,
    createMessage(102, 'My laptop is slow', { metadata: {} }),
    createMessage(101, 'The conversation has begun', { type: 'system', user_id: null }),
  ),
  [`direct_channels_${createEid(120)}`]: { id: createEid(120) },
  direct_channels_with_users: {},
});
