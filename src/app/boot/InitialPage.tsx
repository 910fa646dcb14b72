/*
 * Shows the logo while the start-up tasks run, and boots when the logo ends or the deadline
 * passes, whichever comes first.
 */
import { once } from 'es-toolkit';
import { useEffect, useState } from 'react';

import { devHooks } from '@/app/startUp/devHooks';
import { runTasks } from '@/app/startUp/runTasks';
import { track } from '@/config/analytics/track';
import { registerAppOpen } from '@/core/rating/appRating';

import { boot } from './boot';
import { initIsMuteMedia, initLanguage } from './initPreferences';
import { LogoAnimation } from './LogoAnimation';
import { prepareFirstScreen } from './prepareFirstScreen';
import { sendInstallSignal } from './sendInstallSignal';

/** The app starts by then even if the logo never reports its end. */
const BOOT_DEADLINE_MS = 3000;

export function InitialPage() {
  // The logo reports after 2200 ms and the timer may still fire at 3000 ms, so the second call
  // must do nothing. State keeps one wrapper for all renders; a new one each time could boot
  // twice.
  const [bootOnce] = useState(() => once(() => runTasks(boot)));

  useEffect(() => {
    runTasks(
      prepareFirstScreen,
      initLanguage,
      initIsMuteMedia,
      () => track('INITIAL_PAGE_INIT'),
      registerAppOpen,
      sendInstallSignal,
    );
    const timer = setTimeout(bootOnce, devHooks?.skipsLogo ? 0 : BOOT_DEADLINE_MS);
    return () => clearTimeout(timer);
  }, [bootOnce]);

  return <LogoAnimation onFinish={bootOnce} />;
}
