import type { AxiosAdapter } from 'axios';

import { stayAwakeFor } from '@/platform/stayAwake';

import { send } from './findWhenDone';

/** Sends as ever, with the display on meanwhile. */
export const sendAwake: AxiosAdapter = (request) => stayAwakeFor(send(request));
