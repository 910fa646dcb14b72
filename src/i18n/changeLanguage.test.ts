import { waitFor } from '@testing-library/react-native';

import { showAlert } from '@/platform/alert';
import { device } from '@/testing/device';
import { setUpSandbox } from '@/testing/sandbox';

import { changeLanguage, syncLanguageToProfile } from './changeLanguage';
import { getContentLanguage, invalidateContentLanguage } from './contentLanguage';
import { onLanguageChangedForDirection } from './textDirection';

const sandbox = setUpSandbox();

// A supported stored language wins over the phone's. "rus" is not one of them, so zh-Hans-CN
// decides and gives "cn"; pt_BR is none either, which leaves undefined.
test.each([
  ['fr', 'it-IT', 'fr'],
  ['rus', 'zh-Hans-CN', 'cn'],
  ['', 'pt_BR', undefined],
])('stored "%s" on a phone in %s asks for content in %s', async (stored, locale, expected) => {
  device.storage.values.set('app_language', stored);
  device.phone.locale = locale;
  // Makes the language be worked out anew from the values just set.
  invalidateContentLanguage();

  expect(await getContentLanguage()).toBe(expected);
});

test('Chinese is "cn" in the headers and "zh" on the profile, which hears of it only when it differs', async () => {
  await changeLanguage('cn');
  syncLanguageToProfile('zh');
  syncLanguageToProfile(undefined);

  // Two requests are expected from three calls: the change itself and the sync with an unknown
  // profile language. The sync with "zh" sends nothing, for the profile already has it.
  const sent = { body: { lang: 'zh' }, headers: { 'x-app-lang': 'cn', 'x-content-lang': 'cn' } };
  await waitFor(async () =>
    expect(await sandbox.requests('PUT user/me/language')).toMatchObject([sent, sent]),
  );
});

test('an alert is closed in the language of the app', async () => {
  await changeLanguage('es');
  showAlert({ title: 'Hecho' });
  device.alerts.press('Aceptar');
  expect(device.alerts.open).toEqual([]);
});

test('only a change of direction offers a restart, and a failed one says what to do', async () => {
  onLanguageChangedForDirection('it');
  expect(device.alerts.open).toEqual([]);

  // Only the next reload fails, which is the one the button below sets off.
  device.app.reload.mockRejectedValueOnce(new Error('Not available'));
  onLanguageChangedForDirection('ar');
  // The button is found by its Arabic text, the language passed in, not the one the app had
  // before.
  device.alerts.press('إعادة التشغيل الآن');

  await waitFor(() => expect(device.alerts.open).toMatchObject([{ message: 'أغلق التطبيق وأعد فتحه.' }]));
});
