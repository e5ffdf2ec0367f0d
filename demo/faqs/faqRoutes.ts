/*
 * Serves the questions of the agent: searching and listing them, changing them whole, changing
 * single answers and lines, and keeping the topics they belong to. Two paths lead into the
 * question table for answers. Creating a question and saving a whole one both end in change, which
 * merges the sent lists into the known ones; the answer and line routes end in store, which
 * replaces the answers of one question. Both stamp the time and the user, and mergeList serves
 * both, so that known entries keep their eids.
 */
import type { Faq, FaqAnswer, FaqAnswerLine } from '#/faq-admin/records';
import { orNotFound, Refusal, Reply, requireGroup, type Call } from '../engine/call';
import { answerList } from '../engine/list';
import { isRecord, toText, type Fields } from '../engine/records';
import type { StoredFaq } from './Faqs';
import { requireWriter } from './requireWriter';
import { readWords } from './wording';
import type { World } from '../world';
import { addFaqMatchingRoutes } from './faqMatching';
import type { User } from '../people/users';

const FAQ = 'tellwyn/v0.1/faqs/general';
const ANSWER = `${FAQ}/:id/answers`;
const READERS = ['ADMIN', 'FAQ_ADMIN', 'FAQ_EDITOR', 'SERVICE_AGENT', 'SERVICE_LEAD', 'AGENT'];

/** Questions and answers of the agent: whoever works for the service desk may change them. */
export function addFaqRoutes(world: World): void {
  addFaqLists(world);
  addFaqChanges(world);
  addAnswers(world);
  addTopics(world);
  addFaqMatchingRoutes(world);
}

function addFaqLists({ clock, desk, faqs, routes }: World): void {
  const listVisible = () =>
    faqs.table.all().map((faq): Faq & Fields => ({
      ...faqs.show(faq),
      application: faq.application_eid,
      total_activations: faq.triggered_total,
    }));

  routes.get(`${FAQ}/intent_lookup`, (call) => {
    requireGroup(call, ...READERS);
    const { searchParams: query } = call.address;
    const text = query.get('input_text') ?? query.get('searchTerm') ?? '';
    const fits = readConditions(query, clock.day(0), clock.day(Number(query.get('expires_in'))));
    const attributes = new URLSearchParams(query.get('attributes') ?? '');
    const hasRoute = (faq: Faq, name: string, wanted: string | undefined) =>
      !wanted || faq.attributes?.some((one) => one.name === name && one.value === wanted);
    const category = attributes.get('task_category_type');
    const department = attributes.get('service_department_type');
    // Several records can share one name, so the eids are gathered and a question fits if it is
    // routed to one of them. A name that no record bears leaves the list empty, and then no
    // question passes.
    const categories = desk.categories
      .all()
      .filter(({ classification_name: name }) => name === category)
      .map(({ eid }) => eid);
    const departments = desk.departments
      .all()
      .filter(({ service_department: kind }) => kind === department)
      .map(({ eid }) => eid);
    // Three outcomes matter here: false means that best_match wasn't asked for and lets all
    // through, a question lets only itself through, and undefined, when the search found none,
    // lets nothing through.
    const best = query.has('best_match') && faqs.findFor(text)?.faq;
    const found = rank(listVisible(), text).filter(
      (faq) =>
        fits(faq) &&
        (best === false || faq.eid === best?.eid) &&
        (!category || categories.some((eid) => hasRoute(faq, 'category', eid))) &&
        (!department || departments.some((eid) => hasRoute(faq, 'service_department', eid))),
    );
    // query is the live searchParams of call.address, so these edits reach answerList below.
    // Without a text, qvr_order_by takes the place of order_by.
    const order = query.get('qvr_order_by');
    // What was searched for comes in the order of the search.
    if (text) query.delete('order_by');
    else if (order) query.set('order_by', order);
    if (text) query.delete('orderBy');
    return answerList(found, call.address);
  });

  routes.get(`${FAQ}/faqs_and_templates_lookup`, (call) => {
    requireGroup(call, ...READERS);
    const text = call.address.searchParams.get('input_text') ?? '';
    call.address.searchParams.delete('order_by');
    const templates = faqs.keywords.templates.all().flatMap((template) => {
      const words = faqs.keywords.words
        .all()
        .filter(({ category }) => category === template.category);
      const said = text.toLowerCase();
      // A template is offered when the text holds one of its category's words or a synonym, and
      // the word's own label is then filled in. If "notebook" is a synonym of Laptop, the text "my
      // notebook is slow" turns the example "<device> is slow" into "Laptop is slow".
      const word = words.find(({ label, synonyms }) =>
        [label, ...synonyms.map((one) => one.label)].some((one) =>
          said.includes(one.toLowerCase()),
        ),
      );
      if (!word) return [];
      // Only the first placeholder is filled. The replacement is a function because a plain string
      // would have sequences such as $& in a label expanded.
      const phrase = template.examples.map((example) => example.replace(/<.*?>/, () => word.label));
      return {
        eid: template.eid,
        name: template.description.replace(/<.*?>/, () => word.label),
        example_phrases: phrase,
        archetype_condition: { archetype: template.eid, entity_value: word.eid },
      };
    });
    return {
      faqs: answerList(text ? rank(listVisible(), text) : [], call.address),
      templates: answerList(templates, call.address),
    };
  });
}

