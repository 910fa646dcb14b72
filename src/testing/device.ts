import { mapValues } from 'es-toolkit';

import { fakes } from './device/fakes';

type Device = { [Name in keyof typeof fakes]: (typeof fakes)[Name]['controls'] };

/**
 * The faked phone that every test runs on: `device.alerts.press('Delete')`, `device.toasts`,
 * `device.secureStore.failNext('read')`. It is wiped after each test, and outlives `jest.resetModules`.
 */
export const device = mapValues(fakes, ({ controls }) => controls) as Device;
