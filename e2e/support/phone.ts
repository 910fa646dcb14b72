import type { BrowserContextOptions, LaunchOptions } from '@playwright/test';

import { findChromium } from '../../scripts/lib/chromium.ts';

export const PHONE = {
  viewport: { width: 390, height: 844 },
  hasTouch: true,
  isMobile: true,
  locale: 'en-US',
  timezoneId: 'Europe/Rome',
  permissions: ['camera', 'microphone', 'clipboard-read', 'clipboard-write', 'notifications'],
} satisfies BrowserContextOptions;

export function launchOptions(): LaunchOptions {
  return {
    executablePath: findChromium(),
    args: [
      '--use-fake-device-for-media-stream',
      '--use-fake-ui-for-media-stream',
      // Two phones of one test reach each other without leaving the machine.
      '--allow-loopback-in-peer-connection',
      // The address bar's menus are pages of their own, which every new phone would load.
      '--disable-features=WebRtcHideLocalIpsWithMdns,WebUIOmniboxPopup,WebUIOmniboxAimPopup',
      '--autoplay-policy=no-user-gesture-required',
      '--mute-audio',
      '--enable-unsafe-swiftshader',
      '--disable-quic',
    ],
  };
}
