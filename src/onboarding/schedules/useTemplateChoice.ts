import { createSelector } from '@reduxjs/toolkit';
import { useCallback } from 'react';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import type { RootState } from '#/core/store/rootState';
import { useLoad } from '#/core/store/useLoad';
import { templatePageThunks } from '../templates/templatePageCommands';

/** The templates that can be placed in a schedule, the newest first, and the way to more of them. */
export function useTemplateChoice() {
  const dispatch = useAppDispatch();
  const { state, reload } = useLoad(
    useCallback(() => dispatch(templatePageThunks.loadFirstPage()), [dispatch]),
  );
  const templates = useAppSelector(selectActiveTemplates);
  const next = useAppSelector(({ onboardActivity }) => onboardActivity.template.next);
  const isReady = state === 'ready';
  return {
    // Until then they may be those of another page.
    templates: isReady ? templates : [],
    state,
    onRetry: reload,
    next: isReady ? next : null,
    onNext: () => dispatch(templatePageThunks.loadNextPage()),
  };
}

const selectActiveTemplates = createSelector(
  [({ onboardActivity }: RootState) => onboardActivity.template.items],
  (items) => items.filter(({ status }) => status !== 'ARCHIVED'),
);
