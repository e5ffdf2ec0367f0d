/*
 * Shows what was found for a name in up to three sections: existing questions, templates, and a
 * button for a plain new question. Existing questions are links to their details, while a template
 * or the last button calls `onCreate`. It loads and creates nothing itself; the owner passes in
 * the candidates and says when a creation is running. The two tables appear only when they have
 * rows, but the last section is there in any case.
 */
import { formatLocalizedDate } from '#/core/dates/formatLocalizedDate';
import { appRoutes } from '#/core/routes/appRoutes';
import { Link } from '#/core/routes/Link';
import { joinNames } from '#/i18n/joinNames';
import type { MessageId } from '#/i18n/messageIds';
import { useIntl } from '#/i18n/useIntl';
import type { DataDisplayEntry } from '#/lumeno/records';
import { Table } from '#/lumeno/table/Table';
import { Button } from '#/ui/kit/Button';
import { Header } from '#/ui/kit/Header';
import type { ArchetypeCondition, FaqCandidates as Candidates } from '../records';
import styles from './NewFaqPage.module.css';

interface FaqCandidatesProps {
  readonly candidates: Candidates;
  /**
   * The parameters for the links to existing questions; each row adds its own `faqEID` to them.
   */
  readonly place: {
    readonly departmentID: string;
    readonly categoryID: string;
    readonly applicationEID: string;
    readonly intentSearch: string;
  };
  /**
   * While this is true the template buttons are disabled and the last button shows that it is
   * loading, so that a second creation isn't started meanwhile.
   */
  readonly isCreating: boolean;
  /**
   * A template passes its condition, the last button passes nothing. That button wraps the call in
   * a function of its own, as the click event would otherwise arrive as `match`.
   */
  readonly onCreate: (match?: ArchetypeCondition) => void;
}

/** What may already answer a question of this name, and the way to a new one. */
export function FaqCandidates({ candidates, place, isCreating, onCreate }: FaqCandidatesProps) {
  // Kept whole because the date column needs the locale as well as the messages.
  const intl = useIntl();
  const { formatMessage } = intl;
  // Either result may be missing, and then counts as empty.
  const faqs = candidates.faqs?.results ?? [];
  const templates = candidates.templates?.results ?? [];
  // Decides the weight of the last section. If both lists are empty, creating is the main action
  // and its button is primary; with even one match it steps back to a basic button with another
  // heading and hint.
  const isNothingFound = faqs.length + templates.length === 0;
  // A value that is undefined is shown as "no", like false.
  const sayYesOrNo = (isTrue: boolean | undefined) =>
    formatMessage({ id: isTrue ? 'message.yes' : 'message.no' });
  // The attribute ties a column to the row and to the function of the same name in `cells`. A
  // column such as `sys_updated_by` has no such function and is left to the table.
  const column = (attribute: string, id: MessageId): DataDisplayEntry => ({
    module: 'text',
    attribute,
    label: formatMessage({ id }),
  });
  return (
    <>
      {faqs.length > 0 && (
        <section className={styles.section}>
          <Header as="h3" sub={formatMessage({ id: 'console.new_faq.existing_hint' })}>
            {formatMessage({ id: 'console.new_faq.existing' })}
          </Header>
          <Table
            singleLined
            aria-label={formatMessage({ id: 'console.new_faq.existing' })}
            data={faqs}
            dataDisplay={[
              column('name', 'console.faqs.name'),
              column('sys_date_updated', 'console.faq_list.updated_on'),
              column('sys_updated_by', 'label.updated_by'),
              column('is_reviewed', 'console.faqs.reviewed'),
              column('active', 'label.active'),
            ]}
            cells={{
              // A question without a name still gets a link text, or there would be nothing to
              // click.
              name: ({ eid: faqEID, name }) => (
                <Link to={appRoutes.genPath('admin.faqsV2.detail.responses', { ...place, faqEID })}>
                  {name || formatMessage({ id: 'console.faqs.details' })}
                </Link>
              ),
              // A date that can't be formatted leaves the cell empty.
              sys_date_updated: ({ sys_date_updated: date }) =>
                formatLocalizedDate(date, false, intl.locale, true) ?? '',
              is_reviewed: ({ is_reviewed: isReviewed }) => sayYesOrNo(isReviewed),
              active: ({ active }) => sayYesOrNo(active),
            }}
            uniqueIdAttribute="eid"
          />
        </section>
      )}
      {templates.length > 0 && (
        <section className={styles.section}>
          <Header as="h3" sub={formatMessage({ id: 'console.new_faq.templates_hint' })}>
            {formatMessage({ id: 'console.new_faq.templates' })}
          </Header>
          <Table
            singleLined
            aria-label={formatMessage({ id: 'console.new_faq.templates' })}
            data={templates}
            dataDisplay={[
              column('name', 'console.common.template'),
              column('example_phrases', 'console.matching.examples'),
              { module: 'text', attribute: 'archetype_condition', label: '' },
            ]}
            cells={{
              // The phrases are joined only if they are an array; with anything else the cell
              // stays empty.
              example_phrases: ({ example_phrases: phrases }) =>
                Array.isArray(phrases) ? joinNames(phrases) : '',
              // This column has no heading, as it holds only the button. The condition of the
              // template goes to `onCreate` as it is, and if it is undefined the call equals that
              // of the plain button.
              archetype_condition: ({ archetype_condition: match }) => (
                <Button basic size="small" disabled={isCreating} onClick={() => onCreate(match)}>
                  {formatMessage({ id: 'label.select' })}
                </Button>
              ),
            }}
          />
        </section>
      )}
      <section className={styles.new}>
        <Header
          as="h3"
          sub={formatMessage({
            id: isNothingFound ? 'console.new_faq.nothing_hint' : 'console.new_faq.plain_hint',
          })}
        >
          {formatMessage({
            id: isNothingFound ? 'console.new_faq.nothing' : 'console.new_faq.create',
          })}
        </Header>
        <Button
          primary={isNothingFound}
          basic={!isNothingFound}
          loading={isCreating}
          onClick={() => onCreate()}
        >
          {formatMessage({ id: 'console.new_faq.create_article' })}
        </Button>
      </section>
    </>
  );
}
