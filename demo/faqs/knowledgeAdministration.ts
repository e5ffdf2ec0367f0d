/*
 * Lets administrators list, read and change articles, and decide which questions lead to them.
 * Requests for one article pass through read, or through find where something is changed, which
 * asks for a group as well. The links between articles and questions are kept in the relations of
 * each question, not in the article, so the routes for them search or rewrite the table of
 * questions. Articles go out through describe, which turns a stored record into the field names
 * that the client expects.
 */
import type { KnowledgeArticle } from '#/agent/records';
import { orNotFound, Reply, requireGroup, type Call } from '../engine/call';
import { answerList } from '../engine/list';
import { isRecord, toText, type Fields } from '../engine/records';
import type { StoredFaq } from './Faqs';
import type { World } from '../world';
import { requireAdministrator } from '../reports/findInteractions';
import { countSuggestions } from './articleFigures';
import { SOURCES, type Article } from './knowledge';
import type { User } from '../people/users';

const ROOT = 'tellwyn/v0.1/kb_support';

/** What the agent makes of the articles, and which questions lead to them. */
export function addKnowledgeAdministrationRoutes(world: World): void {
  const { articles, clock, jobs, routes } = world;
  // The caller is checked before the lookup, so whoever is refused doesn't learn whether the
  // article exists.
  const read = (call: Call<User>) => {
    requireAdministrator(call);
    return orNotFound(articles.get(call.params.id));
  };
  // For routes that change something. The group check comes on top of the one in read, and a
  // caller has to pass both.
  const find = (call: Call<User>) => {
    requireGroup(call, 'ADMIN', 'FAQ_ADMIN');
    return read(call);
  };
  const show = (article: Article) => describe(article, countSuggestions(world, [article]));

  routes.get(ROOT, (call) => {
    requireAdministrator(call);
    // Every word has to occur somewhere in the number, title or text, in any order and also as
    // part of a longer word: "wak lap" finds "How to wake a tired laptop". An empty query splits
    // into one empty word, which every text includes, so all articles are listed.
    const words = (call.address.searchParams.get('query') ?? '').toLowerCase().split(/\s+/);
    const found = articles.all().filter(({ html, number, title }) => {
      const text = `${number} ${title} ${toPlainText(html)}`.toLowerCase();
      return words.every((word) => text.includes(word));
    });
    // Counted once for all articles found; calling show for each would count anew every time.
    const counts = countSuggestions(world, found);
    return answerList(
      found.map((article) => describe(article, counts)),
      call.address,
    );
  });
  routes.get(`${ROOT}/origins`, ({ address }) =>
    answerList(
      Object.keys(SOURCES).map((source) => ({ source, test_only: false })),
      address,
    ),
  );
  routes.get(`${ROOT}/:id`, (call) => show(read(call)));
  routes.patch(`${ROOT}/:id`, (call) => {
    // Both fields are taken out so that known holds the rest unchanged. Only a real boolean
    // changes active, so the text "false" leaves it as it was. For meta it is enough that the key
    // was sent, so an empty text clears the note. Other fields in the request are ignored.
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
    // Runs before the job starts, so a refusal or an unknown article reaches the caller directly.
    // The reply holds the id of the job, not of the article.
    const { id } = find(call);
    return {
      id: jobs.start(() => {
        articles.change(id, { updated: clock.now() });
        return { imported: 1 };
      }),
    };
  });
  addRelations(world, { find, read });
}

/**
 * Both find and read fit this type, so the compiler would not notice if they were swapped. A route
 * that changes something has to use find, or its group check is lost.
 */
type Find = (call: Call<User>) => Article;

function addRelations(
  { faqs, routes }: World,
  { find, read }: { readonly find: Find; readonly read: Find },
): void {
  // Article, question and the relation between them must all exist. The relation returned is the
  // very object in the question's list, and the routes for changing and deleting pick it out by
  // identity, so it must not be copied here.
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
    const article = read(call);
    // One row for each relation to this article. Questions without one give an empty list, which
    // flatMap drops.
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
      // A question that already leads here keeps its annotation and rank, so sending the same list
      // twice adds nothing.
      if (faq.relations.some((known) => known.eid === eid)) continue;
      const relations = [...faq.relations, { eid, annotate: '', rank: null }];
      faqs.table.change(faq.id, { relations });
    }
    return {};
  });
  routes.put(`${ROOT}/:id/annotation/:intent`, (call) => {
    const { faq, relation } = findRelation(call);
    const annotate = toText(call.body.annotate);
    // An excluded article has no rank, whatever was sent. Null is caught before the conversion
    // because Number(null) would make it 0, while the text "2" becomes 2.
    const rank = annotate === 'excluded' || call.body.rank === null ? null : Number(call.body.rank);
    const relations = faq.relations.map((one) =>
      one === relation ? { ...one, annotate, rank } : one,
    );
    faqs.table.change(faq.id, { relations });
    return {};
  });
  routes.delete(`${ROOT}/:id/annotation/:intent`, (call) => {
    const { faq, relation } = findRelation(call);
    // Only the link goes; the question and the article both stay.
    faqs.table.change(faq.id, { relations: faq.relations.filter((one) => one !== relation) });
    return new Reply(204);
  });
}

/** The fields of the articles, for filters. */
export function describeArticles({ articles }: World): readonly Fields[] {
  // Gathered from the articles at each call, without duplicates and sorted, so a new category
  // shows up in the filter by itself.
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
        { attribute: 'origin_name_id', type: 'CharField', choices: Object.keys(SOURCES) },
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

/**
 * An article that is missing from the map counts as suggested 0 times. The source goes out as its
 * key in origin and origin_name_id, and as its label in origin_name.
 */
function describe(
  article: Article,
  suggestions: ReadonlyMap<string, number>,
): KnowledgeArticle & Fields {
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
    article_url: `/api/demo/knowledge/${id}`,
    article_opening: toPlainText(html),
    meta: article.meta,
    active: article.active,
    kb_articles_metrics: { total_suggestions: suggestions.get(id) ?? 0 },
    sys_date_updated: updated,
  };
}

/**
 * Tags become spaces, not nothing, so that the end of one list item and the start of the next
 * don't grow into one word. The spaces this leaves are then drawn together.
 */
function toPlainText(html: string): string {
  return html
    .replace(/<[^>]+>/g, ' ')
    .replace(/\s+/g, ' ')
    .trim();
}
