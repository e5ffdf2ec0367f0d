/*
 * Builds the table of sample articles and answers for the outside knowledge sources that would
 * hold them. The search routes read the same table and differ only in how they are asked and in
 * the form of the reply: records, a PDF or plain text. Pictures take two steps: a signed-in user
 * fetches a key, then an open route checks that key together with the user's id. The open pages
 * under demo/knowledge show an article with its links turned towards this server.
 */
import { randomBytes } from 'node:crypto';
import { orNotFound, Refusal, Reply, type Call, sendHtml } from '../engine/call';
import { escapeHtml } from '../engine/escapeHtml';
import { drawPage } from '../company/signOnPage';
import type { Clock } from '../engine/clock';
import { writePdf } from '../engine/pdf';
import { Table, toText } from '../engine/records';
import { MORE_ARTICLES } from './articleSeeds';
import { searchTable } from '../shop/questions';
import type { World } from '../world';
import { SIGN_IN_BACKGROUND } from '../company/drawings';

export type Article = {
  readonly id: string;
  readonly number: string;
  readonly title: string;
  readonly html: string;
  readonly category: string;
  readonly language: string;
  /** Where it is written: a key of `SOURCES`. */
  readonly source: keyof typeof SOURCES;
  /** The agent may suggest it. */
  readonly active: boolean;
  /** What the company notes about it. */
  readonly meta: string;
  readonly created: string;
  readonly updated: string;
};

/**
 * The keys are stored in articles and offered as filter choices, the values are only for display.
 * Renaming a key means changing createArticles, too.
 */
export const SOURCES = { servicenow: 'Service desk', confluence: 'Workshop wiki' };

/**
 * Articles in these categories count as written in the wiki, and those in any other come from the
 * service desk. A new category therefore lands at the service desk unless it is added here.
 */
const WORKSHOP = ['Materials', 'Workshop', 'Design', 'Delivery'];

/**
 * Fills in what the texts leave out. A missing language becomes en-us, and every article is active
 * except the one picked out by its title, so a new title for that one would switch it on.
 */
export function createArticles(clock: Clock): Table<Article> {
  return new Table(
    listTexts().map(({ category, language = 'en-us', ...text }, index): Article => {
      // Spreads the dates by position, without chance, from 1 to 120 days back. Creation lies up
      // to 399 days before that, so it never comes after the update. The article at index 8 gets 1
      // + 136 % 120 = 17 days for the update and 17 + 424 % 400 = 41 days for its creation.
      const daysAgo = 1 + ((index * 17) % 120);
      return {
        ...text,
        category,
        language,
        source: WORKSHOP.includes(category) ? 'confluence' : 'servicenow',
        active: text.title !== 'The oldest chair',
        meta: '',
        created: clock.ago({ days: daysAgo + ((index * 53) % 400), minutes: index }),
        updated: clock.ago({ days: daysAgo, minutes: index }),
      };
    }),
  );
}

type ArticleText = Pick<Article, 'id' | 'number' | 'title' | 'html' | 'category'> & {
  readonly language?: string;
};

/**
 * The three written out here take KB1001 to KB1003, and the others count on from KB1004, so a
 * fourth one here needs that start moved. Ids of the others come from their position in
 * hexadecimal: index 0 gives 100a and index 6 gives 1010. Putting an article in the middle of
 * MORE_ARTICLES shifts the ids and numbers after it.
 */
function listTexts(): readonly ArticleText[] {
  return [
    {
      id: '0a1b',
      number: 'KB1001',
      category: 'Computers',
      title: 'How to wake a tired laptop',
      html: `<p>Most laptops only want a little attention.</p>
<ol><li>Close what you are not using.</li><li>Restart it. Yes, really.</li><li>Put it where air can reach it.</li></ol>
<p><img src="/sys_attachment.do?sys_id=view" alt="A quiet view over the hills" width="480"></p>
<p>Still slow? See <a href="/kb_view.do?sys_kb_id=0c2d"><b>Passwords, old and new</b></a>, which has nothing to do with it, and then ask us.</p>`,
    },
    {
      id: '0c2d',
      number: 'KB1002',
      category: 'Accounts',
      title: 'Passwords, old and new',
      html: `<h2>Choose a long one</h2><p>Four words that have never met are better than one word with a <code>!</code> behind it.</p>
<table><tr><th>Good</th><th>Less good</th></tr><tr><td>river copper lantern June</td><td>Passw0rd!</td></tr></table>`,
    },
    {
      id: '0e3f',
      number: 'KB1003',
      category: 'Travel',
      title: 'Working from elsewhere',
      html: '<p>Up to twenty days a year, from any country in which we have an office.</p>',
    },
    ...MORE_ARTICLES.map(([title, text, category, language], index) => ({
      id: `1${(index + 10).toString(16).padStart(3, '0')}`,
      number: `KB${1004 + index}`,
      title,
      html: `<p>${text}</p>`,
      category,
      language,
    })),
  ];
}

