/*
 * Publishes articles, either anonymously or for a signed-in member. The anonymous path runs in
 * order: fetch a token, use it for upload addresses, then spend it on the article. Both paths read
 * the article through fieldsOf and hand it to publish; only the member path adds an authorId.
 */
import { randomUUID } from 'node:crypto';

import type { Fields } from '../../kit/fields.ts';
import { fileUrl, newFileKey } from '../../kit/files.ts';
import { refuse } from '../../kit/refuse.ts';
import { api } from '../../kit/routes.ts';
import { createState } from '../../kit/state.ts';
import { publish } from '../../world/news/articles.ts';

/** Each serves any number of uploads and one article. Nobody knows who asked for it. */
const anonymousTokens = createState(() => new Set<string>());

function requireToken(body: Fields): string {
  const token = body.text('token');
  return anonymousTokens().has(token) ? token : refuse(403, 'CORVNEWS_BAD_TOKEN');
}

/**
 * Reads the fields that both publishing routes share and turns absent optional ones into null,
 * except thumbnailUrl. The publish mode is left out because each route decides it.
 */
const fieldsOf = (body: Fields) => ({
  title: body.text('title'),
  content: body.text('content'),
  files: body.records('files').map((file) => ({
    url: file.text('url'),
    mimetype: file.text('mimetype'),
    thumbnailUrl: file.optional.text('thumbnailUrl'),
  })),
  testimony: body.optional.record('testimony')?.raw ?? null,
  category: body.optional.text('category') ?? null,
  country: body.optional.text('country') ?? null,
});

api.open.get('corvnews/anon-token', () => {
  const token = randomUUID();
  anonymousTokens().add(token);
  return { data: { token } };
});

api.open.post('corvnews/anon-upload-url', ({ body }) => {
  requireToken(body);
  const url = fileUrl(newFileKey(body.text('filename')));
  // The upload goes to the same address from which the file is later read.
  return { data: { uploadUrl: url, fileUrl: url, headers: { 'Content-Type': body.text('mimetype') } } };
});

api.open.post('corvnews/anonymous', ({ body }) => {
  const token = requireToken(body);
  const { id } = publish({ ...fieldsOf(body), publishMode: 'anonymous', pseudonym: null });
  // The token is spent only after publish returns, so a request that fails on a bad field can be
  // sent again with it.
  anonymousTokens().delete(token);
  return { data: { id } };
});

api.post('corvnews', ({ me, body }) => {
  const publishMode = body.oneOf('publishMode', ['real', 'pseudonym']);
  // A pseudonym is read, and thus required, only in pseudonym mode; in real mode one that is sent
  // is ignored.
  const pseudonym = publishMode === 'pseudonym' ? body.text('pseudonym') : null;
  return { data: { id: publish({ ...fieldsOf(body), publishMode, pseudonym, authorId: me.id }).id } };
});
