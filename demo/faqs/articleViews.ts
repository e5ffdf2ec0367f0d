import type { Fields } from '../engine/records';

const show = (widget: string) => ({ widget, active: true });

/** What the knowledge dashboard shows, by the names of its saved views. */
export const KNOWLEDGE_VIEWS: Fields = {
  default: [
    {
      ...show('articles_stats_widget'),
      children: ['suggested_articles', 'added_articles', 'updated_articles'].map(show),
    },
    show('kbs_added_updated_overtime'),
    show('kbs_suggested_overtime'),
    show('published_by_source'),
    show('top_suggested'),
    show('least_suggested'),
    show('kbs_by_language'),
  ],
};
