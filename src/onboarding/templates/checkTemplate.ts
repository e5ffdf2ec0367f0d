import type { FormErrors, FormValues } from '#/core/forms/formRecord';
import { formatMessage } from '#/i18n/formatMessage';
import { isContactActivityType } from '../isContactActivityType';
import { ACTIVITY_TYPES, CONVERSATION_TYPE } from '../records';

const TITLE_MAX_LENGTH = 120;

/** An address of the web, wherever in the text it stands. */
const WEB_ADDRESS = /https?:\/\/(?:www\.)?[-\w@:%.+~#=]{2,256}\.[a-z]{2,}\b[-\w@:%+.~#?&/=]*/;

/** What has to be mended before a template for new colleagues can be saved: one thing after the other. */
export function checkOnboardTemplate(values: FormValues): FormErrors {
  const read = (field: string) => readText(values[field]);
  const isNegative = (field: string) =>
    Boolean(values['enable_deadline']) && Number(values[field]) < 0;
  const type = read('activity_type');
  const missing = formatMessage({ id: 'label.this_field_is_required' });
  const negative = formatMessage({ id: 'label.only_positive_values' });
  const rules: readonly (readonly [field: string, isWrong: boolean, problem: string])[] = [
    ['title', !read('title'), missing],
    [
      'title',
      read('title').length > TITLE_MAX_LENGTH,
      formatMessage({
        id: 'label.field_max_length_error',
        values: { limit: TITLE_MAX_LENGTH },
      }),
    ],
    ['activity_type', !type, missing],
    ['activity_recipient', !read('activity_recipient'), missing],
    ['web_link', type === ACTIVITY_TYPES.WEB_LINK && !read('web_link'), missing],
    [
      'web_link',
      type === ACTIVITY_TYPES.WEB_LINK && !WEB_ADDRESS.test(read('web_link')),
      formatMessage({ id: 'label.invalid_url' }),
    ],
    ['person_to_contact', isContactActivityType(type) && !read('person_to_contact'), missing],
    ['deadline_days', isNegative('deadline_days'), negative],
    ['deadline_hours', isNegative('deadline_hours'), negative],
  ];
  const wrong = rules.find(([, isWrong]) => isWrong);
  return wrong ? { [wrong[0]]: wrong[2] } : {};
}

/** The same for those who leave; here people may leave more open. */
export function checkOffboardingTemplate(values: FormValues): FormErrors {
  const { type } = values;
  const fields = [
    'title',
    ...(type === ACTIVITY_TYPES.WEB_LINK ? ['web_link'] : []),
    ...(type === CONVERSATION_TYPE ? ['intent'] : []),
  ];
  const missing = formatMessage({ id: 'label.this_field_is_required' });
  return Object.fromEntries(
    fields.filter((field) => !readText(values[field])).map((field) => [field, missing]),
  );
}

function readText(value: unknown): string {
  return typeof value === 'string' ? value.trim() : '';
}
