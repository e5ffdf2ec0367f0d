import { askToConfirm, type Question } from '#/backend/shells/askToConfirm';
import type { Command } from '#/core/store/command';
import { passOver } from '#/core/store/passOver';
import type { MessageId } from '#/i18n/messageIds';
import type { IconName } from '#/ui/kit/icons';

/**
 * One thing that can be done about a subject: a record with what else the entry has to know, or all that is selected.
 * The menus of a feature are lists of such entries, drawn by `EntryButtons` and `EntryMenu`:
 *
 *     const TEAM_MENU: readonly MenuEntry<Team>[] = [
 *       { icon: 'user plus', text: 'label.join', isOffered: isOpenTeam, run: ({ id }) => teamThunks.join(id) },
 *       { icon: 'trash', text: 'label.delete', isNegative: true, question: { text: 'message.delete_team' }, run: ... },
 *     ];
 *
 *     <EntryMenu entries={listOffered(TEAM_MENU, team)} subject={team} />
 */
export interface MenuEntry<Subject> {
  readonly icon: IconName;
  readonly text: MessageId;
  /** Without it the entry is offered always. */
  readonly isOffered?: (subject: Subject) => boolean;
  /** Asked first, where there is no way back. */
  readonly question?: Question;
  /** Tells people itself when it fails. Without it the entry only says how things stand, and can't be pressed. */
  readonly run?: (subject: Subject) => Command<Promise<unknown>>;
  /** The rest happens in a dialog. */
  readonly opensDialog?: boolean;
  /** It only leads to a page. */
  readonly opensPage?: boolean;
  /** Deletes or refuses. */
  readonly isNegative?: boolean;
}

export function listOffered<Subject>(
  entries: readonly MenuEntry<Subject>[],
  subject: Subject,
): readonly MenuEntry<Subject>[] {
  return entries.filter(({ isOffered }) => isOffered?.(subject) ?? true);
}

/** Pressed by mistake, it has changed something. Menus set it apart from what only opens something. */
export function isChange<Subject>({ run, opensDialog, opensPage }: MenuEntry<Subject>): boolean {
  return Boolean(run) && !opensDialog && !opensPage;
}

/** Does what an entry says, if the person means it. Of a failure the entry has told already. */
export function runEntry<Subject>(
  { question, run }: MenuEntry<Subject>,
  subject: Subject,
): Command<Promise<void>> {
  return async (dispatch) => {
    if (question && !(await askToConfirm(question))) return;
    if (run) await dispatch(run(subject)).catch(passOver);
  };
}
