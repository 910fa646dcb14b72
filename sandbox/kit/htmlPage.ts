/*
 * Wraps ready-made content in a complete HTML response with a fixed style. The title is taken as
 * plain text and escaped in both places where it appears; the content goes in as it stands.
 */
import { escape } from 'es-toolkit/string';

const STYLE = `
  body { max-width: 32rem; margin: 0 auto; padding: 1.5rem; font: 16px/1.55 system-ui, sans-serif; color: #1c1a17; }
  h1 { font-size: 1.5rem; } h2 { margin: 1.5rem 0 0; font-size: 1.05rem; } p { margin: .35rem 0; color: #4d4840; }
  a.choice { display: block; margin: .5rem 0; padding: .75rem 1rem; border: 1px solid #d9d4cb; border-radius: 12px; color: inherit; text-decoration: none; }
  a.choice:hover { background: #f5f0e8; }`;

/** A plain page of an outside web site. `content` is HTML: escape what goes into it. */
export function htmlPage(title: string, content: string): Response {
  // The empty `data:` icon keeps the browser from asking the server for a favicon.
  const head = `<meta charset="utf-8"><meta name="viewport" content="width=device-width, initial-scale=1"><link rel="icon" href="data:,"><title>${escape(title)}</title><style>${STYLE}</style>`;
  return new Response(
    `<!doctype html><html lang="en">${head}<main><h1>${escape(title)}</h1>${content}</main></html>`,
    {
      headers: { 'Content-Type': 'text/html; charset=utf-8' },
    },
  );
}
