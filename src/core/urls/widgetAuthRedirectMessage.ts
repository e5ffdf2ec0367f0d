/** The `type` of the message by which a framed widget asks its host page to open the sign-in. */
export const WIDGET_AUTH_REDIRECT_MESSAGE = 'event_widget_auth_redirect';
