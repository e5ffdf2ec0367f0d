/*
 * Draws the small HTML pages that stand beside the application. drawPage supplies the frame and
 * the styles, signOnPage fills it with a list of people, and SIGNED_OUT is drawn once while the
 * module loads. Content enters the frame as markup, so whoever builds it has to escape names and
 * other text first.
 */
import { escapeHtml } from '../engine/escapeHtml';
import type { User } from '../people/users';

/** The page of the company's identity provider: everybody is one click away. */
export function signOnPage(users: readonly User[]): string {
  // Inactive and hidden people are left out. A link such as "?user=118" keeps the path and
  // replaces the whole query, so a click asks the same route again, now with a choice.
  const rows = users
    .filter((user) => user.is_active && !user.hidden_user)
    .map(
      (user) => `<li><a href="?user=${user.id}"><img src="/api/demo/pictures/${user.id}/" alt="">
        <span>${escapeHtml(user.full_name)}<small>${escapeHtml(user.title)}</small></span></a></li>`,
    );
  return drawPage(`<h1>Who is signing in?</h1><ul>${rows.join('')}</ul>`);
}

/** A small page of the company beside the application. */
export function drawPage(content: string, title = 'Aldermoor sign-on'): string {
  // The title is escaped here, but the content is not, because its tags have to work.
  return `<!doctype html>
<html lang="en">
  <head>
    <meta charset="utf-8">
    <meta name="viewport" content="width=device-width, initial-scale=1">
    <title>${escapeHtml(title)}</title>
    <style>
      body { font: 16px/1.4 system-ui, sans-serif; margin: 0; background: #f2f5f4; color: #173f36; }
      main { max-width: 56rem; margin: 0 auto; padding: 2rem 1rem; }
      h1 { font-size: 1.5rem; }
      ul { list-style: none; padding: 0; display: grid; gap: .5rem;
        grid-template-columns: repeat(auto-fill, minmax(15rem, 1fr)); }
      ul a { display: flex; gap: .75rem; align-items: center; padding: .75rem; border-radius: .5rem;
        background: #fff; color: inherit; text-decoration: none; }
      ul a:hover, ul a:focus-visible { outline: 2px solid #1f6f5c; }
      ul img { width: 2.5rem; height: 2.5rem; border-radius: 50%; }
      small { display: block; color: #55706a; }
    </style>
  </head>
  <body><main>${content}</main></body>
</html>`;
}

export const SIGNED_OUT = drawPage('<h1>You are signed out everywhere.</h1>');
