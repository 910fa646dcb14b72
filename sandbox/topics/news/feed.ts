/*
 * Serves the news articles held in the shared articles() list: a paged feed, single articles, and
 * reports that are checked but not stored. Articles are sent through publicRecord, which drops
 * authorId. Lookups by id go through getArticle, so an unknown id is refused alike for reading,
 * reporting and removal.
 */
import { found } from '../../kit/refuse.ts';
import { api, control } from '../../kit/routes.ts';
import { type Article, articles } from '../../world/news/articles.ts';

const PAGE_SIZE = 20;
const REASONS = [
  'csam',
  'trafficking',
  'revenge_porn',
  'harassment',
  'incitement',
  'doxxing',
  'illegal',
  'other',
] as const;

const publicRecord = ({ authorId: _authorId, ...article }: Article) => article;

const getArticle = (id: string) =>
  found(
    articles().find((article) => String(article.id) === id),
    'CORVNEWS_NOT_FOUND',
  );

api.open.get('corvnews/feed', ({ query }) => {
  const country = query.optional.text('country');
  const scope = query.optional.oneOf('scope', ['local', 'world']) ?? 'local';
  const page = query.optional.number('page') ?? 1;
  // The country narrows the list only in local scope and only when one is given.
  const items = articles().filter((article) => scope === 'world' || !country || article.country === country);
  // Page 2 takes the items at index 20 to 39; a page past the end is empty.
  return {
    data: { page, items: items.slice((page - 1) * PAGE_SIZE, page * PAGE_SIZE).map(publicRecord) },
  };
});

api.get('corvnews/:id', ({ params }) => ({ data: publicRecord(getArticle(params.id)) }));

api.post('corvnews/:id/report', ({ params, body }) => {
  getArticle(params.id);
  body.oneOf('reason', REASONS);
  return { data: { ok: true } };
});

/** Takes an article down, as a moderator would. */
control.delete('news/articles/:id', ({ params }) => {
  // getArticle refuses an unknown id first, so indexOf cannot yield -1 and cut off the last
  // article.
  articles().splice(articles().indexOf(getArticle(params.id)), 1);
  return {};
});
