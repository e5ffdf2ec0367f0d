/*
 * Turns one interaction into the cards of its page: general facts, what it was matched with, and
 * the case that came of it. Plain text fields go through useFact, which joins a translated label
 * to the field's value; ticks, dates and translated statuses are built by hand beside it. Only the
 * general card can change anything, and it holds no state for that: the editing object from the
 * page says what to draw and takes the new tick.
 */
import { printLocalDate } from '#/core/dates/dateOperations';
import { readDate } from '#/core/dates/readDate';
import type { MessageId } from '#/i18n/messageIds';
import { useIntl } from '#/i18n/useIntl';
import { FactList, type Fact } from '#/lumeno/admin/page/FactList';
import { Tick } from '#/lumeno/data/Tick';
import { Section } from '#/lumeno/Section';
import { Checkbox } from '#/ui/kit/Checkbox';
import { AUTOMATION_STATUS_TEXTS } from '../../dashboard/automationFigures';
import { findFeedbackText } from '../../dashboard/helpfulFeedback';
import type { Interaction } from '../../dashboard/records';
import { LONGEST_TITLE } from './longestTitle';
import type { DeflectedEditing } from './useDeflectedEditing';

interface CardProps {
  readonly interaction: Interaction;
}

export function InteractionGeneral({
  interaction,
  editing: { isDeflected, isEditing, tick },
}: CardProps & { readonly editing: DeflectedEditing }) {
  const { formatMessage } = useIntl();
  // The hook is called once at the top, as hooks must be. The function it gives back is a plain
  // one, so the rows below may call it conditionally.
  const toFact = useFact(interaction);
  const { automation_status: automation, sys_date_created: created } = interaction;
  // This is a message id, not yet a text. Without feedback the row stays, but has no translated
  // value.
  const feedback = findFeedbackText(interaction.helpful_feedback);
  // A status that the map doesn't know is shown as it came from the server, and an interaction
  // without any status gets no such row at all.
  const status = AUTOMATION_STATUS_TEXTS.get(automation ?? '');
  // Used twice: as the row's label and as the checkbox's accessible name, since the checkbox has
  // no text of its own.
  const deflected = formatMessage({ id: 'console.interactions.deflected' });
  // The checkbox and the tick both show isDeflected, which is the unsaved choice if there is one
  // and the stored value otherwise, so switching between them never shows two different answers.
  // The response row turns no_response round: a missing value counts as answered. The whole text
  // gets a wide row only when it is longer than LONGEST_TITLE, which is 200: a text of 200
  // characters has none, one of 201 has.
  return (
    <Section title={formatMessage({ id: 'label.general' })}>
      <FactList
        facts={[
          {
            label: formatMessage({ id: 'label.created' }),
            value: created && printLocalDate(readDate(created)),
          },
          toFact('console.drill_down.id', 'interaction_eid'),
          toFact('console.drill_down.channel', 'channel'),
          toFact('console.drill_down.os', 'os'),
          toFact('console.drill_down.client', 'client'),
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
            value: feedback && formatMessage({ id: feedback }),
          },
          ...(automation
            ? [
                {
                  label: formatMessage({ id: 'console.drill_down.automation_status' }),
                  value: status ? formatMessage({ id: status }) : automation,
                },
              ]
            : []),
          // The title has only the beginning.
          ...((interaction.interaction_text?.length ?? 0) > LONGEST_TITLE
            ? [{ ...toFact('console.drill_down.phrase', 'interaction_text'), isWide: true }]
            : []),
        ]}
      />
    </Section>
  );
}

/**
 * Whether the intent was reviewed is drawn as a tick, because toFact would drop a boolean. A
 * missing value counts as not reviewed. The keywords spread their fact to add isWide to it.
 */
export function InteractionMatching({ interaction }: CardProps) {
  const { formatMessage } = useIntl();
  const toFact = useFact(interaction);
  return (
    <Section title={formatMessage({ id: 'console.drill_down.matching' })}>
      <FactList
        facts={[
          toFact('console.drill_down.archetype', 'matched_archetype_intent'),
          toFact('console.drill_down.intent_actual', 'actual_matched_intent'),
          toFact('console.drill_down.application', 'actual_matched_application'),
          {
            label: formatMessage({ id: 'console.drill_down.reviewed' }),
            value: <Tick isOn={Boolean(interaction.intent_reviewed)} />,
          },
          toFact('label.source', 'source'),
          toFact('console.drill_down.type', 'actual_matched_application_type'),
          { ...toFact('console.drill_down.keywords', 'keywords'), isWide: true },
        ]}
      />
    </Section>
  );
}

/**
 * Every row here goes through toFact, so a field that holds anything but a string keeps its label
 * and shows no value.
 */
export function InteractionCase({ interaction }: CardProps) {
  const { formatMessage } = useIntl();
  const toFact = useFact(interaction);
  return (
    <Section title={formatMessage({ id: 'label.case' })}>
      <FactList
        facts={[
          toFact('console.drill_down.case_reference', 'case_reference'),
          toFact('console.common.service_department', 'qvr_service_department'),
          toFact('console.common.service_team', 'qvr_service_team'),
          toFact('console.drill_down.case_feedback', 'task_feedback'),
          toFact('console.drill_down.support_feedback', 'support_feedback'),
          toFact('console.drill_down.duplicates', 'duplicate_tickets'),
        ]}
      />
    </Section>
  );
}

/** A text of the interaction, under its name. */
function useFact(interaction: Interaction) {
  const { formatMessage } = useIntl();
  // The field must be a key of Interaction, so a renamed field is found by the type checker and
  // not by an empty row.
  return (id: MessageId, field: keyof Interaction): Fact => {
    const value = interaction[field];
    // Only strings pass. Numbers, booleans and objects become undefined, which is why the cards
    // above build such rows themselves.
    return { label: formatMessage({ id }), value: typeof value === 'string' ? value : undefined };
  };
}
