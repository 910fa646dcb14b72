import type { Request } from '@playwright/test';

import type { Phone } from '../lab.ts';
import type { Row } from '../Row.ts';
import { onEveryTrip, openSample, type Trip } from '../trips.ts';

const REST_MS = 60_000;
/** What the last screens still load when the minute would begin. */
const SETTLE_MS = 5000;

/** What the app asks for on whatever screen it stands. */
const APP_WIDE = [/ \/api\/analytics\/events$/, / \/rewards\/me\/onboarding$/];

/** Still ringing it would not be rest: the message that it leaves in the end is read by the inbox. */
const CALL = 'ChatCall';

/** Opens every screen over the last one, so that all of them lie below the settings. */
async function rest(phone: Phone, { member, routes }: Trip): Promise<string[]> {
  const { app, page } = phone;
  await app.start({ member });
  for (const route of [...routes, 'Settings' as const]) if (route !== CALL) await openSample(phone, route);
  await page.waitForTimeout(SETTLE_MS);

  const asked: string[] = [];
  page.on('request', (request: Request) => {
    const { pathname, search } = new URL(request.url());
    asked.push(`${request.method()} ${pathname}${search}`);
  });
  await page.waitForTimeout(REST_MS);
  // Whoever was sent elsewhere, such as to sign in, was not at rest on the settings.
  await app.expectRoute('Settings');
  return asked;
}

export async function measureRest(): Promise<Row[]> {
  const asked = (await onEveryTrip(rest)).flat();
  const needless = asked.filter((request) => !APP_WIDE.some((known) => known.test(request)));
  return [
    {
      measure: `Requests in a minute at rest on the settings, above every feature's main screens`,
      result: [`${asked.length}, of them needless ${needless.length}`, ...new Set(needless)].join(' '),
      target: 'none but the app-wide ones',
      reached: needless.length === 0,
    },
  ];
}
