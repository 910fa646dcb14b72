/*
 * Tells the app which region and currency to use, and lists the dollar rates of the ledger's
 * units.
 */
import { api } from '../../kit/routes.ts';
import { RATES } from '../../world/ledger.ts';

const EURO_COUNTRIES = new Set(['IT', 'DE', 'FR', 'ES', 'PT', 'NL', 'GB', 'CH']);

const isInEurope = (lat: number, lon: number) => lat > 35 && lon > -25 && lon < 40;

api.open.get('geo/region', ({ query }) => {
  const [lat, lon] = [query.optional.number('lat'), query.optional.number('lon')];
  const country = query.optional.text('country');
  // A position counts only with both coordinates, and then overrides the country. With neither a
  // position nor a listed country, the answer is OTHER and USD.
  const hasPosition = lat !== undefined && lon !== undefined;
  const isEurope = hasPosition ? isInEurope(lat, lon) : EURO_COUNTRIES.has(country ?? '');
  const place = isEurope ? { region: 'EU', currency: 'EUR' } : { region: 'OTHER', currency: 'USD' };
  return { data: { ...place, country, source: hasPosition ? 'location' : 'country' } };
});

api.open.get('blockchain-price/tokens', () => ({
  data: Object.fromEntries(Object.entries(RATES).map(([unit, usd]) => [unit, { usd }])),
}));
