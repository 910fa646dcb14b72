import axios, { type AxiosAdapter } from 'axios';

import { stayAwakeFor } from '@/platform/stayAwake';

const send = axios.getAdapter(axios.defaults.adapter);

/** Sends as ever, with the display on meanwhile. */
export const sendAwake: AxiosAdapter = (request) => stayAwakeFor(send(request));
