/*
 * Serves the routes for the words, templates and articles by which questions are found. Templates
 * belong to a category, words with their synonyms do too, and a question can name one template and
 * one word as its condition; the routes follow these links by eid, across the tables in
 * faqs.keywords and the question table. Questions also keep a list of related articles, which may
 * be real articles or questions that stand in for one. Where a route here changes data, it calls
 * requireWriter before storing.
 */
import { orNotFound, Refusal, Reply, type Call } from '../engine/call';
import { answerList } from '../engine/list';
import { isRecord, toText, type Fields } from '../engine/records';
import type { StoredFaq } from './Faqs';
import type { Keyword, Synonym } from './Keywords';
import { requireWriter } from './requireWriter';
import type { World } from '../world';
import type { User } from '../people/users';

const ROOT = 'tellwyn/v0.1';
const VALUES = `${ROOT}/entities/:id/values`;
const SYNONYMS = `${VALUES}/:word/instances`;

/** By which words questions are found, and which articles belong to them. */
export function addFaqMatchingRoutes(world: World): void {
  addCategories(world);
  addWords(world);
  addTemplates(world);
  addArticles(world);
}

function addCategories({ faqs, routes }: World): void {
  const { categories, words } = faqs.keywords;
  routes.get(`${ROOT}/entities`, ({ address }) => answerList(categories.all(), address));
  routes.get(`${ROOT}/entities/search`, ({ address }) => {
    const text = (address.searchParams.get('q') ?? '').toLowerCase();
    return categories.all().flatMap(({ description, eid, name, type }) => {
      const found = words
        .all()
        .filter(({ category }) => category === eid)
        .filter(({ label, synonyms }) =>
          [label, ...synonyms.map((one) => one.label)].some((one) =>
            one.toLowerCase().includes(text),
          ),
        );
      // The type is handed out only when the name of the category itself fits. With the words
      // Laptop and Tablet in a category Device, "lap" gives an empty type and just Laptop, while
      // "dev" gives the type and no words. An empty search fits everything.
      const isFound = name.toLowerCase().includes(text);
      if (!isFound && found.length === 0) return [];
      return {
        eid,
        name,
        description,
        type: isFound ? type : '',
        words: found.map(({ label }) => label),
        entity_value_eids: found.map((word) => word.eid),
      };
    });
  });
}

