import { matches, sliceOf } from '../../kit/paging.ts';
import { api } from '../../kit/routes.ts';
import { type GifName, GIFS } from '../../media/catalogue.ts';
import { gif } from '../../world/media.ts';

const catalogue = () => (Object.keys(GIFS) as GifName[]).map((id) => ({ id, ...gif(id) }));

for (const path of ['gif/trending', 'gif/search', 'gif/stickers/trending', 'gif/stickers/search']) {
  api.get(path, ({ query }) => ({
    data: sliceOf(
      catalogue().filter(({ title }) => matches(query.optional.text('q'), title)),
      query,
    ),
  }));
}
