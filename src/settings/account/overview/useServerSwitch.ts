import { useState } from 'react';

import { createAccountStore } from '@/lib/createAccountStore';
import { useLoadWhile } from '@/lib/useLoadWhile';
import { useStore } from '@/lib/useStore';
import { useIsWatched } from '@/navigation/useIsWatched';

import { createServerSwitch, type ServerSetting } from './createServerSwitch';

type ServerSwitch = ReturnType<typeof createServerSwitch>;

/** Kept while the screen is closed: a flip may still be on its way when it is opened again. */
const switches = createAccountStore(() => new Map<string, ServerSwitch>());

function switchOf(name: string, setting: ServerSetting) {
  const all = switches.get();
  const control = all.get(name) ?? createServerSwitch(setting);
  all.set(name, control);
  return control;
}

/** The `toggle` of a row whose value lives on the server. */
export function useServerSwitch(name: string, setting: ServerSetting) {
  const [control] = useState(() => switchOf(name, setting));
  const isWatched = useIsWatched();
  const isFlipping = useStore(control.flipsUnderWay, (count) => count > 0);
  // It may have been flipped on another phone, or by a tap that got no answer.
  useLoadWhile(isWatched && !isFlipping, control.open);
  return { value: useStore(control.shown), onValueChange: (wanted: boolean) => void control.flip(wanted) };
}