function addWords({ clock, faqs, routes }: World): void {
  const { templates, words } = faqs.keywords;
  // The id may be that of a category or of a template, which is first traded for its category. A
  // word of some other category counts as not found, even if its own id exists.
  const find = ({ params }: Call<User>) => {
    const word = words.get(params.word);
    // Workflows name the template that takes the word.
    const category = templates.get(params.id)?.category ?? params.id;
    return orNotFound(word?.category === category ? word : undefined);
  };
  const readLabel = ({ body }: Call<User>, others: readonly Synonym[]) => {
    const label = toText(body.label).trim();
    if (!label) throw new Refusal(400, 'This field may not be blank.', 'label');
    // Case doesn't count, so "Laptop " is refused, after trimming, where "laptop" exists.
    const isTaken = others.some((one) => one.label.toLowerCase() === label.toLowerCase());
    if (isTaken) throw new Refusal(400, `"${label}" is there already.`, 'label');
    return label;
  };
  const showWord = ({ eid, is_protected, label }: Keyword) => ({ eid, is_protected, label });
  const showSynonym = ({ eid, label }: Synonym) => ({ eid, label });
  const create = (label: string): Synonym => {
    const eid = clock.newId();
    return { id: eid, eid, label };
  };
  // Leaves out the word that is being renamed, so that "laptop" can become "Laptop". When a word
  // is created, params.word is missing and the whole category is compared.
  const listOthers = ({ params }: Call<User>) =>
    words.all().filter(({ category, eid }) => category === params.id && eid !== params.word);
  // Renaming and deleting go through here, which keeps protected words as they are. The synonym
  // routes use find instead, so a protected word can still gain or lose synonyms.
  const findOwn = (call: Call<User>) => {
    requireWriter(call);
    const word = find(call);
    if (word.is_protected) throw new Refusal(400, 'This one belongs to the platform.');
    return word;
  };

  routes.get(VALUES, ({ address, params }) =>
    answerList<Fields>(
      words
        .all()
        .filter(({ category }) => category === params.id)
        .map(showWord),
      address,
    ),
  );
  routes.post(VALUES, (call) => {
    requireWriter(call);
    const word = create(readLabel(call, listOthers(call)));
    // Looked up before the put, so that a word can't be stored under a category that doesn't
    // exist.
    const category = orNotFound(faqs.keywords.categories.get(call.params.id)).eid;
    return new Reply(
      201,
      showWord(words.put({ ...word, category, is_protected: false, synonyms: [] })),
    );
  });
  routes.patch(`${VALUES}/:word`, (call) => {
    const label = readLabel(call, listOthers(call));
    return showWord(words.put({ ...findOwn(call), label }));
  });
  routes.delete(`${VALUES}/:word`, (call) => {
    words.remove(findOwn(call).id);
    return new Reply(204);
  });

  routes.get(SYNONYMS, (call) =>
    answerList<Fields>(find(call).synonyms.map(showSynonym), call.address),
  );
  routes.post(SYNONYMS, (call) => {
    requireWriter(call);
    const word = find(call);
    // Workflows send several at once.
    const { instances } = call.body;
    // A list is taken without its blank labels, while a single label goes through readLabel and is
    // refused if blank or taken. The reply shows only the last one added.
    const labels = Array.isArray(instances)
      ? instances.filter(isRecord).map(({ label }) => toText(label))
      : [readLabel(call, word.synonyms)];
    const added = labels.filter(Boolean).map(create);
    words.change(word.id, { synonyms: [...word.synonyms, ...added] });
    return new Reply(201, added.map(showSynonym).at(-1));
  });
  // The callback returns what takes the synonym's place: a list of one replaces it where it
  // stands, an empty list removes it. After a removal the closing search finds nothing, so only
  // the patch route uses the result.
  const changeSynonyms = (call: Call<User>, change: (synonym: Synonym) => readonly Synonym[]) => {
    requireWriter(call);
    const word = find(call);
    orNotFound(word.synonyms.find(({ eid }) => eid === call.params.synonym));
    const synonyms = word.synonyms.flatMap((one) =>
      one.eid === call.params.synonym ? change(one) : one,
    );
    words.change(word.id, { synonyms });
    return synonyms.find(({ eid }) => eid === call.params.synonym);
  };
  routes.patch(`${SYNONYMS}/:synonym`, (call) => {
    const others = find(call).synonyms.filter(({ eid }) => eid !== call.params.synonym);
    const label = readLabel(call, others);
    return showSynonym(orNotFound(changeSynonyms(call, (synonym) => [{ ...synonym, label }])));
  });
  routes.delete(`${SYNONYMS}/:synonym`, (call) => {
    changeSynonyms(call, () => []);
    return new Reply(204);
  });
}

function addTemplates({ faqs, routes }: World): void {
  const { categories, templates } = faqs.keywords;
  // The row type is inferred from the table's own all(), so it follows the table without being
  // imported.
  const show = ({
    description,
    eid,
    name,
  }: (typeof templates)['all'] extends () => (infer Row)[] ? Row : never) => ({
    eid,
    name,
    description,
  });
  routes.post(`${ROOT}/faqs/general/filter_by_entity_value`, ({ address, body }) =>
    answerList<Fields>(
      templates
        .all()
        .filter(({ category }) => category === body.entity)
        .map(show),
      address,
    ),
  );
  routes.get(`${ROOT}/archetypes/list_for_faq`, ({ address }) =>
    answerList<Fields>(templates.all().map(show), address),
  );
  routes.get(`${ROOT}/archetypes/:id/primary_entity`, ({ params }) => {
    const category = categories.get(templates.get(params.id)?.category);
    return { entity: category ? [{ eid: category.eid, name: category.name }] : [] };
  });
  // The phrases have no ids of their own, so one is made from the position: the second phrase of
  // template T is "T-1". Reordering the examples therefore changes the ids. An unknown template
  // gives an empty list.
  routes.get(`${ROOT}/intents/:id/example_phrases`, ({ address, params }) =>
    answerList<Fields>(
      (templates.get(params.id)?.examples ?? []).map((phrase, index) => ({
        eid: `${params.id}-${index}`,
        phrase,
        active: true,
      })),
      address,
    ),
  );
  routes.post(`${ROOT}/faqs/general/filter_by_archetype_and_entity`, ({ address, body }) =>
    answerList<Fields>(
      faqs.table
        .all()
        .filter(({ archetype_condition: match }) => match?.archetype === body.archetype)
        .filter(({ archetype_condition: match }) => match?.entity_value === body.entity_value)
        .map((faq) => ({ ...faqs.show(faq) })),
      address,
    ),
  );
  routes.get(`${ROOT}/faqs/general/:id/get_archetype_condition_elements`, ({ params }) =>
    faqs.keywords.describe(orNotFound(faqs.table.get(params.id)).archetype_condition),
  );
}

