/*
 * Checks the ride rules as plain functions, without rendering anything: the driver's steps and
 * free cancelling, prices and surges, meter and schedule limits, and the readers that turn server
 * answers into records. Rules that depend on time are handed a `now` taken once per test, and
 * their dates are built as offsets from it, so the outcome does not hang on how long the test
 * runs.
 */
import { readMarket, readQuoteFor } from './Market';
import { readDriverRide, readRide, readRideView } from './Ride';
import {
  checkMeter,
  isQuoteExpired,
  meterCap,
  parseMeter,
  quotePrice,
  quotePriceText,
  surgeText,
  validateSchedule,
} from './ridePrices';
import { applyRideAction, isFreeCancel, isValidPin, nextRideStep, RIDE_FLOW } from './rideSteps';

const MINUTE = 60_000;

test('a driver takes four steps, with the code at the start and the meter at the end of a taxi ride', () => {
  // REQUESTED and COMPLETED are the two ends of the flow without a step for the driver.
  expect(RIDE_FLOW.map((status) => nextRideStep(status, 'TAXI')?.to)).toEqual([
    undefined,
    'DRIVER_ARRIVING',
    'DRIVER_ARRIVED',
    'IN_PROGRESS',
    'COMPLETED',
    undefined,
  ]);
  expect(nextRideStep('DRIVER_ARRIVED', 'NCC')).toMatchObject({ needsPin: true, target: 'pickup' });
  expect((['TAXI', 'NCC'] as const).map((type) => nextRideStep('IN_PROGRESS', type)?.needsMeter)).toEqual([
    true,
    false,
  ]);
  // An action counts only as the very next step. From DRIVER_ARRIVED that is "start", so
  // "complete" leads nowhere.
  expect(applyRideAction('DRIVER_ARRIVED', 'complete', 'NCC')).toBeUndefined();
  expect([' 4821 ', '123', '1234567'].map(isValidPin)).toEqual([true, false, false]);
});

test('cancelling is free without a driver and for two minutes after', () => {
  const now = Date.now();
  const ago = (minutes: number) => new Date(now - minutes * MINUTE).toISOString();
  // REQUESTED is free even with an assignment nine minutes old: the status is looked at before the
  // time.
  expect([
    isFreeCancel('REQUESTED', ago(9), now),
    isFreeCancel('DRIVER_ASSIGNED', ago(1), now),
    isFreeCancel('DRIVER_ASSIGNED', ago(3), now),
  ]).toEqual([true, true, false]);
});

test.each([
  [{ type: 'TAXI', estimateMinEur: 12.346, estimateMaxEur: 9 }, { min: 9, max: 12.35 }, '9–12.35'],
  [{ type: 'TAXI', priceEur: 20 }, { fixed: 20 }, '20'],
  [{ type: 'TAXI', estimateMaxEur: 9 }, { min: 9, max: 9 }, '9'],
  [{ type: 'NCC', priceEur: 30, estimateMinEur: 1 }, { fixed: 30 }, '30'],
  [{ type: 'TAXI' }, {}, '—'],
] as const)('%j costs %j', (ride, price, text) => {
  // Ends that arrive swapped are put in order, a lone end serves as both, and a type other than
  // TAXI ignores its estimate. `String` as the format keeps currency signs out of the expected
  // texts.
  expect(quotePrice(ride)).toEqual(price);
  expect(quotePriceText(ride, String)).toBe(text);
});

test('surges, meters and times', () => {
  // Rounding comes before the comparison with 1: 1.004 becomes 1 and shows nothing, 1.006 becomes
  // 1.01. An unreadable value counts as 1.
  expect([1.004, 1.006, 1.5, 2, 'x'].map((value) => surgeText(value))).toEqual([
    undefined,
    '1.01',
    '1.5',
    '2.0',
    undefined,
  ]);
  // "1.234" and "1,000" could each mean a thousand or a fraction, so neither is taken.
  expect(['12,50', '0', '1.234', '1,000'].map(parseMeter)).toEqual([12.5, undefined, undefined, undefined]);
  expect(meterCap(10)).toBe(12);
  // The cap itself is still allowed: 10 × 1.2 = 12 passes and 12.01 does not. Without an estimate
  // there is no cap, so 99 passes.
  expect([
    checkMeter('12', 10),
    checkMeter('12.01', 10),
    checkMeter('99', undefined),
    checkMeter('', 10),
  ]).toEqual(['ok', 'overCap', 'ok', 'invalid']);
  const now = Date.now();
  const at = (minutes: number) => new Date(now + minutes * MINUTE).toISOString();
  expect([29, 31, 8 * 24 * 60].map((minutes) => validateSchedule(at(minutes), now))).toEqual([
    'tooSoon',
    'ok',
    'tooLate',
  ]);
  expect(
    [{ expiresAt: at(-1) }, { expiresAt: at(1) }, {}].map((quote) => isQuoteExpired(quote, now)),
  ).toEqual([true, false, false]);
});

test('answers of several shapes give one record, and one without an id gives none', () => {
  const flat = readRide({ id: 7, pickupLat: '45.4', pickupLng: 9, pickupAddress: 'Via Brera', type: 'LIMO' });
  expect(flat).toMatchObject({ id: '7', type: 'NCC', pickup: { lat: 45.4, lng: 9, address: 'Via Brera' } });
  expect(readRide({ id: 7, pickup: { lat: 45.4, lng: 9, line: 'Via Brera' } })?.pickup).toEqual(flat?.pickup);
  expect([
    readRideView({ ride: {} }),
    readQuoteFor('TAXI')({ priceEur: 4 }),
    readDriverRide({ ride: { id: 1 } }),
  ]).toEqual([undefined, undefined, undefined]);
  // The outer `rideId` wins over the id of the nested ride.
  expect(readDriverRide({ rideId: 9, etaMin: 4, ride: { id: 1, status: 'REQUESTED' } })).toMatchObject({
    id: '9',
    status: 'REQUESTED',
    pickupEtaMin: 4,
  });
  const market = readMarket({
    types: [{ type: 'taxi' }, { type: 'TAXI', label: 'Second' }, { type: 'BUS' }, { type: 'NCC' }],
  });
  expect(market?.types.map(({ type, fixedPrice, canSchedule }) => [type, fixedPrice, canSchedule])).toEqual([
    ['TAXI', false, false],
    ['NCC', true, true],
  ]);
});