/** What the plain parameters of a list ask for. */
function readConditions(query: URLSearchParams, today: string, limit: string) {
  // An assignee is asked for in four ways: "unassigned", "assigned", an id in digits, or part of a
  // name. The pattern below keeps the first three from being tried as names, so "12" fits only the
  // id 12.
  const assignee = query.get('assignee');
  const status = query.get('work_status');
  const active = query.get('active');
  return (faq: Faq) => {
    // The first ten characters of an ISO time are its day, so days compare as plain text. The last
    // day itself counts as expiring and not as expired; a question without an end fits neither
    // filter.
    const end = faq.answer_expiry_info?.earliest_answer_expiry?.slice(0, 10);
    const name = `${faq.assignee_first_name} ${faq.assignee_last_name}`.toLowerCase();
    return (
      (!assignee ||
        (assignee === 'unassigned' && !faq.assignee) ||
        (assignee === 'assigned' && Boolean(faq.assignee)) ||
        String(faq.assignee) === assignee ||
        (!/^(un)?assigned$|^\d+$/.test(assignee) && name.includes(assignee.toLowerCase()))) &&
      (!status || status === 'all' || (faq.work_status ?? 'None') === status) &&
      hasAnswers(faq, query.get('resp_type')) &&
      (!active || String(faq.active) === active.toLowerCase()) &&
      (!query.has('expires_in') || Boolean(end && end >= today && end <= limit)) &&
      (!query.has('expired') || Boolean(end && end < today))
    );
  };
}

/** Whether a question has the kind of answers that a list is about. */
function hasAnswers({ answers = [] }: Faq, kind: string | null): boolean {
  const active = answers.filter((answer) => answer.active);
  const says = (text: string) =>
    active.some(({ lines = [] }) => lines.some(({ phrase }) => phrase === text));
  if (kind === 'no_active_resp') return active.length === 0;
  if (kind === 'researched') return active.some((answer) => answer.is_protected);
  if (kind === 'none') return active.some((answer) => !answer.is_protected);
  // A kind that isn't known here, or none at all, lets the question pass; "example" asks for an
  // active answer with a line that reads exactly "Response sample".
  return kind !== 'example' || says('Response sample');
}

/** The best fit first, each with the phrase that was found. Without a text, all as they are. */
function rank<Row extends Faq>(faqs: readonly Row[], text: string): readonly Row[] {
  const words = [...readWords(text)];
  if (!text.trim()) return faqs;
  // Counts the words of the text that occur in the phrase, also as parts of longer words, with one
  // point more if the phrase holds the whole text. Searching for "lost scarf", the phrase "lost my
  // scarf" gets 2 and "lost scarf" gets 3, provided readWords keeps both words.
  const count = (phrase: string) => {
    const folded = [...readWords(phrase)].join(' ');
    const hits = words.filter((word) => folded.includes(word)).length;
    return hits + (phrase.toLowerCase().includes(text.trim().toLowerCase()) ? 1 : 0);
  };
  return faqs
    .map((faq) => {
      // The name comes last, and sorting is stable, so on equal counts a trigger is preferred to
      // the name as the phrase to show.
      const phrases = [...(faq.triggers ?? []).map(({ phrase }) => phrase), faq.name ?? ''];
      const best = phrases.toSorted((left, right) => count(right) - count(left))[0] ?? '';
      return { faq: { ...faq, matched_trigger: best }, hits: count(best) };
    })
    .filter(({ hits }) => hits > 0)
    .toSorted((left, right) => right.hits - left.hits)
    .map(({ faq }) => faq);
}