/** Articles of the sources that the company is connected with; each source has the same ones. */
export function addKnowledgeRoutes({ articles, open, routes }: World): void {
  const findIn = ({ body }: Call<unknown>) => {
    // The query has the form field=value, as in number=KB1002. Any field other than number is
    // compared with the id. Without an equals sign the value is undefined and nothing matches,
    // which gives an empty list and not an error.
    const [field = '', value] = toText(body.encoded_query).split('=');
    const found = articles
      .all()
      .filter((article) => (field === 'number' ? article.number : article.id) === value);
    return {
      records: found.map(({ html, title }) => ({ text: html, short_description: title })),
    };
  };
  // The connected service desk has other tables, too.
  routes.post('integration/servicenow/v0.1/custom/search', (call) => {
    const table = toText(call.body.table_name);
    if (table === 'kb_knowledge') return findIn(call);
    return { records: searchTable(table, call.body), display: 'name', real_value: 'sys_id' };
  });
  routes.post('integration/v0.1/confluence_kb/search', findIn);
  routes.post('integration/v0.1/zendesk_kb/search', findIn);
  routes.post('integration/v0.1/integrations/:id/search', findIn);
  routes.get('integration/v0.1/sharepoint_kb/search', ({ address }) => {
    const { title } = orNotFound(articles.get(address.searchParams.get('article_id')));
    return sendPdf(title);
  });
  routes.get('tellwyn/v0.1/faq_kbs/faq_responses_lookup', ({ address }) => {
    const { html, title } = orNotFound(articles.get(address.searchParams.get('eid')));
    // List items have to become dashes before the other tags go, since the second step would
    // remove them and run the items together.
    return { title, plain_text: html.replaceAll('<li>', '\n- ').replace(/<[^>]+>/g, '') };
  });

  // Pictures in an article are asked for without a token, but with a key that only people here get.
  const keys = new Map<string, number>();
  // Each request makes a new key and notes whose it is. The map lives in memory, so after a
  // restart pictures need new keys.
  routes.get('integration/servicenow/v0.1/proxy/get_key', ({ user }) => {
    const key = randomBytes(12).toString('hex');
    keys.set(key, user.id);
    return key;
  });
  open.get('integration/servicenow/v0.1/proxy/serve', ({ address }) => {
    const userId = keys.get(address.searchParams.get('key') ?? '');
    // The id arrives as text, so the stored number is turned into text for the comparison. An
    // unknown key and a key of somebody else get the same refusal.
    if (userId === undefined || String(userId) !== address.searchParams.get('user_id'))
      throw new Refusal(400, 'This key does not open anything.');
    return sendView();
  });

  open.get('demo/knowledge/floor-plan.pdf', () => sendPdf('Harbour House: floor plan'));
  open.get('demo/knowledge/view.svg', sendView);
  // Where it was written it leads elsewhere.
  open.get('demo/knowledge/:id', ({ params }) => {
    const { html, title } = orNotFound(articles.get(params.id));
    // Articles keep the addresses of the service desk, which this server doesn't have. A link to
    // sys_kb_id=0c2d becomes /api/demo/knowledge/0c2d, and every attachment becomes the same view.
    // The patterns include the quotation marks, so they replace whole attribute values.
    const text = html
      .replace(/"\/sys_attachment[^"]*"/g, '"/api/demo/knowledge/view.svg"')
      .replace(/"\/kb_view\.do\?sys_kb_id=(\w+)"/g, '"/api/demo/knowledge/$1"');
    // The title is plain text and gets escaped for the heading; the article is markup already, and
    // escaping it would show its tags.
    return sendHtml(drawPage(`<h1>${escapeHtml(title)}</h1>${text}`, title));
  });
}

/**
 * Only the title differs from one PDF to the next; the two lines below it are fixed.
 */
function sendPdf(title: string): Reply {
  const lines = ['Ground floor: help desk, bicycles, lunch.', 'Studio floor: drawing tables.'];
  return new Reply(200, writePdf(title, lines), { 'content-type': 'application/pdf' });
}

function sendView(): Reply {
  return new Reply(200, SIGN_IN_BACKGROUND, { 'content-type': 'image/svg+xml' });
}
