import { createSelector } from '@reduxjs/toolkit';
import { useCallback } from 'react';
import type { Command } from '#/core/store/command';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { passOver } from '#/core/store/passOver';
import type { RootState } from '#/core/store/rootState';
import { useLoad } from '#/core/store/useLoad';
import { onboardActivityActions } from '../onboardActivityActions';
import { templateThunks } from '../templateCommands';

/** The templates that can be placed in a schedule, the newest first, and the way to more of them. */
export function useTemplateChoice() {
  const dispatch = useAppDispatch();
  const { state, reload } = useLoad(useCallback(() => dispatch(loadFirstPage()), [dispatch]));
  const templates = useAppSelector(selectActiveTemplates);
  const { next, isLoading } = useAppSelector(({ onboardActivity }) => onboardActivity.template);
  return {
    // Until then they may be those of another page.
    templates: state === 'ready' ? templates : [],
    state,
    onRetry: reload,
    next: state === 'ready' ? next : null,
    isLoadingNext: isLoading,
    // People hear of a failure from the client.
    onNext: () => void dispatch(templateThunks.loadTemplatesList()).catch(passOver),
  };
}

/** Other pages leave templates behind. The next page is asked for by how many are held, and would leave some out. */
function loadFirstPage(): Command<Promise<void>> {
  return async (dispatch) => {
    const page = await dispatch(templateThunks.loadTemplatesList(true));
    dispatch(onboardActivityActions.loadTemplateActivityListSuccess(page, false));
  };
}

const selectActiveTemplates = createSelector(
  [({ onboardActivity }: RootState) => onboardActivity.template.items],
  (items) => items.filter(({ status }) => status !== 'ARCHIVED'),
);
