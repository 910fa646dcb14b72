import { deviceMemory } from '@/platform/browser/deviceMemory';
import { phoneName, phoneStorage } from '@/platform/browser/phone';

import type { LaunchOptions } from './launchOptions';

const query = new URLSearchParams(location.search);

// The phone's own settings outlive a change of its member. They are read by modules that load after this one.
const isRTL = deviceMemory<boolean>('rtl');
const fontScale = deviceMemory<number>('fontScale');
const chosenScale = Number(query.get('fontScale')) || fontScale.get();

export const launchOptions: LaunchOptions = {
  member: query.get('member') ?? undefined,
  phone: phoneName,
  theme: query.get('theme') ?? undefined,
  lang: query.get('lang') ?? undefined,
  skipsLogo: query.has('member') || query.get('logo') === 'skip',
};

if (launchOptions.member !== undefined) {
  const { lang } = launchOptions;
  const wasRTL = isRTL.get() ?? false;
  launchOptions.before = Object.fromEntries(phoneStorage.keys().map((key) => [key, phoneStorage.get(key)]));
  // Done while this module loads, before any other has read what the last member left.
  phoneStorage.keys().forEach(phoneStorage.remove);
  isRTL.set(lang ? lang === 'ar' : wasRTL);
  // A reload is a restart of the app, and must not start over.
  history.replaceState(null, '', '?logo=skip');
}

if (chosenScale) fontScale.set(chosenScale);
