import {
  addPrefix,
  AUDIT,
  createAddress,
  createEid,
  createPage,
  createResults,
  type Samples,
} from './samples';

const TIP = {
  id: 7,
  application: 'tellwyn',
  key: 'tellwyn.tips',
  language: 'en-us',
  text: JSON.stringify({ isActive: true, texts: [{ id: 1, text: 'Ask me for a new laptop' }] }),
};

const NEWEST_IMPORT =
  'offset=0&limit=1&order_by=-id&only_user_jobs=false&qvr_filters=api_path__IC=_vtn';

export const COMMON_SAMPLES: Samples = addPrefix('api_common_v0_1_', {
  job_status_14: {
    status: 'COMPLETED',
    result_details: {
      result: {
        data: [
          {
            start_date: '2026-03-02',
            Values: [{ 'Topic Name': 'New laptop', Count: 12, Type: 'TASK' }],
          },
        ],
      },
    },
  },
  job_status_14_cancel: { result: 'The job is cancelled' },
  job_status_15_cancel: {},
  [`job_status_?${NEWEST_IMPORT}`]: createPage({
    ...AUDIT,
    id: 16,
    eid: createEid(16),
    url: createAddress('api/common/v0.1/job_status/16/'),
    api_path: '/api/vtn/v0.1/import/',
    status: 'IN_PROGRESS',
    counter: 1,
    total_count: 4,
    app_job_eid: null,
    result_details: {
      current_process: 'Questions',
      message: 'One of four parts is there',
      username: 'sam.sample',
      percent_complete: 25,
      errors: {},
      warnings: {},
      import_data: { Questions: 120 },
    },
  }),
  localization: createResults(TIP),
  localization_7: TIP,
  object_mapping: createPage({
    model: 'report9data',
    verbose_name: 'Interaction',
    app_label: 'tellwyn',
    url: createAddress('api/common/v0.1/object_mapping/1/'),
    attributes: { channel: 'read' },
    fields_info: [
      {
        attribute: 'channel',
        type: 'CharField',
        choices: null,
        ref_api_url: null,
        uses_custom_filter: false,
      },
    ],
    filters: [],
    methods: [],
  }),
  supported_languages: createPage(
    ...[
      { id: 1, code: 'en-us', language: 'English' },
      { id: 2, code: 'de', language: 'German' },
    ].map((language) => ({ ...AUDIT, ...language, eid: createEid(language.id) })),
  ),
});
