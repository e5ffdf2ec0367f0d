import { useCallback, useState } from 'react';
import { useAppDispatch } from '#/core/store/hooks';
import type { ActivityTemplate } from '../records';
import { offboardingTemplateThunks } from './offboardingTemplateCommands';

/** The templates for people who leave, as far as they were loaded: the newest first. */
export function useOffboardingTemplates() {
  const dispatch = useAppDispatch();
  const [{ templates, next }, setPages] = useState<{
    readonly templates: readonly ActivityTemplate[];
    readonly next: string | null;
  }>({ templates: [], next: null });

  const loadPage = useCallback(
    async (offset?: number) => {
      const page = await dispatch(offboardingTemplateThunks.fetchOffboardingTemplates(offset));
      const incoming = new Set(page.results.map(({ eid }) => eid));
      setPages((held) => ({
        templates: [...held.templates.filter(({ eid }) => !incoming.has(eid)), ...page.results],
        next: page.next,
      }));
    },
    [dispatch],
  );
  const loadFirst = useCallback(() => loadPage(), [loadPage]);
  const keepTemplate = useCallback((template: ActivityTemplate, isNew: boolean) => {
    setPages((held) => ({
      ...held,
      templates: isNew
        ? [template, ...held.templates]
        : held.templates.map((item) => (item.id === template.id ? template : item)),
    }));
  }, []);
  return {
    templates,
    next,
    loadFirst,
    loadMoreTemplates: () => loadPage(templates.length),
    keepTemplate,
  };
}
