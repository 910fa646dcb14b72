import { act, render, waitFor } from '@testing-library/react-native';

import { App } from '@/app/App';
import { hasBooted } from '@/app/boot/bootState';
import { PAST_FIRST_RUN } from '@/app/sandbox/preparePhone';
import { testHandle } from '@/app/sandbox/testHandle';
import { getFeatures } from '@/config/appConfigStore';
import { DEFAULT_FEATURES } from '@/config/features';
import { setAuthToken } from '@/core/session/authToken';
import { storage } from '@/platform/storage';

import type { SandboxControls } from '../../sandbox/controls/client';
import { PATIENCE, settle } from './settle';
import { signInAs } from './signInAs';

/** Mounts the whole app on the faked Android phone and waits for its first screen. `null` starts signed out. */
export async function renderApp(sandbox: SandboxControls, member: string | null = 'ava') {
  for (const [key, value] of Object.entries(PAST_FIRST_RUN)) await storage.setItem(key, value);
  await (member === null ? setAuthToken(null) : signInAs(sandbox, member));

  hasBooted.set(false);
  await render(<App />);
  // Until the configuration of the first run has come, the marketplace has no tab to open.
  const isReady = () => hasBooted.get() && getFeatures() !== DEFAULT_FEATURES;
  await waitFor(() => expect(isReady()).toBe(true), PATIENCE);
}

export async function openAndSettle(sandbox: SandboxControls, name: string, params?: object) {
  await act(async () => testHandle.open(name, params));
  await settle(sandbox, name);
}
