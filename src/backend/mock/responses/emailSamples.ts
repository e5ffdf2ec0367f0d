import { addPrefix, AUDIT, createEid, createPage, createResults, type Samples } from './samples';

const SERVER = {
  ...AUDIT,
  id: 9,
  eid: createEid(9),
  business_object: 2,
  protocol: 'SFTP',
  dns_name: 'files.company.example',
  ip_address: null,
  port_number: 22,
  connection_timeout: 30,
  username: 'reader',
  password: 'made-up-password',
  remote_file_path: '/people.csv',
  interval: 1,
  periodicity: 'DAYS',
  start_times: ['06:00'],
};

/** Inboxes, and servers from which lists are fetched. */
export const EMAIL_SAMPLES: Samples = {
  ...addPrefix('api_csv_v0_1_', {
    remote_server_info: createPage(SERVER),
    remote_server_info_9: SERVER,
    remote_server_info_test_connection: { ...SERVER },
  }),
  ...addPrefix('api_email_sensor_v0_1_', {
    case_generators: createResults({ id: 1, email_account: 11 }),
    case_generators_1: createResults({ email_account: 11 }),
    case_generators_2: {},
    case_generators_3: {},
  }),
  ...addPrefix('api_emails_v0_1_', {
    credentials: { id: 11, ...createResults({ id: 11, is_primary: true }) },
    credentials_11: { id: 11, name: 'help@company.example' },
    credentials_12: {},
    credentials_11_oauth_disconnect: { success: true },
  }),
};
