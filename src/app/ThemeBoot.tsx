import { type ComponentType, useEffect, useState } from 'react';
// oxlint-disable-next-line no-restricted-imports -- The themed primitives may load only after the theme has booted.
import { View } from 'react-native';

import { startTranslation } from '@/i18n/startTranslation';
import { bootTheme } from '@/ui/theme/bootTheme';
import { P } from '@/ui/theme/P';

import { devHooks } from './startUp/devHooks';

let LoadedApp: ComponentType | undefined;

// Style sheets read the palette when their module loads, so the app's modules wait for it.
async function loadApp() {
  await devHooks?.beforeTheme();
  void startTranslation();
  await bootTheme().catch(console.warn);
  const { App } = await import('./App');
  await devHooks?.afterApp();
  LoadedApp = App;
}

const appLoaded = loadApp();

/** The registered root: a plain surface until the theme has settled, then the app. */
export function ThemeBoot() {
  const [App, setApp] = useState(() => LoadedApp);
  useEffect(() => void appLoaded.then(() => setApp(() => LoadedApp)), []);

  return App ? <App /> : <View style={{ flex: 1, backgroundColor: P.bg }} />;
}
