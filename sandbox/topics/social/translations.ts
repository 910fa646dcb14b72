import type { Fields } from '../../kit/fields.ts';
import { api } from '../../kit/routes.ts';
import { getPost } from '../../world/posts.ts';

/** The seeded texts that are not in English, by how they begin. */
const IN_ENGLISH = [
  [
    'Impasto di 48 ore',
    'it',
    'A 48-hour dough, ninety seconds in the oven. The way grandpa made it. #pizza #food',
  ],
  [
    'Une semaine en Provence',
    'fr',
    'One week in Provence, and already ideas for lavender shortbread. #travel',
  ],
  ['La mejor hora', 'es', 'The best hour of the day. #sunset'],
  [
    'Domenica si cucina',
    'it',
    'On Sunday we cook together! The recipe is at https://slowkitchen.example/pizza and the oven is from https://www.forno.example/wood. Amara brings the flour. Everybody else, bring an appetite. #pizza',
  ],
] as const;

/** Any other text counts as English, and comes back marked with the language that was asked for. */
export function translationOf(text: string, query: Fields) {
  const lang = query.text('lang');
  const [, sourceLang = 'en', english = text] = IN_ENGLISH.find(([start]) => text.startsWith(start)) ?? [];
  const same = sourceLang === lang;
  const translated = lang === 'en' ? english : `[${lang}] ${english}`;
  return { data: { text: same ? text : translated, sourceLang, same } };
}

api.get('post/:id/translation', ({ params, query }) => translationOf(getPost(params.id).content, query));
