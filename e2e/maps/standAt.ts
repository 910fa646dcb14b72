import type { Page } from '@playwright/test';

/** Lets the phone know where it is, also while it moves. */
export async function standAt(page: Page, latitude: number, longitude: number) {
  await page.context().grantPermissions(['geolocation']);
  await page.context().setGeolocation({ latitude, longitude, accuracy: 12 });
}
