import { addPrefix, AUDIT, createAddress, createEid, createResults, type Samples } from './samples';

const BACKEND = {
  id: 3,
  ordering: 1,
  name: 'Company directory',
  auth_backend: 'AzureAD',
  azure_client_id: 'sample-client',
  azure_client_secret: 'made-up-secret',
  azure_tenant_id: 'sample-tenant',
  enabled: true,
};

const TENANT = {
  id: 4,
  url: createAddress('api/authentication/v0.1/okta_tenant/4/'),
  company_name: 'Sample Company',
  okta_subdomain: 'sample-company',
  admin_email: 'admin@company.example',
  admin_firstname: 'Sam',
  admin_lastname: 'Sample',
  admin_password: 'made-up-password',
  security_question: 'What was your first answer?',
  security_answer: 'made-up-answer',
  enable_saml: false,
  is_production_tenant: false,
};

/** Signing in, the start of a session, and assets. */
export const ACCOUNT_SAMPLES: Samples = {
  ...addPrefix('api_authentication_v0_1_', {
    active_sessions: {},
    auth_login: {},
    auth_logout: {},
    auth_backend: BACKEND,
    auth_backend_3: {
      ...AUDIT,
      ...BACKEND,
      eid: createEid(3),
      url: createAddress('api/authentication/v0.1/auth_backend/3/'),
      active_directory_base_dn: 'dc=company,dc=example',
      active_directory_username: 'reader',
      active_directory_password: 'made-up-password',
      active_directory_knobs: null,
      api_key: 'made-up-key',
      azure_login_via_oauth: true,
      azure_token_endpoint: createAddress('token'),
      base_url: createAddress(''),
      custom_map: null,
      enable_saml: false,
      saml_idp_metadata_url: createAddress('metadata'),
    },
    okta_tenant: createResults(TENANT),
    okta_tenant_post: TENANT,
  }),
  api_bootstrap_v0_1_start: {},
  api_assets_v0_1_asset_1: {},
  api_assets_v0_1_asset_2: {},
};
