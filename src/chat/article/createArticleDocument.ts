import DOMPurify from 'dompurify';

/** Nothing in the frame runs. A sandbox would say the same, but in WebKit it also silences our own listener for links. */
const POLICY = "script-src 'none'; object-src 'none'; frame-src 'none'; form-action 'none'";

const STYLES = `
*, ::before, ::after { box-sizing: border-box; }
html { -webkit-text-size-adjust: 100%; }
body {
  max-width: 48rem;
  margin: 0 auto;
  padding: 1.5rem 1.5rem 3rem;
  color: #1b2130;
  font: 16px/1.6 system-ui, -apple-system, "Segoe UI", Roboto, "Noto Sans", sans-serif;
  overflow-wrap: break-word;
}
h1, h2, h3, h4 { margin: 1.5em 0 0.5em; line-height: 1.25; }
h1 { font-size: 1.75rem; }
h2 { font-size: 1.375rem; }
h3 { font-size: 1.125rem; }
h4 { font-size: 1rem; }
div > :first-child { margin-top: 0; }
p { margin: 0 0 1em; }
ul, ol { padding-left: 1.5em; }
li + li { margin-top: 0.25em; }
a { color: #2853c4; text-underline-offset: 0.15em; }
img { display: block; max-width: 100%; height: auto; margin: 1em auto; }
table { display: block; max-width: 100%; margin: 0 0 1em; overflow-x: auto; border-collapse: collapse; }
th, td { padding: 0.5em 0.75em; border: 1px solid #e2e5ea; text-align: left; vertical-align: top; }
th { background: #f6f7f9; }
code, pre { font-family: ui-monospace, Menlo, Consolas, monospace; font-size: 0.9em; }
pre { padding: 0.75em 1em; border-radius: 0.5rem; background: #f6f7f9; overflow-x: auto; }
.kb-block-content-item { width: 100%; border-radius: 0.25rem; background: rgb(0 0 0 / 5%); }
@media (max-width: 450px) {
  body { padding: 1rem 1rem 2rem; }
  h1 { font-size: 1.3rem; }
  h2 { font-size: 1.2rem; }
  h3 { font-size: 1.1rem; }
  h4 { font-size: 1.035rem; }
}
`;

/** The page of an article. Its HTML comes from other systems: whatever could act is taken out. */
export function createArticleDocument(html: string): string {
  const clean = DOMPurify.sanitize(html, { USE_PROFILES: { html: true, svg: true } });
  return `<!doctype html><html><head><meta charset="utf-8">
<meta http-equiv="Content-Security-Policy" content="${POLICY}">
<style>${STYLES}</style></head><body>${clean && `<div>${clean}</div>`}</body></html>`;
}
