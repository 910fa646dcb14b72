import { api } from '../../kit/routes.ts';
import { ago } from '../../kit/time.ts';
import { photo } from '../../world/media.ts';

const HEADLINES = [
  ['Night trams return to the old town from next month', 'City', 'city-night'],
  ['Growers expect the best grape harvest in ten years', 'Economy', 'vineyard-hills'],
  ['The lighthouse opens to visitors after its restoration', 'Culture', 'lighthouse'],
  ['Record entries for this weekend’s harbour regatta', 'Sport', 'sailing'],
  ['Fresh snow lets the high trails open a week early', 'Weather', 'snow-peaks'],
  ['Neighbours turn an empty shop into a lending library', 'Community', 'bookshelf'],
] as const;

api.get('corvnews/feed', () => ({
  data: {
    page: 1,
    items: HEADLINES.map(([title, category, picture], index) => ({
      id: index + 1,
      title,
      category,
      files: [photo(picture)],
      publishedAt: ago({ hours: 2 + index * 3 }),
    })),
  },
}));
