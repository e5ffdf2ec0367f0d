export const LOGIN_PATH = '/api/authentication/v0.1/auth/login/';
export const LOGOUT_PATH = '/api/authentication/v0.1/auth/logout/';
export const OAUTH_PATH = '/api/authentication/v0.1/auth/login/azure_get_token';
export const BOOTSTRAP_PATH = '/api/bootstrap/v0.1/start/';
