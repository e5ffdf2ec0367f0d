import { isEqual } from 'es-toolkit/predicate';
import { useCallback, useEffect, useRef, useState } from 'react';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { faqAdminActions } from '../faqAdminActions';
import { faqChangeThunks } from '../faqChangeCommands';
import type { FaqListRequest } from '../records';

/** Keeps a list of questions as its address asks for it. Hand over the same request until that changes. */
export function useFaqList(request: FaqListRequest) {
  const dispatch = useAppDispatch();
  const { isTopic = false } = request;
  const faqs = useAppSelector((state) =>
    isTopic ? state.topicFaqs.list : state.adminFaqs.faqsList,
  );
  const { count, listLoad } = useAppSelector((state) =>
    isTopic ? state.topicFaqs : state.adminFaqs,
  );
  const state = listLoad?.request === request ? listLoad.state : 'loading';

  // The list may hold what another page has looked for. After Back it often holds the right rows already.
  const [isOwn, setOwn] = useState(
    () => listLoad?.state === 'ready' && isEqual(listLoad.request, request),
  );
  if (state === 'ready' && !isOwn) setOwn(true);

  const load = useCallback(() => {
    dispatch(faqAdminActions.loadFaqList(request));
  }, [dispatch, request]);
  useEffect(load, [load]);

  const newest = useRef({ load, state });
  useEffect(() => {
    newest.current = { load, state };
  });
  /** With the choice of active or inactive questions that is shown. */
  const toggle = useCallback(
    async (field: 'active' | 'reviewed', eid: string, isOn: boolean, display?: string) => {
      const { toggleFAQ, toggleReviewFAQ } = faqChangeThunks;
      const change = field === 'active' ? toggleFAQ : toggleReviewFAQ;
      try {
        await dispatch(change(eid, isOn, display));
      } catch {
        // The client has told of it, and the switch shows what is stored.
        return;
      }
      // The rows that are on their way are older than this.
      if (newest.current.state === 'loading') newest.current.load();
    },
    [dispatch],
  );
  return { state, load, toggle, faqs: isOwn ? faqs : [], count: isOwn ? (count ?? 0) : 0 };
}
