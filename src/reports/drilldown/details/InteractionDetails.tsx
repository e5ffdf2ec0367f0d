/*
 * Shows the page of a single interaction, which it finds by the id in the address.
 * InteractionDetails splits the address into that id and the query of the table to go back to;
 * InteractionRecord then reads the interaction from the store and has openInteraction fetch what
 * is absent. Until the store has the interaction, there are neither cards nor edit buttons. The
 * editing state is made once in InteractionRecord and shared by the buttons, the general card and
 * the question on leaving, so these agree on what is unsaved.
 */
import { useCallback } from 'react';
import { appRoutes } from '#/core/routes/appRoutes';
import { Link } from '#/core/routes/Link';
import type { RouteViewProps } from '#/core/routes/routeView';
import { useCanOpen } from '#/core/routes/useCanOpen';
import type { Command } from '#/core/store/command';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { passOver } from '#/core/store/passOver';
import type { RootState } from '#/core/store/rootState';
import { useLoad } from '#/core/store/useLoad';
import { readQueryText, writeQueryText } from '#/core/urls/queryText';
import { shorten } from '#/core/utilities/shorten';
import { useIntl } from '#/i18n/useIntl';
import { ConsolePage } from '#/lumeno/admin/page/ConsolePage';
import { LeaveQuestion } from '#/lumeno/admin/LeaveQuestion';
import { LoadFrame } from '#/lumeno/admin/page/LoadFrame';
import { Button } from '#/ui/kit/Button';
import { interactionThunks } from '../../dashboard/interactionCommands';
import type { Interaction } from '../../dashboard/records';
import { genConversationPath, genFaqPath } from '../interactionPaths';
import { getNewTabTarget } from '../openBeside';
import { useShowsConversations } from '../useShowsConversations';
import { InteractionAuthor } from './InteractionAuthor';
import { InteractionCase, InteractionGeneral, InteractionMatching } from './InteractionCards';
import styles from './InteractionDetails.module.css';
import { InteractionKbArticles } from './InteractionKbArticles';
import { LONGEST_TITLE } from './longestTitle';
import { useDeflectedEditing, type DeflectedEditing } from './useDeflectedEditing';

/** One interaction in full. The address is that of the table behind it, and names the interaction. */
export function InteractionDetails({
  location,
}: RouteViewProps<'admin.interactionsDashboard.drillDown.details'>) {
  // Taking the id out leaves the table's own query for the way back. From
  // "?limit=20&page=2&interaction_eid=abc" the id is "abc", and the back link carries only limit
  // and page.
  const { interaction_eid: named, ...table } = readQueryText(location.search);
  const eid = typeof named === 'string' ? named : '';
  const tablePath = appRoutes.genPath('admin.interactionsDashboard.drillDown');
  // The key makes React start afresh for another interaction. Without it, an unsaved tick and the
  // open editing of one would carry over to the next.
  return <InteractionRecord key={eid} eid={eid} backTo={`${tablePath}?${writeQueryText(table)}`} />;
}

interface InteractionRecordProps {
  readonly eid: string;
  readonly backTo: string;
}

function InteractionRecord({ eid, backTo }: InteractionRecordProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  // The page draws what the store holds, not what the load returns. Whoever comes from the table
  // therefore sees the record at once.
  const interaction = useAppSelector((state) => findInteraction(state, eid));
  // The callback stays the same function from render to render until the id changes.
  useLoad(useCallback(() => dispatch(openInteraction(eid)), [dispatch, eid]));
  // Hooks can't wait for the load, so this one is called with undefined at first. Its save does
  // nothing as long as there is no interaction.
  const editing = useDeflectedEditing(interaction);
  // The general title stands in for a missing text and otherwise moves to the line below.
  return (
    <ConsolePage
      title={
        shorten(interaction?.interaction_text ?? '', LONGEST_TITLE) ||
        formatMessage({ id: 'console.drill_down.title' })
      }
      sub={interaction && formatMessage({ id: 'console.drill_down.title' })}
      backTo={backTo}
      actions={interaction && <EditButtons editing={editing} />}
    >
      <LeaveQuestion isDirty={editing.isDirty} />
      {/* Of a load that failed the client has told. Whoever has an old link can only go back. */}
      <LoadFrame state={interaction ? 'ready' : 'loading'} isEmpty={!interaction}>
        {interaction && (
          <div className={styles.record}>
            <div>
              <InteractionGeneral interaction={interaction} editing={editing} />
              <InteractionMatching interaction={interaction} />
              <InteractionKbArticles interaction={interaction} />
              <InteractionCase interaction={interaction} />
            </div>
            <div className={styles.side}>
              <InteractionLinks interaction={interaction} />
              <InteractionAuthor interaction={interaction} />
            </div>
          </div>
        )}
      </LoadFrame>
    </ConsolePage>
  );
}