function addFaqChanges({ clock, faqs, files, routes }: World): void {
  const { table } = faqs;
  const find = ({ params }: Call<User>) => orNotFound(table.get(params.id));
  /** A file out of a conversation is here already. */
  const takeAttachment = (line: FaqAnswerLine): FaqAnswerLine => {
    const url = line.url ? undefined : files.findAddress(line.attachment_eid);
    return url ? { ...line, url } : line;
  };
  // Saves a question for both the put and the post route. The topic's name and the matching switch
  // are taken out of the body first, since they are instructions and not fields to store; what
  // remains is laid over the known question.
  const change = (faq: StoredFaq, { body, user }: Call<User>): StoredFaq => {
    const {
      application_name: topic,
      switch_to_kb_matching: isKb,
      ...fields
    } = body as Partial<Faq> & {
      readonly switch_to_kb_matching?: boolean;
    };
    // Checked only if a name was sent, so a new question may be stored with its blank name until
    // one comes.
    if ('name' in fields && !toText(fields.name).trim()) {
      throw new Refusal(400, 'This field may not be blank.', 'name');
    }
    const merge = <Row extends { readonly eid?: string | null }>(
      known: readonly Row[],
      sent: readonly Row[] | undefined,
    ) => (sent ? mergeList(known, sent, () => clock.newId()) : known);
    // Merging goes two levels deep. An answer sent without lines keeps its known lines, because
    // mergeList has already carried them over; an answer sent with lines drops the ones left out.
    // If no answers came at all, the known ones stay.
    const answers = merge(faq.answers, fields.answers).map((answer) => {
      const known = faq.answers.find(({ eid }) => eid === answer.eid);
      const lines = merge(known?.lines ?? [], answer.lines);
      return { ...answer, lines: lines.map(takeAttachment) };
    });
    const hasAudience = answers.some(({ condition }) => condition);
    const match = fields.archetype_condition;
    // The order of the spreads matters: id and eid come after the sent fields so that a body can't
    // change them, and the match comes after the matching switch so that it has the last word on
    // is_kb. Spreading false adds nothing and leaves the field as it was.
    const next: StoredFaq = {
      ...faq,
      ...fields,
      id: faq.id,
      eid: faq.eid,
      answers,
      triggers: merge(faq.triggers, fields.triggers),
      attributes: merge(faq.attributes, fields.attributes),
      acknowledgments: merge(faq.acknowledgments ?? [], fields.acknowledgments),
      archetype_condition: match ? { eid: clock.newId(), ...match } : faq.archetype_condition,
      ...(topic && { application_eid: faqs.findTopic(topic).eid }),
      // One article answers everybody alike.
      ...(isKb !== undefined && { is_kb: isKb && !hasAudience }),
      // It is found by its match from now on.
      ...(match && { is_kb: false }),
      isScripted: faq.isScripted && !fields.answers,
      sys_date_updated: clock.now(),
      sys_updated_by: user.email,
    };
    return table.put(next);
  };

  routes.get(`${FAQ}/:id`, (call) => {
    requireGroup(call, ...READERS);
    return faqs.show(find(call));
  });
  routes.put(`${FAQ}/:id`, (call) => {
    requireWriter(call);
    return faqs.show(change(find(call), call));
  });
  const addKeyword = (category: string, label: string) => {
    const eid = clock.newId();
    return faqs.keywords.words.put({
      id: eid,
      eid,
      label,
      category,
      is_protected: false,
      synonyms: [],
    });
  };
  routes.post(FAQ, (call) => {
    requireWriter(call);
    const { archetype, entity, entity_value: word } = call.body;
    const value = isRecord(entity) && isRecord(entity.value) ? toText(entity.value.name) : '';
    const { templates, words } = faqs.keywords;
    const category = templates.get(toText(archetype))?.category;
    const known = words.all().find(({ eid, label }) => eid === word || label === value);
    // A word already there is reused, by its eid or its label. A new one is added only if the
    // template has a category and a name was sent; otherwise the question starts without a
    // condition.
    const keyword = known ?? (category && value ? addKeyword(category, value) : undefined);
    const eid = clock.newId();
    // Not stored yet: it goes to change as the known question, which lays the body over these
    // defaults and then puts it into the table. A name refused as blank therefore leaves no
    // question behind.
    const blank: StoredFaq = {
      id: eid,
      eid,
      name: '',
      description: '',
      active: true,
      is_reviewed: false,
      is_protected: false,
      is_kb: false,
      assignee: null,
      work_status: null,
      application_eid: faqs.findTopic(toText(call.body.application_name) || 'FAQs').eid,
      triggers: [],
      answers: [],
      attributes: [],
      additional_text: [],
      relations: [],
      isScripted: false,
      triggered_total: 0,
      triggered_misspell_total: 0,
      percent_not_helpful: 0,
      cases_created: 0,
      last_used: '',
      archetype_condition:
        archetype && keyword
          ? { eid: clock.newId(), archetype: toText(archetype), entity_value: keyword.eid }
          : null,
      sys_date_created: clock.now(),
      sys_created_by: call.user.email,
    };
    return new Reply(201, faqs.show(change(blank, call)));
  });

  routes.get(`${FAQ}/:id/additional_text`, (call) => find(call).additional_text?.[0] ?? {});
  routes.post(`${FAQ}/:id/additional_text`, (call) => {
    requireWriter(call);
    const text = {
      eid: clock.newId(),
      additional_text: toText(call.body.additional_text),
      match_validation: true,
    };
    // A new text replaces the whole list instead of joining it, and the get route reads just the
    // first entry.
    table.change(find(call).id, { additional_text: [text] });
    return text;
  });
}

