import type { FormErrors, FormValues } from '#/core/forms/formRecord';
import { EMAIL_REGEX } from '#/core/utilities/emailRegex';
import { formatMessage } from '#/i18n/formatMessage';
import { toText } from '#/lumeno/data/toText';

/** Finds an address anywhere in a text. */
const CONFLUENCE_URL_PATTERN =
  /https?:\/\/(?:www\.)?[\w@:%.+~#=-]{2,256}\.[a-z]{2,}\b[\w\-@:%.+~#?&/=]*/;

/** What is merely missing needs no words. */
export function checkConfluenceCredentials(values: FormValues): FormErrors {
  const [url, username, token] = ['url', 'username', 'api_token'].map((name) =>
    toText(values[name]).trim(),
  );
  return {
    ...(!CONFLUENCE_URL_PATTERN.test(url ?? '') && {
      url: !url || formatMessage({ id: 'console.sources.invalid_url' }),
    }),
    ...(!EMAIL_REGEX.test(username ?? '') && {
      username: !username || formatMessage({ id: 'console.common.invalid_email' }),
    }),
    ...(!token && { api_token: true }),
  };
}
