import { CodedError } from '@/core/http/CodedError';
import { createServiceApi } from '@/services/kit/createServiceApi';
import { switchCorvXOff } from '@/services/switcher/serviceSwitches';

export class CorvXError extends CodedError {
  override name = 'CorvXError';
}

/** Passengers and drivers ask under different roots, and lose the service together. */
export const createCorvXApi = (root: string) =>
  createServiceApi({ root, Failed: CorvXError, disabledCode: 'CORVX_DISABLED', switchOff: switchCorvXOff });
