import { onAppConfigChange, useFeature } from '@/config/appConfigStore';
import { createStore } from '@/lib/createStore';
import { useStore } from '@/lib/useStore';

const isSwitchedOff = createStore(false);

onAppConfigChange(() => isSwitchedOff.set(false));

/** The server has ended the courier service, until the configuration is loaded again. */
export const switchDriveOff = () => isSwitchedOff.set(true);

export function useZibboDriveEnabled(): boolean {
  const isOff = useStore(isSwitchedOff);
  return useFeature('zibboDrive') && !isOff;
}
