import {
  addPrefix,
  AUDIT,
  createAddress,
  createCount,
  createEid,
  createSeries,
  type Samples,
} from './samples';

const JOB = {
  ...AUDIT,
  id: 17,
  eid: createEid(17),
  api_path: '/api/tellwyn/v0.1/report9_data/csv/',
  status: 'SCHEDULED',
  counter: 0,
  total_count: 0,
  app_job_eid: null,
};

const createStartedJob = (path: string) => ({
  job: { ...JOB, api_path: path, result_details: {}, sys_custom_fields: null },
});

const RANKING = createCount(
  { intent: 'New laptop', total: 30 },
  { intent: 'Guest network', total: 18 },
);

/** Figures on what people asked the agent. */
export const REPORT_SAMPLES: Samples = addPrefix('api_tellwyn_v0_1_', {
  ...addPrefix('report9_data_', {
    counters: {
      total_interactions: 200,
      total_unique_users: 64,
      total_deflections: 120,
      total_deflections_by_kb: 30,
      total_not_deflections: 50,
      total_empty_deflections: 30,
      total_transferred_to_agent: 12,
      on_mobile: 44,
      deflection_precent: 0.6,
      deflection_precent_by_kb: 0.15,
    },
    automation_stats: {
      total_automations: 20,
      successful_automations: 15,
      automation_escalations: 5,
      automation_rate: 0.1,
      automation_success_rate: 0.75,
    },
    csv: {
      ...JOB,
      url: createAddress('api/common/v0.1/job_status/17/'),
      result_details: null,
      sys_custom_fields: {
        job_name: 'Interactions',
        user_id: 8,
        options: { start_date: '2026-03-02', end_date: '2026-03-15', header: ['channel', 'date'] },
      },
    },
    get_content_feedback: createSeries(
      {
        helpful: 40,
        not_helpful: 5,
        helpful_but_need_help: 6,
        no_match: 8,
        no_response: 2,
        no_feedback: 30,
      },
      {
        helpful: 50,
        not_helpful: 4,
        helpful_but_need_help: 5,
        no_match: 10,
        no_response: 5,
        no_feedback: 35,
      },
    ),
    get_deflected_data: createSeries(
      { deflected: 55, not_deflected: 22, empty: 14 },
      { deflected: 65, not_deflected: 28, empty: 16 },
    ),
    get_automation_reports_by_status: createCount({ automation_status: 'SUCCESS', total: 15 }),
    get_geo_distribution: createCount({ country: 'DEU', valid: true, total: 120 }),
    get_interactions_by_channel: createCount({ interaction_channel: 'web', total: 156 }),
    get_interactions_by_matched_archetype: createCount(
      { archetype: 'order', label: 'Orders', total: 30 },
      { archetype: null, label: null, total: 8 },
    ),
    get_interactions_by_os_client: createCount({ os: 'iOS', client: 'mobile', total: 44 }),
    get_interactions_by_source: createCount({ source_name: 'Tellwyn', total: 200 }),
    get_interactions_by_topic: createCount({ application: 'Devices', total: 90 }),
    get_top_intents_driving_automation: RANKING,
    get_top_matched_intents: { ...RANKING },
    get_top_matched_intents_driving_deflection: { ...RANKING },
    get_top_unanswered_questions: { ...RANKING },
    get_top_unanswered_questions_by_keywords_group: createCount(),
    get_top_unanswered_questions_with_and_without_kb: { ...RANKING },
  }),
  reports_report9_v2: createStartedJob('/api/tellwyn/v0.1/reports/report9_v2/'),
  reports_report11: createStartedJob('/api/tellwyn/v0.1/reports/report11/'),
  reports_get_report9: { size: 2048, type: 'text/csv' },
  reports_get_report11: { size: 1024, type: 'text/csv' },
});
