/*
 * Imitates a service that builds a whole store from photos, a link, a PDF or an interview. A new
 * draft is paid for, then timers take it through its stages until finish attaches a generated
 * store, which the member can edit and mark as published. Drafts, the free first use and the daily
 * count are kept per member. Moving on, finishing and failing all require the status 'running', so
 * whichever outcome comes first stands and late timers do nothing. What was paid stays on the
 * draft, so that a failure can return the same amount.
 */
import type { AiShopMode, AiStoreDraft, AiStoreResult } from '@/ai/shop/client/AiStoreDraft';

import type { Fields } from '../../kit/fields.ts';
import { storeFile } from '../../kit/files.ts';
import { found, refuse } from '../../kit/refuse.ts';
import { api } from '../../kit/routes.ts';
import { cycle } from '../../kit/seeding.ts';
import { createIds, createMemberState, later } from '../../kit/state.ts';
import { ago, now } from '../../kit/time.ts';
import { showWaiting } from '../../kit/waiting.ts';
import { byImageModel, cataloguePhotos, generatedStore, nameIdea } from '../../world/ai/generatedStore.ts';
import { balanceOf, credit, debit, freeVcvq, RATES, roundAmount, tokenNamed } from '../../world/ledger.ts';
import { ownStoresOf } from '../../world/market/storeTeams.ts';
import { photo, storeArt } from '../../world/media.ts';
import { purchaseKinds } from '../../world/purchases.ts';

const PRICE_EUR = 4.99;
const PDF_PRICE_EUR = 7.99;
const DAILY_DRAFTS = 10;
const MAX_PDF_MB = 25;
const STAGE_MS = 1500;
/** A text with this word is refused. */
const REFUSED_WORD = /forbidden/i;
const STAGES = ['reading', 'extract', 'photos', 'store', 'images'];
const STEPS_IN_STAGE = 2;

type Token = 'rAVUD' | 'vCVQ';

interface StoredDraft extends Omit<Partial<AiStoreDraft>, 'storeId' | 'result' | 'id'> {
  id: number;
  mode: AiShopMode;
  status: AiStoreDraft['status'];
  /**
   * Empty while unpaid, otherwise 'free', the token used, 'transfer' or 'refunded'. The charge
   * route treats empty and 'refunded' as still to be paid.
   */
  charged: string;
  storeId?: number;
  result?: AiStoreResult;
  /** What a failure gives back. */
  paid?: { token: Token; amount: number };
  /**
   * The member's own pictures, which finish uses for interview and photo drafts.
   */
  photoUrls: string[];
}

const nextDraftId = createIds(7101);
const nextImageId = createIds(1);

/**
 * Only the mode 'pdf' has a price of its own. Both tokens start from euros times RATES.EUR; vCVQ
 * is then divided by its own rate and rounded to a whole number.
 */
const priceIn = (token: Token, mode: AiShopMode) => {
  const euros = mode === 'pdf' ? PDF_PRICE_EUR : PRICE_EUR;
  return token === 'rAVUD' ? roundAmount(euros * RATES.EUR) : Math.round((euros * RATES.EUR) / RATES.VCVQ);
};

const quotes = (mode: AiShopMode) => ({ rAVUD: priceIn('rAVUD', mode), vCVQ: priceIn('vCVQ', mode) });

/**
 * Every member starts with a draft in each of the states ready, running, failed and blocked. New
 * drafts have ids from 7101, clear of these.
 */
const builder = createMemberState((memberId) => {
  const own = ownStoresOf(memberId)[0];
  const ready = generatedStore(cataloguePhotos());
  const drafts: StoredDraft[] = [
    {
      id: 7001,
      mode: 'photos',
      status: 'ready',
      createdAt: ago({ hours: 3 }),
      charged: '',
      result: ready,
      photoUrls: [],
    },
    { id: 7002, mode: 'pdf', status: 'running', createdAt: now(), charged: 'rAVUD', photoUrls: [] },
    {
      id: 7003,
      mode: 'link',
      status: 'failed',
      createdAt: ago({ days: 2 }),
      error: 'URL_UNREADABLE',
      charged: 'refunded',
      photoUrls: [],
    },
    {
      id: 7004,
      mode: 'interview',
      status: 'blocked',
      createdAt: ago({ days: 4 }),
      charged: 'refunded',
      photoUrls: [],
    },
  ];
  // A published draft needs a store to point to, so only members who own one get it.
  if (own) {
    const products = ready.products.map((product) => ({ ...product, publishedProductId: -1 }));
    drafts.push({
      id: 7005,
      mode: 'photos',
      status: 'published',
      createdAt: ago({ days: 30 }),
      charged: 'rAVUD',
      storeId: own.id,
      storeName: own.name,
      productsPublished: products.length,
      result: { ...ready, name: own.name, products },
      photoUrls: [],
    });
  }
  return { drafts, isFreeUsed: false, startedToday: 0 };
});

const draftOf = (memberId: number, id: string) =>
  found(builder(memberId).drafts.find((draft) => String(draft.id) === id));

