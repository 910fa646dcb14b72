import { useEffect } from 'react';

import { useStore } from '@/lib/useStore';
import {
  chooseService,
  chosenService,
  restoreChosenService,
  SERVICE_KEYS,
  type ServiceKey,
} from '@/navigation/chosenService';

import { useCorvEatEnabled, useCorvXEnabled, useStaysEnabled } from './serviceSwitches';

/** What the marketplace's tab shows, and what it could show. A choice that is off for now stays chosen. */
export function useZibboService() {
  const chosen = useStore(chosenService);
  useEffect(() => void restoreChosenService(), []);
  const isOn: Record<ServiceKey, boolean> = {
    zibbo: true,
    eat: useCorvEatEnabled(),
    x: useCorvXEnabled(),
    stays: useStaysEnabled(),
  };
  const offered = SERVICE_KEYS.filter((key) => isOn[key]);
  const service: ServiceKey = isOn[chosen] ? chosen : 'zibbo';
  return { service, choose: chooseService, offered };
}
