/*
 * Answers the viewer's page with a fixed sheet for a known file url and a 404 page for any other.
 * The file itself is never read: only its url is compared, with the sample pdf and the urls of the
 * stored files.
 */
import { fileUrl, storedFiles } from '../../kit/files.ts';
import { ext } from '../../kit/routes.ts';
import { pdf } from '../../world/media.ts';

const NOT_FOUND = `<script>parent.postMessage({ failure: 'HTTP 404' }, '*')</script>`;

const SHEET = `<meta name="viewport" content="width=device-width">
<body style="margin:0;padding:16px;background:#e8e8e8;font:15px/1.5 sans-serif">
<main style="min-height:420px;padding:24px;background:#fff;box-shadow:0 1px 4px #0003">
<h1>Document</h1><p>The real viewer draws the pages of the file here.</p></main>`;

const exists = (url: string) =>
  url === pdf().url || [...storedFiles().keys()].some((key) => fileUrl(key) === url);

ext('document-viewer').get('view', ({ query }) => {
  const isKnown = exists(query.text('url'));
  return new Response(isKnown ? SHEET : NOT_FOUND, {
    status: isKnown ? 200 : 404,
    headers: { 'Content-Type': 'text/html' },
  });
});
