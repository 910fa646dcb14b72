/*
 * Keeps the services that members offer on their profiles and lets others search them. The list
 * starts from ROWS laid over BLANK, and new or changed offers come in through readOffer. On the
 * way out isOpenTo decides who sees an offer, recordOf shapes it, and profileRecord exchanges the
 * store id for a short store record. Changes and deletions go through getOwn, which finds the
 * caller's own offers alone.
 */
import type { ServiceBody } from '@/family/services/profileServicesApi';

import type { Fields } from '../../kit/fields.ts';
import { matches } from '../../kit/paging.ts';
import { found, refuse } from '../../kit/refuse.ts';
import { api } from '../../kit/routes.ts';
import { createIds, createState } from '../../kit/state.ts';
import { isOpen, stores } from '../../world/market/stores.ts';
import { ownStoresOf } from '../../world/market/storeTeams.ts';
import { storeArt } from '../../world/media.ts';
import { getMember, idOf, type Member } from '../../world/members.ts';
import type { Username } from '../../world/people.ts';
import { eitherBlocks, follows } from '../../world/relations.ts';

interface Offer extends ServiceBody {
  id: number;
  memberId: number;
}

/**
 * The last part holds whatever differs from BLANK.
 */
type Row = [Username, category: string, description: string, Partial<ServiceBody>];

/**
 * Offers in these categories are accepted like others; recordOf merely flags them.
 */
const REGULATED = new Set(['electrician', 'legal', 'accounting_tax', 'personal_care']);
/**
 * Matches whole words in any case, so "Weapons" is caught and "weaponry" is not. Without the g
 * flag, test keeps no position between calls and the shared pattern can be reused.
 */
const FORBIDDEN = /\b(weapons?|escorts?|gambling|firearms?)\b/i;

const BLANK: Omit<ServiceBody, 'category'> = {
  customLabel: null,
  description: null,
  areaType: 'city',
  city: null,
  radiusKm: null,
  contactChat: true,
  phone: null,
  email: null,
  priceFrom: null,
  priceUnit: null,
  storeId: null,
  visibility: 'public',
};

const around = (city: string, radiusKm: number) => ({ areaType: 'radius', city, radiusKm }) as const;
const from = (priceFrom: number, priceUnit: ServiceBody['priceUnit']) => ({ priceFrom, priceUnit });
const ONLINE = { areaType: 'online' } as const;

const ROWS: Row[] = [
  [
    'sofia',
    'education',
    'Pottery lessons for beginners, at my wheel.',
    { city: 'Florence', ...from(35, 'hour'), storeId: '1' },
  ],
  [
    'sofia',
    'other',
    'Bring me the shards.',
    { customLabel: 'Ceramic repair', ...ONLINE, ...from(20, 'job') },
  ],
  [
    'maya',
    'graphic_design',
    'Maps and travel illustrations.',
    { ...ONLINE, ...from(180, 'job'), email: 'studio@maya.example' },
  ],
  ['maya', 'photo_video', 'Portraits on the road.', { city: 'London', ...from(90, 'hour'), storeId: '9' }],
  [
    'kenji',
    'it_repair',
    'Amplifiers, headphones and old cameras.',
    { ...around('Berlin', 20), ...from(25, 'job'), storeId: '2' },
  ],
  [
    'amara',
    'catering',
    'Wedding cakes and pastry tables.',
    { ...around('Lyon', 60), phone: '+33 6 12 34 56 78' },
  ],
  ['diego', 'events', 'A day on the water for up to eight.', { city: 'Valencia', ...from(320, 'day') }],
  ['priya', 'web_development', 'Small shops, fast pages.', { ...ONLINE, ...from(55, 'hour') }],
  ['priya', 'gardening', 'I save houseplants.', { ...around('Lyon', 10) }],
  ['omar', 'education', 'The night sky, explained.', { ...ONLINE, ...from(15, 'hour') }],
  ['chloe', 'consulting', 'A reading list made for you.', { ...ONLINE, ...from(0, null) }],
  [
    'marco',
    'catering',
    'My oven comes to your garden.',
    { ...around('Naples', 40), ...from(250, 'day'), storeId: '8' },
  ],
  [
    'hana',
    'education',
    'Piano and songwriting.',
    { ...ONLINE, ...from(40, 'hour'), visibility: 'followers' },
  ],
  ['jonas', 'auto_moto', 'Bikes serviced while you wait.', { city: 'Munich', ...from(30, 'job') }],
  ['noah', 'electrician', 'Sockets, lamps and fuse boxes.', { ...around('Milan', 25), ...from(45, 'hour') }],
];

/**
 * The 15 rows above take the ids 1 to 15, so the numbering of new offers starts at 16.
 */
const nextId = createIds(ROWS.length + 1);

/**
 * The order of the spreads matters, because later values win: BLANK says 'city', and a row with
 * ONLINE turns that into 'online'.
 */
const offers = createState((): Offer[] =>
  ROWS.map(([username, category, description, details], index) => ({
    id: index + 1,
    memberId: idOf(username),
    ...BLANK,
    category,
    description,
    ...details,
  })),
);

/**
 * Closed stores are left out, so they are neither listed for the member nor accepted by readOffer.
 */
const storesOf = ({ id }: Member) => stores().filter((store) => store.userId === id && isOpen(store));

