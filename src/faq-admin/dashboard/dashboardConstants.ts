/** What stands fixed on the knowledge dashboard. */
export const dashboardConstants = {
  /** Nobody had any articles before. */
  MIN_START_DATE_VALUE: '2020-01-01',
  /** Stands for every source, language or status. */
  ALL_OPTION: { key: 'All', value: 'all' },
  /** The figures, as saved views name them. */
  UI_CONFIG_NAME: {
    ARTICLES_STATS_WIDGET: 'articles_stats_widget',
    SUGGESTED_ARTICLES: 'suggested_articles',
    ADDED_ARTICLES: 'added_articles',
    UPDATED_ARTICLES: 'updated_articles',
    KBS_ADDED_UPDATED_OVERTIME: 'kbs_added_updated_overtime',
    KBS_SUGGESTED_OVERTIME: 'kbs_suggested_overtime',
    PUBLISHED_BY_SOURCE: 'published_by_source',
    TOP_SUGGESTED: 'top_suggested',
    LEAST_SUGGESTED: 'least_suggested',
    KBS_BY_LANGUAGE: 'kbs_by_language',
  },
} as const;
