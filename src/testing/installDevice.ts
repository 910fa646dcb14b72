/*
 * Mocks each fake's packages for whatever is required afterwards; `jest.doMock` leaves earlier
 * imports alone.
 */
import { FakeFormData } from './device/fakeFiles';
import { fakes } from './device/fakes';

for (const { modules, reset } of Object.values(fakes)) {
  for (const [name, fake] of Object.entries(modules)) jest.doMock(name, () => fake);
  afterEach(reset);
}

Object.assign(globalThis, { FormData: FakeFormData });
