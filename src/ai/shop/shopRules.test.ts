/*
 * Checks the rules that decide how ready a store is, which texts it publishes and what a seller
 * reads when something fails. The store cases build a raw result with store(), which passes
 * through readAiStoreResult, so the rules get the same shape as in the app. The rest feed made-up
 * failures and draft states to the functions that word them.
 */
import { CodedError } from '@/core/http/CodedError';

import { type AiStoreProduct, type AiStoreResult, readAiStoreResult } from './client/AiStoreDraft';
import { zibboAiError } from './client/zibboAiError';
import { generationSteps } from './draft/generationSteps';
import { publishError } from './publish/publishError';
import { productText, readinessOf, storeDescription, storeTextOf, withName } from './store/storeRules';
import { zibboAiEditorStrings } from './zibboAiEditorStrings';
import { zibboAiStrings } from './zibboAiStrings';

const text = (length: number) => 'a'.repeat(length);

/**
 * The fields replace whole entries, so a case that changes one policy must give both. Without
 * products the list is empty.
 */
function store(fields: object = {}, ...products: Partial<AiStoreProduct>[]): AiStoreResult {
  // The texts sit right at the limits: 80 characters are just enough for a description, and 11
  // just pass the policy check, which wants more than 10.
  const complete = {
    name: 'Luna',
    description: text(80),
    logo: { url: 'l' },
    cover: { url: 'c' },
    categoryId: 7,
    policies: { shipping: text(11), returns: text(11) },
    products: products.map((product, index) => ({ id: index, price: 5, photoUrl: 'p', ...product })),
  };
  const result = readAiStoreResult({ ...complete, ...fields });
  if (!result) throw new Error('No result');
  return result;
}

/**
 * Keeps the order of READINESS_KEYS, so the expected lists below must follow it too.
 */
const failing = (result: AiStoreResult) =>
  readinessOf(result)
    .items.filter(({ ok }) => !ok)
    .map(({ key }) => key);

// Nine checks count the same: one miss gives 8/9, rounded to 89, two give 78, four give 56. A
// removed product leaves no live one, which fails products and prices, but photos pass on an empty
// list.
it.each<[object, Partial<AiStoreProduct>[], string[], number]>([
  [{}, [{}], [], 100],
  [{ name: ' x ', logo: null, cover: null, categoryId: 0 }, [{}], ['name', 'logo', 'category', 'cover'], 56],
  [{ names: [{ name: 'luna', available: false }] }, [{}], ['name'], 89],
  [{}, [{}, { price: 0 }], ['prices'], 89],
  [{}, [{ price: 0, removed: true }], ['products', 'prices'], 78],
  [{}, [{ photoUrl: 'https://x/aistore_ai_1.png' }], ['photos'], 89],
  [{}, [{ kind: 'digital', photoUrl: null, illustrationUrl: 'aistore_ai_1' }], [], 100],
  [{ policies: { shipping: text(11), returns: text(10) } }, [{}], ['policies'], 89],
])('of %j with %j is missing %j', (fields, products, missing, score) => {
  const result = store(fields, ...products);
  expect(failing(result)).toEqual(missing);
  expect(readinessOf(result).score).toBe(score);
});

it('describes and announces the store under the name that was chosen', () => {
  // "Lunar" must stay, as a Latin letter follows the name. The Chinese letters do not count as
  // part of the word, so the name before them changes.
  const fennikPost = 'Luna is open! See Luna. Lunar glazes, Luna开业了';
  // "$&" means the matched text in a replacement string. It survives because withName replaces
  // through a function.
  const named = withName(store({ description: 'Luna makes mugs', launch: { fennikPost } }), 'Moon & $&');
  expect([named.name, named.description, named.launch.fennikPost]).toEqual([
    'Moon & $&',
    'Moon & $& makes mugs',
    'Moon & $& is open! See Moon & $&. Lunar glazes, Moon & $&开业了',
  ]);
});

it('writes what the marketplace has no field for into the descriptions', () => {
  const policies = { shipping: text(150), returns: text(40) };
  const full = store({ tagline: 'x', description: text(900), policies });
  // The slogan, a blank line and the description take 1 + 2 + 900 = 903. Shipping would need 152
  // more and is left out, while returns still fit: 903 + 42 = 945.
  expect(storeDescription(full)).toHaveLength(945);
  // The length counts the left-out policy as well: 903 + 152 + 42 = 1097.
  expect(storeTextOf(full)).toMatchObject({ length: 1097, tooLong: ['shipping'] });
  expect(storeTextOf(store({ description: text(1001) })).tooLong).toEqual([
    'description',
    'shipping',
    'returns',
  ]);
  // An option without values adds no line.
  const variants = [
    { name: 'Size', values: ['S', 'M'] },
    { name: 'Colour', values: [] },
  ];
  expect(productText({ ...store({}, {}).products[0]!, description: ' Soft ', variants })).toBe(
    'Soft\nSize: S, M',
  );
});

it("shows a seller the marketplace's words, and none of the transport's", () => {
  const texts = { strings: zibboAiEditorStrings.in('en'), common: zibboAiStrings.in('en') };
  const word = (failure: object) =>
    publishError(new CodedError('Names need a letter', failure), texts, 'rAVUD');
  expect(word({ status: 400 })).toBe('Names need a letter');
  expect(word({ kind: 'timeout' })).toBe(texts.common.errGeneric);
});

it.each([
  ['SELLER_SUSPENDED', /^Your account is suspended/],
  ['USER_SUSPENDED', /^Your account is suspended/],
  ['SELLER_KYC_REJECTED', /not approved/],
  ['KYC_REQUIRED', /^Complete your account verification/],
  ['SELLER_NO_ACCOUNT', /^Open your account/],
  ['EMAIL_NOT_VERIFIED', /^Verify your email/],
])('says in words what %s means, wherever it comes from', (message, words) => {
  const texts = { strings: zibboAiEditorStrings.in('en'), common: zibboAiStrings.in('en') };
  // The code and body.error just say FORBIDDEN. The reason is in body.message, and both functions
  // must find it there.
  const refused = new CodedError('FORBIDDEN', { status: 403, body: { error: 'FORBIDDEN', message } });
  expect(publishError(refused, texts, 'rAVUD')).toMatch(words);
  expect(zibboAiError(refused, texts.common)).toMatch(words);
});

// A draft made from a link has two steps, the others five. The last row has no progress yet and
// stays at 5 after 30 seconds.
it.each([
  [{ mode: 'interview' }, 25, 45, ['done', 'done', 'on', 'todo', 'todo']],
  [{ mode: 'interview' }, 90, 95, ['done', 'done', 'done', 'done', 'on']],
  [
    { mode: 'pdf', progress: { stage: 'photos', done: 3, total: 6 } },
    0,
    50,
    ['done', 'done', 'on', 'todo', 'todo'],
  ],
  [{ mode: 'link', progress: { stage: 'images', done: 1, total: 4 } }, 0, 63, ['done', 'on']],
  [{ mode: 'pdf' }, 30, 5, ['on', 'todo', 'todo', 'todo', 'todo']],
] as const)('%j after %p s is at %p %%', (draft, seconds, percent, states) => {
  const shown = generationSteps(draft, seconds, zibboAiStrings.in('en'));
  expect(shown.percent).toBe(percent);
  expect(shown.steps.map(({ state }) => state)).toEqual(states);
  // A count that is not known yet must not show up in a label.
  expect(shown.steps.map(({ label }) => label).join()).not.toContain('0/0');
});
