import { useMemo, type ReactNode } from 'react';
import { appRoutes } from '#/core/routes/appRoutes';
import { useRouter } from '#/core/routes/routerContext';
import { useCanOpen } from '#/core/routes/useCanOpen';
import { useAppDispatch } from '#/core/store/hooks';
import { passOver } from '#/core/store/passOver';
import { shorten } from '#/core/utilities/shorten';
import type { MessageId } from '#/i18n/messageIds';
import { useIntl } from '#/i18n/useIntl';
import type { DataDisplayEntry } from '#/lumeno/records';
import { Table } from '#/lumeno/table/Table';
import type { MenuEntry } from '#/ui/actions/menuEntry';
import { AUTOMATION_STATUS_TEXTS } from '../dashboard/automationFigures';
import { findFeedbackText } from '../dashboard/helpfulFeedback';
import { interactionThunks } from '../dashboard/interactionCommands';
import type { Interaction } from '../dashboard/records';
import { toDrillDownRows, type DrillDownRow } from '../dashboard/toDrillDownRows';
import styles from './InteractionRows.module.css';
import { genConversationPath, genFaqPath } from './interactionPaths';
import { openBeside } from './openBeside';
import { useShowsConversations } from './useShowsConversations';
import { useInteractionSorting } from './useInteractionSorting';

interface InteractionRowsProps {
  readonly interactions: readonly Interaction[];
  readonly columns: readonly DataDisplayEntry[];
  /** How many characters a cell shows; all of them when not given. */
  readonly truncateColumns?: number;
}

/** A row as the table sorts it: by the moment, of which it shows the day. */
type Row = DrillDownRow & { readonly interaction: Interaction; readonly day: string };

const ACTIONS = { modules: [{ module: 'edit' }] } as const;

/** A page of interactions. Whether one has spared a call is corrected in its place. */
export function InteractionRows({ interactions, columns, truncateColumns }: InteractionRowsProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const sorting = useInteractionSorting();
  const menu = useRowMenu();
  const rows = useMemo(() => {
    const name = (stored: string | null | undefined, text: MessageId | undefined) =>
      stored && text ? formatMessage({ id: text }) : stored;
    return toDrillDownRows(interactions).map((row, index): Row => {
      const interaction = interactions[index]!;
      const { automationStatus: status, created: day, helpfulSurvey: feedback } = row;
      return {
        ...row,
        interaction,
        day,
        created: interaction.date ?? '',
        automationStatus: name(status, AUTOMATION_STATUS_TEXTS.get(status ?? '')),
        helpfulSurvey: name(feedback, findFeedbackText(feedback)),
      };
    });
  }, [formatMessage, interactions]);
  const cells = useMemo<Readonly<Record<string, (row: Row) => ReactNode>>>(
    () => ({
      created: ({ day }) => day,
      interactionText: ({ interactionText: text }) =>
        text && (
          <div className={styles.phrase}>
            {truncateColumns ? shorten(text, truncateColumns, truncateColumns - 1) : text}
          </div>
        ),
      // There, "-" is no tick.
      kb_response: ({ kb_response: hadArticles }) => (hadArticles === '-' ? hadArticles : null),
      possibly_abandoned: ({ interaction: { possibly_abandoned: isAbandoned } }) =>
        isAbandoned == null
          ? '-'
          : formatMessage({ id: isAbandoned ? 'message.yes' : 'message.no' }),
    }),
    [formatMessage, truncateColumns],
  );
  return (
    <Table
      aria-label={formatMessage({ id: 'label.admin_title_interactions' })}
      data={rows}
      dataDisplay={columns}
      cells={cells}
      uniqueIdAttribute="eid"
      sortable
      sortState={sorting}
      truncateColumns={truncateColumns}
      actions={ACTIONS}
      menu={menu}
      onAction={({ name }, row) => {
        if (name !== 'edit.save' || !row) return;
        const change = { sys_custom_fields: { customer_deflected: Boolean(row.deflected) } };
        // The client tells of a failure, and the row shows what holds.
        dispatch(interactionThunks.updateInteraction(change, row.eid)).catch(passOver);
      }}
    />
  );
}

function useRowMenu(): readonly MenuEntry<Row>[] {
  const { history } = useRouter();
  const showsConversations = useShowsConversations();
  const hasFaqs = useCanOpen('admin.faqsV2.detail.responses');
  return useMemo(() => {
    const open = (path: string) => async () => history.push(path);
    return [
      {
        icon: 'eye',
        text: 'console.drill_down.view_interaction',
        opensPage: true,
        run: ({ eid }) => {
          const path = appRoutes.genPath('admin.interactionsDashboard.drillDown.details');
          return open(`${path}${history.location.search}&interaction_eid=${eid}`);
        },
      },
      {
        icon: 'help circle',
        text: 'console.drill_down.view_faq',
        opensPage: true,
        isOffered: ({ interaction }) => hasFaqs && genFaqPath(interaction) !== undefined,
        run: ({ interaction }) => open(genFaqPath(interaction) ?? ''),
      },
      {
        icon: 'chat',
        text: 'console.drill_down.view_conversation',
        opensPage: true,
        isOffered: ({ interaction }) =>
          showsConversations && Boolean(interaction.conversation_channel),
        run:
          ({ interaction: { conversation_channel: channel } }) =>
          async () =>
            openBeside(history, genConversationPath(channel ?? '')),
      },
    ];
  }, [hasFaqs, history, showsConversations]);
}
