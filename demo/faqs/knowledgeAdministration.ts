import type { KnowledgeArticle } from '#/agent/records';
import { orNotFound, Reply, requireGroup, type Call } from '../engine/call';
import { answerList } from '../engine/list';
import { isRecord, toText, type Fields } from '../engine/records';
import type { StoredFaq } from './Faqs';
import type { World } from '../world';
import { SOURCES, type Article } from './knowledge';
import type { User } from '../people/users';

const ROOT = 'tellwyn/v0.1/kb_support';

/** What the agent makes of the articles, and which questions lead to them. */
export function addKnowledgeAdministrationRoutes(world: World): void {
  const { articles, clock, jobs, routes } = world;
  const find = (call: Call<User>) => {
    requireGroup(call, 'ADMIN', 'FAQ_ADMIN');
    return orNotFound(articles.get(call.params.id));
  };

  routes.get(ROOT, (call) => {
    requireGroup(call, 'ADMIN', 'FAQ_ADMIN');
    const words = (call.address.searchParams.get('query') ?? '').toLowerCase().split(/\s+/);
    const found = articles.all().filter(({ html, number, title }) => {
      const text = `${number} ${title} ${toPlainText(html)}`.toLowerCase();
      return words.every((word) => text.includes(word));
    });
    return answerList(found.map(show), call.address);
  });
  routes.get(`${ROOT}/origins`, ({ address }) =>
    answerList(
      Object.keys(SOURCES).map((source) => ({ source, test_only: false })),
      address,
    ),
  );
  routes.get(`${ROOT}/:id`, (call) => show(find(call)));
  routes.patch(`${ROOT}/:id`, (call) => {
    const { active, meta, ...known } = find(call);
    const sent = call.body;
    return show(
      articles.put({
        ...known,
        active: typeof sent.active === 'boolean' ? sent.active : active,
        meta: 'meta' in sent ? toText(sent.meta) : meta,
      }),
    );
  });
  routes.get(`${ROOT}/:id/run_import_one`, (call) => {
    const { id } = find(call);
    return {
      id: jobs.start(() => {
        articles.change(id, { updated: clock.now() });
        return { imported: 1 };
      }),
    };
  });
  addRelations(world, find);
}

function addRelations({ faqs, routes }: World, find: (call: Call<User>) => Article): void {
  const findRelation = (call: Call<User>) => {
    const article = find(call);
    const faq = orNotFound(faqs.table.get(call.params.intent));
    return { faq, relation: orNotFound(faq.relations.find(({ eid }) => eid === article.id)) };
  };
  const showIntent = ({ eid, isScripted, name }: StoredFaq) => ({
    eid,
    name,
    app_type: isScripted ? 'CONVERSATION' : 'FAQ',
    FAQ: !isScripted,
  });

  routes.get('tellwyn/v0.1/intents/annotation_detail', (call) => {
    requireGroup(call, 'ADMIN', 'FAQ_ADMIN');
    return answerList<Fields>(faqs.table.all().map(showIntent), call.address);
  });
  routes.get(`${ROOT}/:id/annotation`, (call) => {
    const article = find(call);
    return answerList<Fields>(
      faqs.table.all().flatMap((faq) =>
        faq.relations
          .filter(({ eid }) => eid === article.id)
          .map(({ annotate, eid, rank }) => ({
            eid_kb: eid,
            eid_intent: faq.eid,
            annotate,
            rank,
            intent: showIntent(faq),
          })),
      ),
      call.address,
    );
  });
  routes.post(`${ROOT}/:id/bulk_annotate`, (call) => {
    const { id: eid } = find(call);
    const sent = Array.isArray(call.body.data) ? call.body.data.filter(isRecord) : [];
    for (const { eid_intent: intent } of sent) {
      const faq = orNotFound(faqs.table.get(toText(intent)));
      if (faq.relations.some((known) => known.eid === eid)) continue;
      const relations = [...faq.relations, { eid, annotate: '', rank: null }];
      faqs.table.change(faq.id, { relations });
    }
    return {};
  });
  routes.put(`${ROOT}/:id/annotation/:intent`, (call) => {
    const { faq, relation } = findRelation(call);
    const annotate = toText(call.body.annotate);
    const rank = annotate === 'excluded' || call.body.rank === null ? null : Number(call.body.rank);
    const relations = faq.relations.map((one) =>
      one === relation ? { ...one, annotate, rank } : one,
    );
    faqs.table.change(faq.id, { relations });
    return {};
  });
  routes.delete(`${ROOT}/:id/annotation/:intent`, (call) => {
    const { faq, relation } = findRelation(call);
    faqs.table.change(faq.id, { relations: faq.relations.filter((one) => one !== relation) });
    return new Reply(204);
  });
}

/** The fields of the articles, for filters. */
export function describeArticles({ articles }: World): readonly Fields[] {
  const choices = (field: 'category' | 'language') =>
    [...new Set(articles.all().map((article) => article[field]))].toSorted();
  return [
    {
      model: 'knowledgebasearticles',
      fields_info: [
        { attribute: 'short_description', type: 'CharField' },
        { attribute: 'number', type: 'CharField' },
        { attribute: 'category', type: 'CharField', choices: choices('category') },
        { attribute: 'origin', type: 'CharField', choices: Object.keys(SOURCES) },
        { attribute: 'article_language_id', type: 'CharField', choices: choices('language') },
        { attribute: 'active', type: 'BooleanField' },
        { attribute: 'sys_date_updated', type: 'DateTimeField' },
        { attribute: 'sys_custom_fields', type: 'JSONField' },
      ],
    },
    {
      model: 'knowledgebasearticlesmetrics',
      fields_info: [{ attribute: 'total_suggestions', type: 'IntegerField' }],
    },
  ];
}

function show(article: Article): KnowledgeArticle & Fields {
  const { category, created, html, id, language, number, source, title, updated } = article;
  return {
    article_id: id,
    number,
    created,
    short_description: title,
    origin: source,
    origin_name: SOURCES[source],
    origin_name_id: source,
    category,
    article_language_id: language,
    article_url: `https://${source}.aldermoor.example/articles/${id}`,
    article_opening: toPlainText(html),
    meta: article.meta,
    active: article.active,
    kb_articles_metrics: { total_suggestions: article.suggestions },
    sys_date_updated: updated,
  };
}

function toPlainText(html: string): string {
  return html
    .replace(/<[^>]+>/g, ' ')
    .replace(/\s+/g, ' ')
    .trim();
}