/**
 * Relations refer to entries of the combined list by eid. The prefix keeps a question apart from
 * an article: question 42 is listed as "kb-42", and a relation has to store that form, since show
 * and bulk_annotate look it up by it.
 */
function addArticles({ articles, faqs, routes }: World): void {
  const { table } = faqs;
  /** Articles, and questions that are found as if they were some. */
  const list = () => [
    ...articles.all().map(({ html, id, number, title }) => ({
      eid: id,
      article_id: id,
      faq_eid: null,
      number,
      opening: title,
      short_description: title,
      article_opening: title,
      plain_text_ingested: html.replace(/<[^>]+>/g, ' '),
    })),
    ...table
      .all()
      .filter(({ is_kb: isKb }) => isKb)
      .map(({ eid, name = '' }) => ({
        eid: `kb-${eid}`,
        article_id: null,
        faq_eid: eid,
        number: null,
        opening: name,
        short_description: name,
      })),
  ];
  const find = ({ params }: Call<User>) => orNotFound(table.get(params.id));
  const show = ({ annotate, eid, rank }: StoredFaq['relations'][number]) => {
    // An entry that has left the list, such as a question whose is_kb was switched off, still
    // shows its relation, with the fields of kb undefined.
    const { article_id, faq_eid, number, opening } = list().find((one) => one.eid === eid) ?? {};
    return {
      annotate,
      eid_kb: eid,
      rank,
      kb: { article_id, faq_eid, kb_number: number, title: opening },
    };
  };

  routes.get(`${ROOT}/kb_support/list_completed_kb`, ({ address }) =>
    answerList<Fields>(list(), address, { pageSize: 25 }),
  );
  routes.get(`${ROOT}/intents/:id/annotation`, (call) =>
    answerList<Fields>(find(call).relations.map(show), call.address),
  );
  routes.post(`${ROOT}/intents/:id/bulk_annotate`, (call) => {
    requireWriter(call);
    const faq = find(call);
    const { data } = call.body;
    const eids = (Array.isArray(data) ? data : [])
      .filter(isRecord)
      .map((one) => toText(one.eid_kb));
    // Unknown articles and those already related are passed over in silence, and the reply lists
    // just what was added.
    const isNew = (eid: string) =>
      list().some((one) => one.eid === eid) && !faq.relations.some((one) => one.eid === eid);
    const added = eids.filter(isNew).map((eid) => ({ eid, annotate: '', rank: null }));
    table.change(faq.id, { relations: [...faq.relations, ...added] });
    return answerList<Fields>(added.map(show), call.address);
  });
  routes.patch(`${ROOT}/intents/:id/annotation/:article`, (call) => {
    requireWriter(call);
    const faq = find(call);
    const known = orNotFound(faq.relations.find(({ eid }) => eid === call.params.article));
    // A field that didn't come keeps its known value, while a rank sent as null clears it. Sending
    // "3" stores the number 3; together with "excluded" it stores null.
    const { annotate = known.annotate, rank = known.rank } = call.body;
    const isExcluded = annotate === 'excluded';
    const next = {
      eid: known.eid,
      annotate: toText(annotate),
      // What is never shown has no place in the order.
      rank: isExcluded || rank === null ? null : Number(rank),
    };
    table.change(faq.id, { relations: faq.relations.map((one) => (one === known ? next : one)) });
    return show(next);
  });
  routes.delete(`${ROOT}/intents/:id/annotation/:article`, (call) => {
    requireWriter(call);
    const faq = find(call);
    // An article that isn't related changes nothing and still gives 204.
    const relations = faq.relations.filter(({ eid }) => eid !== call.params.article);
    table.change(faq.id, { relations });
    return new Reply(204);
  });
}
