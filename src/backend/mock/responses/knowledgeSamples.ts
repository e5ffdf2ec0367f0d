import {
  addPrefix,
  createAddress,
  createCount,
  createEid,
  createSeries,
  type Samples,
} from './samples';

const AREAS = createCount(
  { article_record: 'KB0001', title: 'New laptops', total: 14 },
  { article_record: 'KB0002', title: 'Guest network', total: 9 },
);

/** What the agent did with the company's articles. */
export const KNOWLEDGE_SAMPLES: Samples = addPrefix('api_tellwyn_v0_1_', {
  kb_articles_counters: { total_kbs_added: 12, total_kbs_suggested: 340, total_kbs_updated: 31 },
  kb_articles_get_kbs_added_updated_overtime: createSeries(
    { added: 4, updated: 11 },
    { added: 8, updated: 20 },
  ),
  kb_articles_get_kbs_suggested_overtime: createSeries({ suggested: 150 }, { suggested: 190 }),
  kb_articles_get_kbs_by_language: createCount(
    { kb_language: 'en', total: 40 },
    { kb_language: 'de', total: 12 },
  ),
  kb_articles_get_kbs_by_source: createCount({ kb_origin: 'Confluence', total: 52 }),
  kb_articles_get_top_20_conversation_areas: AREAS,
  kb_articles_get_least_20_conversation_areas: { ...AREAS },
  kb_support_8_annotation: createCount({
    active: true,
    annotate: 'YES',
    eid_intent: createEid(460),
    eid_kb: createEid(470),
    rank: null,
    intent: { eid: createEid(460), name: 'new_laptop' },
    kb: {
      eid: createEid(470),
      article_id: 'KB0001',
      sys_id: 'a1b2c3',
      kb_number: 'KB0001',
      title: 'New laptops',
      section_eid: createEid(474),
      section_title: 'How to order',
      opening: 'Everybody may order one every three years.',
      category: 'Devices',
      annotate: 'YES',
      origin: 'Confluence',
      url: createAddress('articles/KB0001'),
      kb_entities: 'laptop,order',
      boost: 1,
      es_score_norm: 80,
      rank: null,
    },
  }),
  kb_support_get_kb_views: {
    count: 1,
    response: [
      {
        record: 'KB0001',
        origin: 'Confluence',
        short_description: 'New laptops',
        status: 'ACTIVE',
        count_suggested: 14,
      },
    ],
  },
  kb_support_list_completed_kb: createCount({
    eid: createEid(470),
    article_id: 'KB0001',
    faq_eid: createEid(410),
    number: 'KB0001',
    opening: 'Everybody may order one every three years.',
    title: 'New laptops',
  }),
  kb_support_origins: { origins: ['Confluence', 'SharePoint'] },
});
