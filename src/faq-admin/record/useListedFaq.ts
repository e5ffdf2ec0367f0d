import { useCallback, useEffect, useState } from 'react';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useLoad } from '#/core/store/useLoad';
import { selectFaqByEid } from '../audience/faqResponseLines';
import { faqLoadThunks } from '../faqLoadCommands';

/** Loads a question into the list, and keeps it there: `faq` is its record as the list has it by now. */
export function useListedFaq(faqEid: string) {
  const dispatch = useAppDispatch();
  const { state, answer, failure, reload } = useLoad(
    useCallback(() => dispatch(faqLoadThunks.refreshFAQbyEID(faqEid)), [dispatch, faqEid]),
  );
  const listed = useAppSelector((store) => selectFaqByEid(store, faqEid));
  const [kept, setKept] = useState(listed);
  if (listed && listed !== kept) setKept(listed);

  // A search that was on its way has put other questions into the list.
  const isLost = answer !== undefined && listed === undefined;
  useEffect(() => {
    if (isLost) reload();
  }, [isLost, reload]);
  return { state, failure, reload, isLoaded: answer !== undefined, faq: listed ?? kept };
}
