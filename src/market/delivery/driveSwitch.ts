/*
 * Sets up the courier service's switch: a hook that reads it and a function that turns it off.
 */
import { createServiceSwitch } from '@/config/createServiceSwitch';

export const { useEnabled: useZibboDriveEnabled, switchOff: switchDriveOff } =
  createServiceSwitch('zibboDrive');
