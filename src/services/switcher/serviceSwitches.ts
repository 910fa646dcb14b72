/*
 * Creates one switch per optional service, giving a hook that reads it and a function that turns
 * it off.
 */
import { createServiceSwitch } from '@/config/createServiceSwitch';

export const { useEnabled: useCorvEatEnabled, switchOff: switchCorvEatOff } = createServiceSwitch('corvEat');
export const { useEnabled: useCorvXEnabled, switchOff: switchCorvXOff } = createServiceSwitch('corvX');
export const { useEnabled: useStaysEnabled, switchOff: switchStaysOff } = createServiceSwitch('stays');