/**
 * The mode can be overridden to charge another price than the draft's own; it affects the amount
 * alone.
 */
function pay(memberId: number, draft: StoredDraft, token: Token | undefined, mode = draft.mode) {
  const mine = builder(memberId);
  // The first use is free in any mode and needs no token. It sets no paid amount, so a failure has
  // nothing to credit.
  if (!mine.isFreeUsed) {
    mine.isFreeUsed = true;
    draft.charged = 'free';
    return;
  }
  if (!token) refuse(400, 'AIS_PAYMENT_FAILED');
  const amount = priceIn(token, mode);
  // For vCVQ only the part that freeVcvq reports can be spent, not the full balance.
  const available = token === 'vCVQ' ? freeVcvq(memberId) : balanceOf(memberId, token);
  if (available < amount) refuse(402, 'AIS_BALANCE_LOW');
  debit(memberId, { kind: 'spend', label: 'AI store', token: tokenNamed(token), amount });
  // Recorded after the debit succeeds, with the exact amount, because fail credits it from here.
  Object.assign(draft, { charged: token, paid: { token, amount } });
}

/**
 * The status check also prevents a second refund, since the first failure moves the draft out of
 * 'running'.
 */
function fail(memberId: number, draft: StoredDraft, outcome: Partial<StoredDraft>) {
  if (draft.status !== 'running') return;
  Object.assign(draft, outcome, { progress: undefined });
  // A draft that was never charged keeps its empty value and isn't marked as refunded.
  if (!draft.charged) return;
  if (draft.paid) credit(memberId, { kind: 'refund', label: 'AI store', ...draft.paid });
  draft.charged = 'refunded';
}

function finish(draft: StoredDraft) {
  if (draft.status !== 'running') return;
  // These two modes bring no pictures from the member, so catalogue photos stand in.
  const findsPhotos = draft.mode === 'link' || draft.mode === 'pdf';
  Object.assign(draft, {
    status: 'ready',
    progress: undefined,
    result: generatedStore(findsPhotos ? cataloguePhotos() : draft.photoUrls),
  });
}

/** Moves a draft through its stages, half a stage at a time. */
function moveOn(draft: StoredDraft, step: number) {
  if (draft.status !== 'running') return;
  // A PDF passes all five stages, other modes only 'store' and 'images'. At 750 ms a step that
  // makes 7.5 seconds for a PDF and 3 for the rest.
  const stages = draft.mode === 'pdf' ? STAGES : STAGES.slice(-2);
  // Two steps share a stage: step 3 of a photo draft gives index 1, 'images', with 1 of 2 done.
  // Step 4 gives index 2, past the end, and finishes the draft.
  const stage = stages[Math.floor(step / STEPS_IN_STAGE)];
  if (!stage) {
    finish(draft);
    return;
  }
  draft.progress = { stage, done: step % STEPS_IN_STAGE, total: STEPS_IN_STAGE };
  // Each step schedules the next, so the chain ends by itself once the draft is no longer running.
  later(STAGE_MS / STEPS_IN_STAGE, () => moveOn(draft, step + 1));
}

api.get('ai-store/status', ({ me }) => ({
  data: {
    enabled: true,
    configured: { llm: true },
    unlimited: false,
    freeAvailable: !builder(me.id).isFreeUsed,
    priceEur: PRICE_EUR,
    pdfPriceEur: PDF_PRICE_EUR,
    quotes: { ...quotes('interview'), pdf: quotes('pdf') },
    budgetReached: false,
    limits: { dailyDrafts: DAILY_DRAFTS, draftsToday: builder(me.id).startedToday },
    pdf: { maxMb: MAX_PDF_MB, maxPages: 40, photos: true },
  },
}));

api.get('ai-store/drafts', ({ me }) => ({ data: { items: builder(me.id).drafts } }));

api.get('ai-store/drafts/:id', ({ me, params }) => {
  const draft = draftOf(me.id, params.id);
  // The seeded one waits until somebody looks at it.
  if (draft.status === 'running' && !draft.progress) moveOn(draft, 0);
  return { data: draft };
});

api.put('ai-store/drafts/:id', ({ me, params, body }) => {
  const draft = draftOf(me.id, params.id);
  // The sent result replaces the old one as a whole; nothing is merged, so the client must send
  // all of it.
  draft.result = body.record('result').raw as unknown as AiStoreResult;
  return { data: draft };
});

api.post('ai-store/drafts/:id/published', ({ me, params, body }) => {
  const draft = draftOf(me.id, params.id);
  // Only a store among the member's own can be linked to the draft.
  const store = found(ownStoresOf(me.id).find(({ id }) => id === body.number('storeId')));
  Object.assign(draft, {
    status: 'published',
    storeId: store.id,
    storeName: store.name,
    productsPublished: body.number('productsPublished'),
  });
  return { data: { ok: true } };
});

/**
 * Searches the whole body as JSON, so the word counts in whichever field it appears.
 */
const isRefused = (body: Fields) => REFUSED_WORD.test(JSON.stringify(body.raw));