function EditButtons({ editing }: { readonly editing: DeflectedEditing }) {
  const { formatMessage } = useIntl();
  // isDirty compares the tick with the stored value. If that is true, unticking enables saving and
  // ticking again disables it, since nothing would change.
  const { isDirty, isEditing, isSaving, cancel, edit, save } = editing;
  if (!isEditing) {
    return (
      <Button primary onClick={edit}>
        {formatMessage({ id: 'label.edit' })}
      </Button>
    );
  }
  // Both buttons are off while a save is running, so it can't be sent twice or cancelled halfway.
  return (
    <>
      <Button basic disabled={isSaving} onClick={() => void cancel()}>
        {formatMessage({ id: 'label.cancel' })}
      </Button>
      <Button
        primary
        loading={isSaving}
        disabled={!isDirty || isSaving}
        onClick={() => void save()}
      >
        {formatMessage({ id: 'label.save' })}
      </Button>
    </>
  );
}

function InteractionLinks({ interaction }: { readonly interaction: Interaction }) {
  const { formatMessage } = useIntl();
  const showsConversations = useShowsConversations();
  // Each link has its own conditions: the conversation needs a channel besides the setting, the
  // FAQ needs a path. If neither is met, nothing is drawn.
  const { conversation_channel: channel } = interaction;
  const hasFaqs = useCanOpen('admin.faqsV2.detail.responses');
  // The path is only asked for when the person may open the FAQ page. Otherwise this is false,
  // which hides the button just as a missing path does.
  const faqPath = hasFaqs && genFaqPath(interaction);
  const target = getNewTabTarget();
  return (
    <>
      {showsConversations && channel && (
        <Button basic fluid render={<Link to={genConversationPath(channel)} target={target} />}>
          {formatMessage({ id: 'console.drill_down.view_conversation' })}
        </Button>
      )}
      {faqPath && (
        <Button basic fluid render={<Link to={faqPath} target={target} />}>
          {formatMessage({ id: 'console.drill_down.view_faq' })}
        </Button>
      )}
    </>
  );
}

/** Loads the interaction, which whoever comes from the table has already, and then who has said it. */
function openInteraction(eid: string): Command<Promise<void>> {
  // The order matters, as the author's id is only known from the interaction. A failure of the
  // first request is left to the caller, while one of the second is passed over.
  return async (dispatch, getState) => {
    if (!eid) return;
    const { loadInteractionUser, loadTableDetailsInteractionData } = interactionThunks;
    // The server is only asked when the store has no such interaction.
    const interaction =
      findInteraction(getState(), eid) ?? (await dispatch(loadTableDetailsInteractionData(eid)));
    const author = interaction?.user_id;
    // Without a picture the name still stands there.
    if (author) await dispatch(loadInteractionUser(author)).catch(passOver);
  };
}

function findInteraction({ dashboard }: RootState, eid: string): Interaction | undefined {
  // An interaction carries two ids and the address may name either of them. Before a report has
  // results, the answer is undefined.
  return dashboard.report.data.results?.find(
    (interaction) => interaction.eid === eid || interaction.interaction_eid === eid,
  );
}
