import { once } from 'es-toolkit';
import { type ComponentType, useEffect, useState } from 'react';

import { startTranslation } from '@/i18n/startTranslation';
import { bootTheme } from '@/ui/theme/bootTheme';

import { devHooks } from './startUp/devHooks';

let LoadedApp: ComponentType | undefined;

void startTranslation();

// Style sheets read the palette when their module loads, so the app's modules wait for it.
const loadApp = once(async () => {
  await devHooks?.beforeTheme();
  await bootTheme().catch(console.warn);
  const { App } = await import('./App');
  await devHooks?.afterApp();
  LoadedApp = App;
});

/**
 * The registered root. A push starts the script without it, perhaps hours before the member opens the app, so the
 * theme and the size of the window wait for the first mount. Until then nothing is drawn: a first view counts as a good
 * start, after which a faulty update is no longer taken back.
 */
export function ThemeBoot() {
  const [App, setApp] = useState(() => LoadedApp);
  useEffect(() => {
    loadApp().then(
      () => setApp(() => LoadedApp),
      // Thrown while drawing, it ends the app like any other error, which also takes back a faulty update.
      (error) =>
        setApp(() => {
          throw error;
        }),
    );
  }, []);

  return App && <App />;
}