/** What was sent takes the place of the list; an entry that is known keeps the fields that didn't come. */
function mergeList<Row extends { readonly eid?: string | null }>(
  known: readonly Row[],
  sent: readonly Row[],
  newId: () => string,
): readonly Row[] {
  // With a and b known, sending b and an entry without an eid gives b, with its missing fields
  // filled in, and the new entry with a fresh eid; a is gone. The check of entry.eid keeps entries
  // without one from matching a known row that has none either.
  return sent.map((entry) => ({
    ...known.find(({ eid }) => entry.eid && eid === entry.eid),
    ...entry,
    eid: entry.eid || newId(),
  }));
}

function addAnswers({ clock, faqs, files, routes }: World): void {
  const find = (call: Call<User>) => {
    const faq = orNotFound(faqs.table.get(call.params.id));
    return { faq, answer: faq.answers.find(({ eid }) => eid === call.params.answer) };
  };
  // As soon as one answer has a condition, is_kb goes off, and removing the condition later
  // doesn't turn it on again here.
  const store = (call: Call<User>, answers: readonly FaqAnswer[]) =>
    faqs.table.change(find(call).faq.id, {
      answers,
      // One article answers everybody alike.
      is_kb: find(call).faq.is_kb && !answers.some(({ condition }) => condition),
      isScripted: false,
      sys_date_updated: clock.now(),
      sys_updated_by: call.user.email,
    });
  const write = (known: FaqAnswer, { body }: Call<User>): FaqAnswer => {
    const sent = body as FaqAnswer;
    // Only the fields named here travel on; anything else sent with a line is dropped. Defaults
    // are filled in before the merge, so they also win over what a known line had. Without an
    // order, lines are numbered 100, 200, 300 by position.
    const lines = sent.lines?.map(({ eid, phrase, url, ...line }, index) => ({
      active: line.active ?? true,
      is_protected: line.is_protected ?? false,
      order: line.order ?? (index + 1) * 100,
      eid,
      phrase,
      url: url ?? '',
    }));
    return {
      ...known,
      ...sent,
      eid: known.eid,
      lines: lines ? mergeList(known.lines ?? [], lines, () => clock.newId()) : known.lines,
    };
  };

  routes.post(ANSWER, (call) => {
    requireWriter(call);
    const { answers } = find(call).faq;
    const blank = {
      eid: clock.newId(),
      active: true,
      is_protected: false,
      order: answers.length + 1,
    };
    const answer = write({ ...blank, condition: '', else_condition: false }, call);
    store(call, [...answers, answer]);
    return new Reply(201, answer);
  });
  routes.post(`${ANSWER}/:answer`, (call) => {
    requireWriter(call);
    const { answer, faq } = find(call);
    const next = write(orNotFound(answer), call);
    store(
      call,
      faq.answers.map((one) => (one === answer ? next : one)),
    );
    return next;
  });
  routes.delete(`${ANSWER}/:answer`, (call) => {
    requireWriter(call);
    const { answer, faq } = find(call);
    const rest = faq.answers.filter((one) => one !== orNotFound(answer));
    store(call, rest);
    return { answers: rest };
  });

  const findLine = (call: Call<User>) =>
    orNotFound(find(call).answer?.lines?.find(({ eid }) => eid === call.params.line));
  // Replaces the line with the same eid, or puts it at the end if there is none, so it serves both
  // changing and adding.
  const putLine = (call: Call<User>, line: FaqAnswerLine) => {
    const { answer, faq } = find(call);
    const isNew = !answer?.lines?.some(({ eid }) => eid === line.eid);
    const lines = answer?.lines?.map((one) => (one.eid === line.eid ? line : one)) ?? [];
    const next = { ...orNotFound(answer), lines: isNew ? [...lines, line] : lines };
    store(
      call,
      faq.answers.map((one) => (one === answer ? next : one)),
    );
    return line;
  };
  routes.get(`${ANSWER}/:answer/lines/:line`, findLine);
  routes.put(`${ANSWER}/:answer/lines/:line`, async (call) => {
    requireWriter(call);
    const { file } = call.files;
    // Found before the file is stored, so that a line that doesn't exist leaves no file behind. A
    // file takes precedence over a sent url, and an order of 0 or one that is no number keeps the
    // known order.
    const line = findLine(call);
    const url = file ? (await files.store(file)).url : toText(call.body.url);
    return putLine(call, { ...line, url, order: Number(call.body.order) || line.order });
  });
  routes.post('tellwyn/v0.1/intents/:id/responses/:answer/phrases', async (call) => {
    requireWriter(call);
    const { file } = call.files;
    if (!file) throw new Refusal(400, 'No file came with this.', 'file');
    const { url } = await files.store(file);
    const order = ((find(call).answer?.lines?.length ?? 0) + 1) * 100;
    const line = { eid: clock.newId(), active: true, order, phrase: '', url };
    putLine(call, line);
    return { eid: line.eid, response: call.params.answer, url, attachment_url: url };
  });
}

