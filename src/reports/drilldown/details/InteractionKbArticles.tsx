/*
 * Lists the knowledge articles found for an interaction and, below them, the intent it was matched
 * with. The table is there in any case and says so when it is empty; the part about the intent
 * needs an intent, and its button also needs a right and a path. InteractionKbArticles decides all
 * this, and KbArticlesTable merely draws the rows it is given.
 */
import { Link } from '#/core/routes/Link';
import { useCanOpen } from '#/core/routes/useCanOpen';
import { useIntl } from '#/i18n/useIntl';
import { FactList } from '#/lumeno/admin/page/FactList';
import { Section } from '#/lumeno/Section';
import { Button } from '#/ui/kit/Button';
import { Header } from '#/ui/kit/Header';
import { Table } from '#/ui/kit/Table';
import { TableRow } from '#/ui/kit/TableRow';
import { ExternalLink } from '#/ui/text/ExternalLink';
import type { Interaction, InteractionArticle } from '../../dashboard/records';
import { genFaqPath } from '../interactionPaths';
import styles from './InteractionDetails.module.css';

/** The articles that the agent has offered, and the way to teach it which ones belong to the question. */
export function InteractionKbArticles({ interaction }: { readonly interaction: Interaction }) {
  const { formatMessage } = useIntl();
  // The articles may be missing altogether. They are then handed on as an empty list, and the
  // table shows its empty state.
  const { actual_matched_intent: intent, kb_results: articles } = interaction;
  const hasFaqs = useCanOpen('admin.faqsV2.detail.matching');
  // False without the right to open the matching page, in which case no path is worked out. The
  // intent is still shown then, only the button is left out.
  const training = hasFaqs && genFaqPath(interaction, 'matching');
  return (
    <Section title={formatMessage({ id: 'console.drill_down.articles' })}>
      <Header as="h4">{formatMessage({ id: 'console.drill_down.articles_matched' })}</Header>
      <KbArticlesTable articles={articles ?? []} />
      {intent && (
        <>
          <Header as="h4">
            {formatMessage({ id: 'console.drill_down.define_relationships' })}
          </Header>
          <div className={styles.relation}>
            <FactList
              facts={[{ label: formatMessage({ id: 'console.drill_down.intent' }), value: intent }]}
            />
            {training && (
              <Button primary render={<Link to={training} />}>
                {formatMessage({ id: 'console.drill_down.train' })}
              </Button>
            )}
          </div>
        </>
      )}
    </Section>
  );
}

interface KbArticlesTableProps {
  readonly articles: readonly InteractionArticle[];
}

function KbArticlesTable({ articles }: KbArticlesTableProps) {
  const { formatMessage } = useIntl();
  const columns = [
    'console.common.order',
    'console.drill_down.article',
    'console.common.number',
    'label.source',
  ] as const;
  // These are four headers for five cells. The table gets a blank fifth one for the column with
  // the links, so a new column needs both an id above and a cell in the row.
  const headers = columns.map((id) => formatMessage({ id }));
  // The order is the position in the list, counted from 1. The key joins the article's id with its
  // index, because the same article may be listed twice. An origin such as "INTERNAL" is shown as
  // "Internal", and a missing one leaves its cell blank.
  return (
    <Table
      aria-label={formatMessage({ id: 'console.drill_down.articles' })}
      headers={[...headers, '']}
      emptyState={formatMessage({ id: 'console.drill_down.no_articles' })}
    >
      {articles.map(({ section_eid: eid, kb_number: number, origin, title, url }, index) => (
        <TableRow key={`${eid}${index}`}>
          <td>{index + 1}</td>
          <td>{title}</td>
          <td>{number}</td>
          <td>{origin && origin.charAt(0).toUpperCase() + origin.slice(1).toLowerCase()}</td>
          <td>
            {url && <ExternalLink href={url}>{formatMessage({ id: 'label.view' })}</ExternalLink>}
          </td>
        </TableRow>
      ))}
    </Table>
  );
}
