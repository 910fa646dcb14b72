/*
 * Makes the opening balances and the history of the euro purses. seededStep decides who has an
 * active account, and seedEuros picks the purses, balances and rows for that member.
 * withFirstDeposit then adds the oldest row, so that the history sums to the balance, and toMoves
 * turns the rows into dated ledger moves. Rows are listed newest first, and both ids and times
 * depend on that order.
 */
import { sumBy } from 'es-toolkit';

import { ago } from '../../kit/time.ts';
import type { Booking, Move } from '../ledger.ts';
import { findMember, idOf } from '../members.ts';

/** The purse of a member's own euro account. */
export const EURO = 'BANK:EURO';

export const STEPS = ['none', 'pending_kyc', 'rejected', 'activation', 'active'] as const;
/** How far a member has come with the account. */
export type Step = (typeof STEPS)[number];

/** As the seller's gate has them. Every other seeded member banks here. */
const SPECIAL = new Map<string, Step>([
  ['liam', 'none'],
  ['nina', 'none'],
  ['omar', 'none'],
  ['fw_newcomer', 'none'],
  ['user482913', 'pending_kyc'],
  ['elena', 'rejected'],
]);

/**
 * The special names win over the avatar test. An unknown member matches neither and gets 'none'.
 */
export function seededStep(memberId: number): Step {
  const member = findMember(memberId);
  const isSeeded = member?.avatarFileKey.startsWith('seed/');
  return SPECIAL.get(member?.username ?? '') ?? (isSeeded ? 'active' : 'none');
}

type Bank = NonNullable<Booking['bank']>;
/**
 * Days count back from now, and the amount is positive in both directions.
 */
type Seed = [days: number, direction: Move['direction'], amount: number, bank: Partial<Bank>];

const MONTHS = [
  'gennaio',
  'febbraio',
  'marzo',
  'aprile',
  'maggio',
  'giugno',
  'luglio',
  'agosto',
  'settembre',
  'ottobre',
  'novembre',
  'dicembre',
];

/** The bank words its fees in Italian, for every customer. */
function monthlyFee(days: number): Seed {
  const date = new Date(ago({ days }));
  const reference = `Canone mensile ${MONTHS[date.getMonth()]} ${date.getFullYear()}`;
  // The 2 here and the 10 in ACTIVATION repeat MONTHLY_FEE and ACTIVATION_FEE from documents.ts by
  // hand, so a change there needs one here.
  return [days, 'out', 2, { kind: 'fee', reference }];
}

/**
 * The 97 days match the openedAt that a seeded account starts with in euroAccounts.ts.
 */
const ACTIVATION: Seed = [97, 'out', 10, { kind: 'fee', reference: 'Attivazione conto CorvantaPay' }];

const AVAS: Seed[] = [
  [0, 'in', 120, { counterpartyName: 'Giulia Ferri', reference: 'Dinner and the train' }],
  [0, 'out', 36.9, { kind: 'card', counterpartyName: 'Libreria Centrale' }],
  [
    1,
    'out',
    780,
    {
      kind: 'sepa',
      counterpartyName: 'Immobiliare Navigli',
      counterpartyIban: 'IT40S0542811101000000123456',
      reference: 'Rent',
    },
  ],
  [2, 'out', 64.2, { kind: 'sepa', counterpartyName: 'Luce Chiara', reference: 'Electricity 4471' }],
  [
    4,
    'out',
    12.5,
    {
      kind: 'sepa',
      status: 'rejected',
      counterpartyName: 'Marco Testa',
      counterpartyIban: 'FR1420041010050500013M02606',
    },
  ],
  monthlyFee(6),
  [9, 'in', 2150, { counterpartyName: 'Studio Linea', reference: 'Salary' }],
  [15, 'out', 240, { kind: 'swift', counterpartyName: 'Kenji Tanaka', reference: 'Workshop deposit' }],
  [22, 'in', 90, { kind: 'internal', counterpartyName: 'Sofia Marino', reference: 'Two bowls back' }],
  monthlyFee(36),
  [39, 'in', 2150, { counterpartyName: 'Studio Linea', reference: 'Salary' }],
  [41, 'out', 1032.55, { kind: 'sepa', counterpartyName: 'Cucine Brenta', reference: 'Kitchen' }],
  monthlyFee(67),
  ACTIVATION,
];