api.post('ai-store/draft', ({ me, body }) => {
  const mine = builder(me.id);
  if (mine.startedToday >= DAILY_DRAFTS) refuse(429, 'AIS_LIMIT');
  const draft: StoredDraft = {
    id: nextDraftId(),
    mode: body.oneOf('mode', ['interview', 'photos', 'link', 'pdf']),
    status: 'running',
    createdAt: now(),
    charged: '',
    photoUrls: body.optional.texts('photoUrls') ?? [],
  };
  // Comes before the count and the list, so a refused payment leaves no draft and uses none of the
  // ten a day.
  pay(me.id, draft, body.optional.oneOf('payWith', ['rAVUD', 'vCVQ']));
  mine.startedToday += 1;
  mine.drafts.unshift(draft);
  // A refused text is still paid for and counted at first; after 1.5 seconds fail blocks the draft
  // and returns any amount paid.
  if (isRefused(body)) later(STAGE_MS, () => fail(me.id, draft, { status: 'blocked' }));
  else moveOn(draft, 0);
  return { data: draft };
});

api.post('ai-store/charge', ({ me, body }) => {
  const draft = draftOf(me.id, body.text('draftId'));
  // A draft that is already paid skips this, so repeating the request costs nothing and returns
  // the same answer.
  if (!draft.charged || draft.charged === 'refunded') {
    // A finished store has one price, whatever it was made from.
    pay(me.id, draft, body.optional.oneOf('payWith', ['rAVUD', 'vCVQ']), 'interview');
  }
  return { data: { charged: draft.charged } };
});

purchaseKinds.set('aistore', (me, input) => {
  const draft = draftOf(me.id, input.text('draftId'));
  return {
    itemName: draft.result?.name,
    amountEur: PRICE_EUR,
    // Marks the draft as paid, so the charge route takes no further payment for it.
    deliver: () => (draft.charged = 'transfer'),
  };
});

api.post('ai-store/names', ({ body }) => ({ data: { items: body.texts('names').map(nameIdea) } }));

const LOGOS = ['leaf-and-loam', 'casa-luce', 'daily-roast', 'paper-harbour'] as const;
const ILLUSTRATIONS = ['aurora', 'coast-sunset', 'lavender-field', 'berry-tart'] as const;

api.post('ai-store/images', ({ me, body }) => {
  if (isRefused(body)) refuse(422, 'AIS_IMAGE_BLOCKED');
  const kind = body.oneOf('kind', ['logo', 'cover', 'product', 'enhance', 'cutout']);
  const { result } = draftOf(me.id, body.text('draftId'));
  const version = nextImageId();
  // These two rework a product's existing picture. The old query is cut off before the new one is
  // added, so "a.jpg?enhance=3" becomes "a.jpg?cutout=4" and the address changes with each
  // version.
  if (kind === 'enhance' || kind === 'cutout') {
    const { photoUrl } = found(result?.products[body.number('productIndex')]);
    const url = photoUrl ?? refuse(422, 'AIS_PHYSICAL_NEEDS_PHOTO');
    return { data: { url: `${url.split('?')[0]}?${kind}=${version}`, aiGenerated: false } };
  }
  const { logoUrl, bannerUrl } = storeArt(cycle(LOGOS, version));
  // All three addresses are built and the kind picks one; enhance and cutout have returned by now.
  const url = { logo: logoUrl, cover: bannerUrl, product: photo(cycle(ILLUSTRATIONS, version)).url }[kind];
  return { data: { url: byImageModel(url, version), aiGenerated: true } };
});

api.post('ai-store/pdf', async ({ body }) => {
  const file = body.file('file');
  const sizeMb = file.size / 1024 / 1024;
  // Compares the unrounded size, and does so before the content is read. Rounding to one decimal
  // is for the reply only.
  if (sizeMb > MAX_PDF_MB) refuse(413, 'AIS_PDF_TOO_BIG');
  // Judged by the first characters of the content, not by the file's name.
  if (!(await file.text()).startsWith('%PDF')) refuse(422, 'AIS_PDF_INVALID');
  const { key } = await storeFile(file);
  return { data: { pdfKey: key, name: file.name, pages: 12, sizeMb: Number(sizeMb.toFixed(1)) } };
});

// The real service fetches pictures that a phone cannot; here every picture can be read directly.
api.get('ai-store/file', () => refuse(404, 'AIS_FILE_NOT_FOUND'));

// Drafts without progress are left out: the seeded one until it is opened, and a refused one
// waiting to be blocked.
showWaiting(({ id: memberId }) =>
  builder(memberId)
    .drafts.filter(({ status, progress }) => status === 'running' && progress)
    .map((draft) => ({
      title: `AI store ${draft.id}`,
      answers: {
        'Finish the draft': () => finish(draft),
        'Fail the draft': () => fail(memberId, draft, { status: 'failed', error: 'AIS_FAILED' }),
        'Block the draft': () => fail(memberId, draft, { status: 'blocked' }),
      },
    })),
);
