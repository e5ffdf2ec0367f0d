import {
  addPrefix,
  createAddress,
  createEid,
  createResults,
  SAMPLE_TIME,
  type Samples,
} from './samples';

const createEntry = (number: number, type: 'string' | 'boolean', value: string | boolean) => ({
  type,
  value,
  eid: createEid(number),
  created_in_vtn: false,
  is_protected: false,
  src_active_status: true,
  last_sync_time: null,
  DEBUG_decrypted: null,
  sys_date_updated: SAMPLE_TIME,
});

const createWidget = (widget: string, children: readonly object[] | null = null) => ({
  widget,
  active: true,
  children,
});

export const CONFIG_SAMPLES: Samples = addPrefix('api_config_v0_1_', {
  configuration: createResults(),
  configuration_tellwyn_subprod_url: {
    key: 'tellwyn.subprod.url',
    type: 'string',
    value: createAddress('test'),
  },
  configuration_dashboard_first_deployment_time: {
    key: 'dashboard.first_deployment_time',
    ...createEntry(201, 'string', '2025-01-06'),
  },
  configuration_dashboard_ui_config: {
    key: 'dashboard.ui_config',
    type: 'json',
    value: {
      default: [
        createWidget('group_counters', [
          createWidget('total_interactions'),
          createWidget('unique_users'),
        ]),
        createWidget('content_feedback'),
      ],
    },
  },
  configuration_vtn_enable_scheduled_sync: {
    key: 'vtn.enable_scheduled_sync',
    ...createEntry(202, 'boolean', true),
  },
  configuration_notification_email_disable: createEntry(203, 'boolean', false),
  configuration_notification_sms_disable: {
    key: 'notification.sms.disable',
    ...createEntry(204, 'boolean', false),
  },
  configuration_remote_user_create_flag: {
    key: 'remote_user_create_flag',
    ...createEntry(205, 'boolean', true),
  },
});