const OTHERS: Seed[] = [
  [3, 'in', 150, { counterpartyName: 'Studio Linea', reference: 'Invoice 18' }],
  [11, 'out', 24, { kind: 'card', counterpartyName: 'Ferramenta Rossi' }],
  ACTIVATION,
];

/** The purse of a business account. */
export const businessPurse = (id: number) => `BANK:${id}`;

/** Sofia's, with more rows than the bank answers at once. */
const SALES = Array.from({ length: 64 }, (_, index): Seed => {
  // Three rows share a day: indexes 0 to 2 fall today, and index 63 falls 21 days back.
  const days = Math.floor(index / 3);
  // Every fifth row is money going out. Index 4 pays 22.5, and index 5 brings in 29 for order
  // 4895.
  return index % 5 === 4
    ? [days, 'out', 18.5 + index, { kind: 'sepa', counterpartyName: 'Argilla & Figli' }]
    : [days, 'in', 24 + index, { counterpartyName: 'Corvanta Shop', reference: `Order ${4900 - index}` }];
});

/** An account's first deposit is what the rest leaves of its balance. */
function withFirstDeposit(seeds: Seed[], balance: number): Seed[] {
  // A rejected payment moved no money, so it counts as zero. OTHERS sums to 150 - 24 - 10 = 116,
  // which for a balance of 186.4 leaves a first deposit of 70.4. At 98 days it comes before the
  // activation fee.
  const moved = sumBy(seeds, ([, direction, amount, { status }]) =>
    status === 'rejected' ? 0 : direction === 'in' ? amount : -amount,
  );
  return [...seeds, [98, 'in', Number((balance - moved).toFixed(2)), { reference: 'First deposit' }]];
}

/**
 * Ids fall from lastId as rows get older: 5001, 5000 and so on. The extra minutes grow with the
 * index and keep rows of one day in order, seven minutes apart, or one minute apart for today's so
 * that they stay recent.
 */
const toMoves = (seeds: Seed[], token: string, lastId: number) =>
  seeds.map(([days, direction, amount, bank], index): Move => ({
    id: lastId - index,
    kind: 'bank',
    direction,
    amount,
    token,
    createdAt: ago({ days, minutes: days ? index * 7 : index }),
    bank: { kind: 'deposit', status: 'executed', ...bank },
  }));

/** What a member's euro accounts hold at the start, and how it came there. */
export function seedEuros(memberId: number): { balances: Record<string, number>; moves: Move[] } {
  if (seededStep(memberId) !== 'active') return { balances: {}, moves: [] };
  // The starting ids lie far enough apart that the longest history, 65 rows with its first
  // deposit, never reaches another purse's ids.
  const accounts: [purse: string, balance: number, seeds: Seed[], lastId: number][] = [
    memberId === idOf('ava') ? [EURO, 2840.35, AVAS, 5001] : [EURO, 186.4, OTHERS, 5001],
  ];
  if (memberId === idOf('sofia'))
    accounts.push([businessPurse(1), 6120.8, SALES, 6001], [businessPurse(2), 940, OTHERS, 7001]);
  // Object.fromEntries reads just the first two items of each tuple, the purse and its balance, so
  // those must stay in front.
  return {
    balances: Object.fromEntries(accounts),
    moves: accounts.flatMap(([purse, balance, seeds, lastId]) =>
      toMoves(withFirstDeposit(seeds, balance), purse, lastId),
    ),
  };
}
