import { useEffect, useState } from 'react';

import { useStore } from '@/lib/useStore';

import { createServerSwitch, type ServerSetting } from './createServerSwitch';

/** The `toggle` of a row whose value lives on the server. */
export function useServerSwitch(setting: ServerSetting) {
  const [control] = useState(() => createServerSwitch(setting));
  useEffect(() => void control.open(), [control]);
  return { value: useStore(control.shown), onValueChange: (wanted: boolean) => void control.flip(wanted) };
}
