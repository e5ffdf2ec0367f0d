import { printLocalDate } from '#/core/dates/dateOperations';
import { readDate } from '#/core/dates/readDate';
import { useIntl } from '#/i18n/useIntl';
import { FactList } from '#/lumeno/admin/page/FactList';
import { Tick } from '#/lumeno/data/Tick';
import { Section } from '#/lumeno/Section';
import { Checkbox } from '#/ui/kit/Checkbox';
import {
  HELPFUL_FEEDBACK_KEYS,
  HELPFUL_FEEDBACK_TEXTS,
  HELPFUL_FEEDBACK_VALUES,
  type HelpfulFeedback,
} from '../../dashboard/helpfulFeedback';
import type { Interaction } from '../../dashboard/records';
import type { DeflectedEditing } from './useDeflectedEditing';

interface CardProps {
  readonly interaction: Interaction;
}

export function InteractionGeneral({
  interaction,
  editing: { isDeflected, isEditing, tick },
}: CardProps & { readonly editing: DeflectedEditing }) {
  const { formatMessage } = useIntl();
  const { automation_status: automation, sys_date_created: created } = interaction;
  const feedback = findFeedback(interaction.helpful_feedback);
  const deflected = formatMessage({ id: 'console.interactions.deflected' });
  return (
    <Section title={formatMessage({ id: 'label.general' })}>
      <FactList
        facts={[
          {
            label: formatMessage({ id: 'label.created' }),
            value: created && printLocalDate(readDate(created)),
          },
          {
            label: formatMessage({ id: 'console.drill_down.id' }),
            value: interaction.interaction_eid,
          },
          {
            label: formatMessage({ id: 'console.drill_down.channel' }),
            value: interaction.channel,
          },
          { label: formatMessage({ id: 'console.drill_down.os' }), value: interaction.os },
          { label: formatMessage({ id: 'console.drill_down.client' }), value: interaction.client },
          {
            label: formatMessage({ id: 'console.drill_down.response' }),
            value: <Tick isOn={!interaction.no_response} />,
          },
          {
            label: deflected,
            value: isEditing ? (
              <Checkbox
                aria-label={deflected}
                checked={isDeflected}
                onChange={(event) => tick(event.target.checked)}
              />
            ) : (
              <Tick isOn={isDeflected} />
            ),
          },
          {
            label: formatMessage({ id: 'console.drill_down.feedback' }),
            value: feedback && formatMessage({ id: HELPFUL_FEEDBACK_TEXTS[feedback] }),
          },
          ...(automation
            ? [
                {
                  label: formatMessage({ id: 'console.drill_down.automation_status' }),
                  value: automation,
                },
              ]
            : []),
        ]}
      />
    </Section>
  );
}

export function InteractionMatching({ interaction }: CardProps) {
  const { formatMessage } = useIntl();
  return (
    <Section title={formatMessage({ id: 'console.drill_down.matching' })}>
      <FactList
        facts={[
          {
            label: formatMessage({ id: 'console.drill_down.archetype' }),
            value: interaction.matched_archetype_intent,
          },
          {
            label: formatMessage({ id: 'console.drill_down.intent_actual' }),
            value: interaction.actual_matched_intent,
          },
          {
            label: formatMessage({ id: 'console.drill_down.application' }),
            value: interaction.actual_matched_application,
          },
          {
            label: formatMessage({ id: 'console.drill_down.reviewed' }),
            value: <Tick isOn={Boolean(interaction.intent_reviewed)} />,
          },
          { label: formatMessage({ id: 'label.source' }), value: interaction.source },
          {
            label: formatMessage({ id: 'console.drill_down.type' }),
            value: interaction.actual_matched_application_type,
          },
          {
            label: formatMessage({ id: 'console.drill_down.keywords' }),
            value: interaction.keywords,
            isWide: true,
          },
        ]}
      />
    </Section>
  );
}

export function InteractionCase({ interaction }: CardProps) {
  const { formatMessage } = useIntl();
  return (
    <Section title={formatMessage({ id: 'label.case' })}>
      <FactList
        facts={[
          {
            label: formatMessage({ id: 'console.drill_down.case_reference' }),
            value: interaction.case_reference,
          },
          {
            label: formatMessage({ id: 'console.drill_down.service_department' }),
            value: interaction.qvr_service_department,
          },
          {
            label: formatMessage({ id: 'console.drill_down.service_team' }),
            value: interaction.qvr_service_team,
          },
          {
            label: formatMessage({ id: 'console.drill_down.case_feedback' }),
            value: interaction.task_feedback,
          },
          {
            label: formatMessage({ id: 'console.drill_down.support_feedback' }),
            value: interaction.support_feedback,
          },
          {
            label: formatMessage({ id: 'console.drill_down.duplicates' }),
            value: interaction.duplicate_tickets,
          },
        ]}
      />
    </Section>
  );
}

function findFeedback(stored: Interaction['helpful_feedback']): HelpfulFeedback | undefined {
  return Object.values(HELPFUL_FEEDBACK_KEYS).find(
    (kind) => HELPFUL_FEEDBACK_VALUES[kind] === stored,
  );
}
