/*
 * Serves the GIF catalogue in pages of six. All four paths share one handler, so the trending ones
 * also filter by `q` and stickers come from the same list as GIFs.
 */
import type { GifItem } from '@/social/comments/gif/gifApi';

import { matches, sliceOf } from '../../kit/paging.ts';
import { api, type Call } from '../../kit/routes.ts';
import { GIFS, namesOf } from '../../media/catalogue.ts';
import { gif } from '../../world/media.ts';

const PAGE_SIZE = 6;

function pageOfGifs({ query }: Call) {
  const gifs = namesOf(GIFS)
    .map((id): GifItem => ({ ...gif(id), id }))
    .filter(({ id, title }) => matches(query.optional.text('q'), id, title));
  return { data: sliceOf(gifs, query, PAGE_SIZE) };
}

for (const path of ['trending', 'search', 'stickers/trending', 'stickers/search'])
  api.get(`gif/${path}`, pageOfGifs);
