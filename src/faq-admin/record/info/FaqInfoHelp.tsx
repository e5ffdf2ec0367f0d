/*
 * Renders a foldable list that explains the fields of the question form, one wide row for each
 * pair in `TERMS`, translated while rendering.
 */
import { useIntl } from '#/i18n/useIntl';
import { FactList } from '#/lumeno/admin/page/FactList';
import { Accordion } from '#/ui/kit/Accordion';

/**
 * Each pair is the id of a label, then the id of its help text, and the rows keep this order. `as
 * const` keeps the pairs as tuples of literal ids.
 */
const TERMS = [
  ['console.faqs.assigned_to', 'console.faqs.assigned_to_help'],
  ['console.faqs.work_status', 'console.faqs.work_status_help'],
  ['label.description', 'console.faqs.description_help'],
  ['label.admin_title_service_department', 'console.faqs.department_help'],
  ['console.common.service_team', 'console.faqs.team_help'],
  ['label.category', 'console.faqs.category_help'],
  ['console.faqs.acknowledgement', 'console.faqs.acknowledgement_help'],
] as const;

/** What the fields of a question are for. */
export function FaqInfoHelp() {
  const { formatMessage } = useIntl();
  return (
    <Accordion title={formatMessage({ id: 'console.faqs.info_help' })}>
      <FactList
        facts={TERMS.map(([label, text]) => ({
          label: formatMessage({ id: label }),
          value: formatMessage({ id: text }),
          isWide: true,
        }))}
      />
    </Accordion>
  );
}
