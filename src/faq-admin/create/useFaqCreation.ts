/*
 * Turns a typed question name into a stored question and moves the person on to its page. The
 * create function uses a ref to let one run through at a time, has newFaqIn look up the department
 * and send the question, and tells of the outcome in a toast. A match that came along is saved on
 * the side by saveMatch, whose failure gets a toast of its own and leaves the new question as it
 * is. After such a save, reloadMatch fetches the matching again if the store may hold an older
 * one.
 */
import { useRef, useState } from 'react';
import { describeFailure } from '#/backend/http/describeFailure';
import { toastActions } from '#/backend/toasts/toastActions';
import { appRoutes } from '#/core/routes/appRoutes';
import { useHistory } from '#/core/routes/routerContext';
import type { Command } from '#/core/store/command';
import { useAppDispatch } from '#/core/store/hooks';
import { passOver } from '#/core/store/passOver';
import type { MessageId } from '#/i18n/messageIds';
import { useIntl } from '#/i18n/useIntl';
import { deskLookupThunks } from '#/service-desk/deskLookupCommands';
import { useIsShown } from '#/ui/useIsShown';
import { faqChangeThunks } from '../faqChangeCommands';
import { faqLoadThunks } from '../faqLoadCommands';
import { matchingWizardThunks } from '../matchingWizardCommands';
import type { ArchetypeCondition } from '../records';

interface NewFaqPlace {
  readonly departmentID: string;
  readonly categoryID: string;
  readonly applicationEID: string;
}

/** Creates one question, however often somebody presses, and leads to it. */
export function useFaqCreation({ departmentID, categoryID, applicationEID }: NewFaqPlace) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const history = useHistory();
  const [isCreating, setCreating] = useState(false);
  // The guard is a ref because a state change shows only in the next render: two presses before
  // that would both still read isCreating as false.
  const isBusy = useRef(false);
  const isShown = useIsShown();

  const tell = (kind: 'error' | 'success', title: MessageId, message: string) =>
    dispatch(toastActions[kind]({ title: formatMessage({ id: title }), message }));
  // Catches its own failures, since create doesn't wait for it. In create's catch they would be
  // told as a failed creation.
  const saveMatch = async (eid: string, match: ArchetypeCondition) => {
    try {
      await dispatch(matchingWizardThunks.saveWizard(eid, match));
      const message = formatMessage({ id: 'console.matching.match_saved' });
      tell('success', 'label.success', message);
      // Comes after the save, as an earlier reload could fetch the matching without the new match.
      await dispatch(reloadMatch(eid));
    } catch (error) {
      tell('error', 'console.new_faq.match_failed', describeFailure(error));
    }
  };

  const create = async (name: string, match?: ArchetypeCondition, applicationName?: string) => {
    if (isBusy.current || !name.trim()) return;
    isBusy.current = true;
    setCreating(true);
    try {
      const load = newFaqIn(Number(departmentID), name.trim(), {
        applicationName,
        categoryEid: categoryID === '0' ? undefined : categoryID,
      });
      const faqEID = await dispatch(load);
      // Ends without a toast of its own. The finally block still runs after this return, so the
      // next press gets through.
      if (!faqEID) return;
      const message = formatMessage({ id: 'label.success' });
      tell('success', 'console.new_faq.create', message);
      // Stands before the check for a left page, so the match is saved even then. Not awaited, so
      // the move to the question doesn't wait for it.
      if (match?.archetype && match.entity_value) void saveMatch(faqEID, match);
      // Whoever has left the page meanwhile stays where they are.
      if (!isShown.current) return;
      // Back leads to the list, and not to a form for the same question.
      history.replace(appRoutes.genPath('admin.faqsV2.list', { page: 1, departmentID }));
      const ids = { applicationEID, categoryID, departmentID, faqEID, intentSearch: 0 };
      history.push(appRoutes.genPath('admin.faqsV2.detail.responses', ids));
    } catch (error) {
      tell('error', 'console.new_faq.failed', describeFailure(error));
    } finally {
      isBusy.current = false;
      setCreating(false);
    }
  };
  return { isCreating, create };
}

/** Whoever is quick has opened the question's matching before there was any. */
function reloadMatch(eid: string): Command<Promise<unknown>> {
  return async (dispatch, getState) => {
    // Read after the save, not before. With 'a' matched, nothing loading and eid 'b', nothing is
    // fetched; a load under way is repeated, as it may have begun before the save.
    const { isLoading, matchedFaqEid } = getState().matchingWizard;
    if (!isLoading && matchedFaqEid !== eid) return;
    // The tab itself tells when it can't load it.
    await Promise.all([
      dispatch(matchingWizardThunks.getArchetypeConditions(eid)),
      dispatch(faqLoadThunks.getCurrentFaq(eid)),
    ]).catch(passOver);
  };
}

/** Gives nothing where the department can't be found: the client has told of that. */
function newFaqIn(
  departmentID: number,
  name: string,
  options: { readonly applicationName?: string; readonly categoryEid?: string },
): Command<Promise<string | undefined>> {
  return async (dispatch) => {
    const department = await dispatch(
      deskLookupThunks.loadServiceDepartmentById(departmentID),
    ).catch(passOver);
    if (!department) return undefined;
    // The page knows the department by number, but newFaq takes its eid, hence the lookup first.
    return dispatch(faqChangeThunks.newFaq(name, { ...options, departmentEid: department.eid }));
  };
}
