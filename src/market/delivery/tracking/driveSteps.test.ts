/*
 * Checks which steps `stepsOf` counts as done and which one is current, reading each delivery
 * through `readDriveTracking` first. In the expected text a star marks the current step.
 */
import { readDriveTracking } from '@/market/delivery/DriveDelivery';

import { stepsOf } from './driveSteps';

const READY = { step: 'READY', done: false };

// In the second row the timeline's `done: false` beats `readyAt`, so the delivery stands at PAID.
// In the last, a final status leaves no current step.
it.each([
  [{ status: 'SEARCHING', readyAt: 'now' }, 'PAID READY*'],
  [{ status: 'SEARCHING', readyAt: 'now', timeline: [READY] }, 'PAID*'],
  [{ status: 'SEARCHING', readyAt: 'now', timeline: [{ step: 'PAID', done: true }] }, 'PAID READY*'],
  [{ status: 'FALLBACK', readyAt: 'now' }, 'PAID READY'],
])('tells of %j that it has come to %s', (delivery, reached) => {
  const steps = stepsOf(readDriveTracking({ delivery })!.delivery).filter(({ done }) => done);
  expect(steps.map(({ step, current }) => (current ? `${step}*` : step)).join(' ')).toBe(reached);
});
