/*
 * Passes one sample that mixes harmless markup with active content through
 * `createArticleDocument`, then inspects both the parsed page and its raw text.
 */
import { expect, test } from 'vitest';
import { createArticleDocument } from './createArticleDocument';

test('an article keeps its words, pictures and references, and nothing that acts', () => {
  const page = createArticleDocument(`<p onclick="a()">Restart it.</p><script>a()</script>
    <img src="x.png" onerror="a()"><a href="javascript:a()">b</a><iframe src="/"></iframe>
    <a data-linked-resource-id="12" href="/x">Next</a><base href="https://a.example">`);
  const { body, head } = new DOMParser().parseFromString(page, 'text/html');
  expect(body.textContent?.replace(/\s+/g, ' ').trim()).toBe('Restart it. b Next');
  expect(body.querySelector('[data-linked-resource-id="12"]')).toBeTruthy();
  expect(body.querySelector('img')?.getAttribute('src')).toBe('x.png');
  // Every script, handler and script address in the sample calls `a()`, so one search of the raw
  // string covers them all, attributes included.
  expect(page).not.toMatch(/a\(\)|<iframe|<base/);
  expect(head.querySelector('meta[http-equiv]')?.getAttribute('content')).toContain(
    "script-src 'none'",
  );
});
