/*
 * Runs a table of addresses through `readArticleLink` and compares the whole result, including
 * undefined for links that lead nowhere.
 */
import { expect, test } from 'vitest';
import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { readArticleLink, type ArticleLink } from './readArticleLink';

const PROXY = apiEndpoints.genPath('serviceNowIntegration.proxy.serve');
const HELP = 'https://acme.zendesk.com';

// Some rows pin down precedence. With both ids present, `sys_id=0a` wins over `sys_kb_id=0b`; the
// segment after the last `articles` counts, so `old` is passed over for `5-vpn`; and `articles/`
// with nothing behind it is a file.
test.each<[href: string | null, link: ArticleLink | undefined, resource?: string]>([
  [`${PROXY}/sys_attachment.do?sys_id=7f`, { kind: 'file', file: { sys_id: '7f' } }],
  [`${PROXY}/kb_view.do?sys_kb_id=0a`, { kind: 'article', article: { sys_id: '0a' } }],
  ['/kb?id=kb&sys_id=0a&sys_kb_id=0b', { kind: 'article', article: { sys_id: '0a' } }],
  ['https://wiki.example/x', { kind: 'article', article: { confluenceId: '12' } }, '12'],
  [`${HELP}/articles/old/articles/5-vpn`, { kind: 'article', article: { zendeskId: '5-vpn' } }],
  [
    `${HELP}/attachments/a.pdf`,
    { kind: 'file', file: { zendeskUrl: `${HELP}/attachments/a.pdf` } },
  ],
  [`${HELP}/articles/`, { kind: 'file', file: { zendeskUrl: `${HELP}/articles/` } }],
  [`${PROXY}#step-2`, { kind: 'place', id: 'step-2' }],
  ['https://wiki.company.cloud/x', { kind: 'outside', url: 'https://wiki.company.cloud/x' }],
  ['www.acme.com', { kind: 'outside', url: 'https://www.acme.com' }],
  ['mailto:help@acme.com', undefined],
  ['javascript:alert(1)', undefined],
  [null, undefined],
])('a link to %s', (href, link, resource) => {
  // Rows without a resource pass undefined, which the parameter's default turns into null.
  expect(readArticleLink(href, resource)).toEqual(link);
});
