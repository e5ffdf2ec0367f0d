import { formatLocalizedDate } from '#/core/dates/formatLocalizedDate';
import { useIntl } from '#/i18n/useIntl';
import { FactList } from '#/lumeno/admin/page/FactList';
import { describeAudienceConditions } from '../../audience/describeAudienceConditions';
import type { AudienceCondition } from '../../audience/records';
import type { FaqAnswer } from '../../records';

interface AnswerFactsProps {
  readonly answer: FaqAnswer;
  readonly audience: AudienceCondition;
}

const FLAGS = {
  include_new_hire: 'console.faqs.new_hires',
  include_remote: 'console.faqs.remote_workers',
} as const;

/** Who gets an answer, and when. */
export function AnswerFacts({ answer, audience }: AnswerFactsProps) {
  const { formatMessage } = useIntl();
  const parts = Object.entries(audience).flatMap(([key, value]) => {
    if (!value || (Array.isArray(value) && value.length === 0)) return [];
    return Object.hasOwn(FLAGS, key)
      ? formatMessage({ id: FLAGS[key as keyof typeof FLAGS] })
      : describeAudienceConditions({ [key]: value }).locationDepartment;
  });
  const people = answer.else_condition
    ? [
        formatMessage({ id: 'console.faqs.alternative' }),
        formatMessage({ id: 'console.faqs.alternative_hint' }),
      ]
    : parts.length > 0
      ? parts
      : [formatMessage({ id: 'label.all' })];
  const date = (day: string | null | undefined) =>
    day && formatLocalizedDate(day, false, undefined, true);
  return (
    <FactList
      facts={[
        {
          label: formatMessage({ id: 'console.faqs.applies_to' }),
          isWide: true,
          value: people.map((part) => <div key={part}>{part}</div>),
        },
        ...(answer.start_date || answer.end_date
          ? [
              {
                label: formatMessage({ id: 'console.faqs.start_date' }),
                value: date(answer.start_date),
              },
              {
                label: formatMessage({ id: 'console.faqs.end_date' }),
                value: date(answer.end_date),
              },
            ]
          : []),
      ]}
    />
  );
}
