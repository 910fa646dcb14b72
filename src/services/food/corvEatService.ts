import { CodedError } from '@/core/http/CodedError';
import { createServiceApi } from '@/services/kit/createServiceApi';
import { switchCorvEatOff } from '@/services/switcher/serviceSwitches';

export const CORVEAT_DISABLED = 'CORVEAT_DISABLED';

export class CorvEatError extends CodedError {
  override name = 'CorvEatError';
}

/** Food orders and their deliveries stand under different roots, and end together. */
export const createCorvEatApi = (root: string) =>
  createServiceApi({
    root,
    Failed: CorvEatError,
    disabledCode: CORVEAT_DISABLED,
    switchOff: switchCorvEatOff,
  });
