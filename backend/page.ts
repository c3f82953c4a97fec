/*
 * Builds whole HTML documents as strings, with the style sheet inside them, and wraps them as a
 * route's answer. The title is escaped here, but the parts go in as they come, so a caller has to
 * run `text` over plain words before placing them in a part. The lettering of the SVG pictures
 * escapes its words with the same function.
 */
import { type RouteAnswer } from './feature';

/** Plain web pages, in the coast's colours. */

const ENTITIES: Record<string, string> = {
  '&': '&amp;',
  '<': '&lt;',
  '>': '&gt;',
  '"': '&quot;',
  "'": '&#39;',
};

export function text(value: string): string {
  // A single pass, so the ampersands it writes are not escaped again: `<` becomes `&lt;` and not
  // `&amp;lt;`. The pattern and the table must list the same characters, since `!` hides a missing
  // entry.
  return value.replace(/[&<>"']/g, (letter) => ENTITIES[letter]!);
}

const STYLE = `
:root { color-scheme: light dark; --ground: #f6f8f5; --card: #fff; --text: #0b2d4b; --line: #dce4e2; --link: #2e7d7a }
@media (prefers-color-scheme: dark) {
  :root { --ground: #081c2e; --card: #0f2b44; --text: #eaf3f1; --line: #1e4058; --link: #7fcfc4 }
}
body { margin: 0; background: var(--ground); color: var(--text); font: 17px/1.55 system-ui, sans-serif }
main { max-width: 38rem; margin: 0 auto; padding: 2.5rem 1.25rem 4rem }
h1 { font-size: 1.7rem; line-height: 1.2; letter-spacing: -0.02em }
h2 { font-size: 1.1rem; margin-top: 2rem }
a { color: var(--link) }
.choice { display: flex; gap: 0.9rem; align-items: center; margin: 0.75rem 0; padding: 0.9rem 1rem;
  background: var(--card); border: 1px solid var(--line); border-radius: 14px; color: inherit; text-decoration: none }
.choice img { border-radius: 50% }
.choice span { min-width: 0; overflow-wrap: anywhere }
`;

/** `parts` are HTML. */
export function page(title: string, parts: readonly string[]): string {
  return (
    `<!doctype html><html lang="en"><head><meta charset="utf-8">` +
    `<meta name="viewport" content="width=device-width, initial-scale=1">` +
    `<title>${text(title)}</title><style>${STYLE}</style></head>` +
    `<body><main><h1>${text(title)}</h1>${parts.join('\n')}</main></body></html>`
  );
}

export function pageAnswer(html: string): RouteAnswer {
  return { headers: { 'Content-Type': 'text/html; charset=utf-8' }, body: html };
}