const companyOf = ({ id }: Member) =>
  id === idOf('sofia') ? { id: 1, name: storeArt('terra-ceramics').name } : null;

/**
 * Takes the owner's id out of the record; the search route adds the owner back as a user.
 */
const recordOf = ({ memberId: _, ...offer }: Offer) => ({
  ...offer,
  priceCurrency: 'EUR',
  regulated: REGULATED.has(offer.category),
});

function profileRecord({ storeId, ...offer }: ReturnType<typeof recordOf>) {
  // The offer keeps the store id as text while stores have numbers, hence the conversion. An id
  // that fits no store gives null.
  const store = stores().find(({ id }) => id === Number(storeId));
  return { ...offer, store: store ? { id: store.id, name: store.name, image: store.avatar } : null };
}

/**
 * Members see their own offers whatever the visibility. For others a block in either direction
 * hides even a public offer, and one for followers requires the viewer to follow its owner.
 */
const isOpenTo = (viewer: Member) => (offer: Offer) =>
  offer.memberId === viewer.id ||
  (!eitherBlocks(viewer.id, offer.memberId) &&
    (offer.visibility === 'public' || follows.has(viewer.id, offer.memberId)));

const servicesOf = (owner: Member, viewer: Member) => ({
  services: offers()
    .filter(({ memberId }) => memberId === owner.id)
    .filter(isOpenTo(viewer))
    .map((offer) => profileRecord(recordOf(offer))),
  company: companyOf(owner),
});

api.get('profile-services/me', ({ me }) => {
  const own = storesOf(me);
  return {
    data: {
      ...servicesOf(me, me),
      stores: own.map(({ id, name }) => ({ id, name })),
      // One that waits for its review is a store too.
      canOpenStore: ownStoresOf(me.id).length === 0 && !me.isMinor,
    },
  };
});

api.get('profile-services/user/:id', ({ me, params }) => ({ data: servicesOf(getMember(params.id), me) }));

api.get('profile-services/search', ({ me, query: { optional: query } }) => {
  const category = query.text('category');
  const city = query.text('city');
  const isOnline = query.flag('online');
  // The filters add up, and a missing category or city does not narrow the result. With the online
  // flag set the city is ignored, so online=true with city=Lyon finds online offers from anywhere.
  return {
    data: offers()
      .filter(isOpenTo(me))
      .filter((offer) => !category || offer.category === category)
      .filter((offer) => (isOnline ? offer.areaType === 'online' : !city || matches(city, offer.city)))
      .filter((offer) => matches(query.text('q'), offer.description, offer.customLabel))
      .map((offer) => {
        const { id, fullName, username, avatarThumbnailUrl } = getMember(offer.memberId);
        return { ...recordOf(offer), user: { id, name: fullName, username, avatarUrl: avatarThumbnailUrl } };
      }),
  };
});

/**
 * Builds a complete offer, with null for optional fields that were left out. The put route assigns
 * all of it over the old offer, so a body without a phone erases the stored number.
 */
function readOffer({ optional: body, ...required }: Fields, me: Member): ServiceBody {
  const offer: ServiceBody = {
    category: required.text('category'),
    customLabel: body.text('customLabel') ?? null,
    description: body.text('description') ?? null,
    areaType: required.oneOf('areaType', ['city', 'radius', 'online']),
    city: body.text('city') ?? null,
    radiusKm: body.number('radiusKm') ?? null,
    contactChat: required.flag('contactChat'),
    phone: body.text('phone') ?? null,
    email: body.text('email') ?? null,
    priceFrom: body.number('priceFrom') ?? null,
    priceUnit: body.oneOf('priceUnit', ['hour', 'job', 'day']) ?? null,
    storeId: body.text('storeId') ?? null,
    visibility: required.oneOf('visibility', ['public', 'followers']),
  };
  // A missing text turns into the word "null" here, which the pattern does not match.
  if (FORBIDDEN.test(`${offer.customLabel} ${offer.description}`)) refuse(400, 'SERVICE_FORBIDDEN');
  // A store is optional, but a named one must be an open store of the caller.
  if (offer.storeId && !storesOf(me).some(({ id }) => id === Number(offer.storeId))) refuse(403, 'FORBIDDEN');
  return offer;
}

/**
 * Somebody else's offer is treated just like an id that does not exist.
 */
const getOwn = (id: string, me: Member) =>
  found(offers().find((offer) => offer.id === Number(id) && offer.memberId === me.id));

api.post('profile-services', ({ me, body }) => {
  // The id is drawn before readOffer checks the body, so a refused offer leaves a gap in the
  // numbers.
  offers().push({ id: nextId(), memberId: me.id, ...readOffer(body, me) });
  return { data: { ok: true } };
});

api.put('profile-services/:id', ({ me, params, body }) => {
  // Both calls finish before anything is assigned, so a refusal leaves the old offer whole.
  Object.assign(getOwn(params.id, me), readOffer(body, me));
  return { data: { ok: true } };
});

api.delete('profile-services/:id', ({ me, params }) => {
  // getOwn refuses before splice runs, so indexOf cannot give -1, which would remove the last
  // offer in the list.
  offers().splice(offers().indexOf(getOwn(params.id, me)), 1);
  return { data: { ok: true } };
});