function addTopics({ faqs, routes, users }: World): void {
  const show = (topic: (typeof faqs.topics)['all'] extends () => (infer Row)[] ? Row : never) => {
    // Names are looked up on reading and not stored with the topic, so a renamed user shows at
    // once; a topic without a keeper gets empty names.
    const keeper = users.get(topic.assignee);
    return {
      ...topic,
      // Lists are filtered by them, too.
      assignee_first_name: keeper?.first_name ?? '',
      assignee_last_name: keeper?.last_name ?? '',
    };
  };
  routes.get('tellwyn/v0.1/application', ({ address }) =>
    answerList(faqs.topics.all().map(show), address),
  );
  routes.get('tellwyn/v0.1/application/:id', ({ params }) =>
    show(orNotFound(faqs.topics.get(params.id))),
  );
  routes.put('tellwyn/v0.1/application/:id', (call) => {
    // Administrators keep topics, too, whether or not they work for the service desk.
    requireGroup(call, ...READERS);
    const { id } = orNotFound(faqs.topics.get(call.params.id));
    const { assignee, override_faq: isOn, override_intent_id: intent } = call.body;
    // A field that is absent stays as it is, while an assignee or intent sent empty is cleared: an
    // assignee of "12" becomes 12, and "" becomes 0 and then null.
    const changed = faqs.topics.change(id, {
      ...('assignee' in call.body && { assignee: Number(assignee) || null }),
      ...(isOn !== undefined && { override_faq: Boolean(isOn) }),
      ...(intent !== undefined && { override_intent_id: toText(intent) || null }),
    });
    return show(orNotFound(changed));
  });
}
