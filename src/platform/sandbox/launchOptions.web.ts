import { deviceMemory } from '@/platform/browser/deviceMemory';

import type { LaunchOptions } from './launchOptions';

const query = new URLSearchParams(location.search);

export const launchOptions: LaunchOptions = {
  member: query.get('member') ?? undefined,
  theme: query.get('theme') ?? undefined,
  lang: query.get('lang') ?? undefined,
  skipsLogo: query.has('member') || query.get('logo') === 'skip',
};

if (launchOptions.member !== undefined) {
  // Done while this module loads, before any other has read what the last member left.
  localStorage.clear();
  deviceMemory<boolean>('rtl').set(launchOptions.lang === 'ar');
  // A reload is a restart of the app, and must not start over.
  history.replaceState(null, '', '?logo=skip');
}
