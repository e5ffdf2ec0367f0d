import { useCallback } from 'react';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { templatePageThunks } from './templatePageCommands';

/** The templates for new colleagues, as far as they were loaded. */
export function useOnboardingTemplates() {
  const dispatch = useAppDispatch();
  const { items: templates, next } = useAppSelector(
    ({ onboardActivity }) => onboardActivity.template,
  );
  return {
    templates,
    next,
    loadFirst: useCallback(() => dispatch(templatePageThunks.loadFirstPage()), [dispatch]),
    loadMoreTemplates: () => dispatch(templatePageThunks.loadNextPage()),
  };
}
