import type { AxiosRequestConfig } from 'axios';

import { httpClient } from '@/core/http/httpClient';

/** Answers the whole response, because the list workers go by its exact status. */
export const apiCall = ({ reqParams }: { reqParams: AxiosRequestConfig }) =>
  httpClient.request<unknown>(reqParams);
