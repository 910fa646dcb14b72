/*
 * Checks the bank's answers about cards, card payments and the secret details of a card, and gives
 * them their types. A card or a payment needs an id, while most other gaps are tolerated, so
 * callers must expect optional fields to be absent. Changes to a card are answered with a bare
 * list, which `readCards` takes; `readCardsInfo` reads the object around such a list and uses the
 * same reader for it. Flags count as on only when the bank sends exactly true.
 */
import {
  readIfRecord,
  readId,
  readList,
  readNumber,
  readNumbers,
  readRecord,
  readText,
  readTexts,
  type UnknownRecord,
} from '@/lib/read';

export type CardChannel = 'online' | 'instore';

/** In euros. */
export interface CardLimits {
  perTransaction: number;
  daily: number;
  monthly: number;
}

export interface BankCard {
  id: string;
  /** "active", "frozen" or "blocked"; anything but "active" is drawn as not active. */
  status: string;
  /** "virtual" for a digital card. */
  type: string;
  last4: string;
  expMonth: number;
  /**
   * `mmYY` keeps the last two digits, so 2029 and 29 both show as "29".
   */
  expYear: number;
  customerCode?: string;
  /** A test card. */
  sandbox: boolean;
  limits: CardLimits;
  limitsMax?: CardLimits;
  spent?: { today: number; month: number };
  channels: Record<CardChannel, boolean>;
}

export interface CardsInfo {
  comingSoon: boolean;
  issuer?: { sandbox: boolean };
  items: BankCard[];
}

export interface CardAuthorization {
  id: string;
  status: string;
  kind: string;
  declineReason?: string;
  merchantName?: string;
  createdAt?: string;
  amount: number;
  currency?: string;
}

/** `mode` says how the number and the CVV can be shown: not yet, from this answer, or on a page of the bank. */
export type CardDetails =
  | { mode: 'client_token' }
  | { mode: 'iframe'; url: string; expiresAt?: string }
  | {
      mode: 'test';
      pan: string;
      expMonth: number;
      expYear: number;
      cvv: string;
      cardholderName?: string;
      notice?: string;
    };

const readLimits = (limits: unknown): CardLimits =>
  readNumbers(limits, ['perTransaction', 'daily', 'monthly']);

/** Older cards tell of terminals and contactless payments apart. */
const isOnInStore = ({ instore, pos, contactless }: UnknownRecord) =>
  instore === undefined ? pos === true || contactless === true : instore === true;

function readCard(value: unknown): BankCard | undefined {
  const card = readRecord(value);
  const id = readId(card.id);
  if (!id) return undefined;
  // `isOnInStore` looks at `pos` and `contactless` only if `instore` is absent: `{ pos: true }`
  // gives true, but `{ instore: false, pos: true }` gives false.
  const channels = readRecord(card.channels);
  return {
    id,
    ...readTexts(card, ['status', 'type', 'last4']),
    ...readNumbers(card, ['expMonth', 'expYear']),
    customerCode: readText(card.customerCode),
    sandbox: card.sandbox === true,
    limits: readLimits(card.limits),
    limitsMax: readIfRecord(card.limitsMax, readLimits),
    spent: readIfRecord(card.spent, (spent) => readNumbers(spent, ['today', 'month'])),
    channels: { online: channels.online === true, instore: isOnInStore(channels) },
  };
}

/**
 * Undefined for anything but a list, which keeps a bad answer apart from a member who has no
 * cards.
 */
export const readCards = (value: unknown) => (Array.isArray(value) ? readList(value, readCard) : undefined);

export function readCardsInfo(value: unknown): CardsInfo | undefined {
  const info = readRecord(value);
  const items = readCards(info.items);
  // An empty list is truthy, so a member without cards still gets `comingSoon` and `issuer`. Only
  // an unreadable list makes the whole answer undefined.
  return (
    items && {
      items,
      comingSoon: info.comingSoon === true,
      issuer: readIfRecord(info.issuer, ({ sandbox }) => ({ sandbox: sandbox === true })),
    }
  );
}

export function readAuthorization(value: unknown): CardAuthorization | undefined {
  const payment = readRecord(value);
  const id = readId(payment.id);
  if (!id) return undefined;
  // `status` and `declineReason` stay plain text and are not checked against known values, since
  // `paymentStatus` and `declineText` can show an unknown one as it is.
  return {
    id,
    ...readTexts(payment, ['status', 'kind']),
    declineReason: readText(payment.declineReason),
    merchantName: readText(payment.merchantName),
    createdAt: readText(payment.createdAt),
    amount: readNumber(payment.amount) ?? 0,
    currency: readText(payment.currency),
  };
}

export function readCardDetails(value: unknown): CardDetails | undefined {
  const details = readRecord(value);
  const url = readText(details.url);
  if (details.mode === 'client_token') return { mode: 'client_token' };
  // Without a url there is no page to open, so such an answer falls through to the next test and
  // ends as undefined, which `reveal` reports as an error. `expiresAt` may be missing;
  // `shownUntil` then allows the full minute.
  if (details.mode === 'iframe' && url)
    return { mode: 'iframe', url, expiresAt: readText(details.expiresAt) };
  if (details.mode !== 'test') return undefined;
  return {
    mode: 'test',
    ...readTexts(details, ['pan', 'cvv']),
    ...readNumbers(details, ['expMonth', 'expYear']),
    cardholderName: readText(details.cardholderName),
    notice: readText(details.notice),
  };
}
