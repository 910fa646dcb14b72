import { matches } from '../../kit/paging.ts';
import { api } from '../../kit/routes.ts';
import { storeArt } from '../../world/media.ts';

const COMPANIES = [
  ['terra-ceramics', 'Homeware'],
  ['nightowl-audio', 'Electronics'],
  ['summit-supply', 'Outdoor gear'],
  ['daily-roast', 'Food and drink'],
] as const;

api.get('corvin/companies/search', ({ query }) => ({
  data: COMPANIES.map(([art, industry], index) => ({ id: index + 1, ...storeArt(art), industry })).filter(
    ({ name }) => matches(query.optional.text('q'), name),
  ),
}));
