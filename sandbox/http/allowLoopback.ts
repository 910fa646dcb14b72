import type { RequestListener } from 'node:http';

import { isLoopback } from '../kit/address.ts';

/** Opens the server to pages on this machine, and to no other site that the developer happens to visit. */
export function allowLoopback(listener: RequestListener): RequestListener {
  return (request, response) => {
    const {
      origin,
      'access-control-request-headers': askedHeaders = '',
      'sec-fetch-dest': purpose,
    } = request.headers;
    // The page of a map has no origin of its own. Like any page it may show pictures, but not read them.
    const isPicture = origin === 'null' && purpose === 'image';
    if (origin && !isPicture && !isLoopback(origin))
      return void response.writeHead(403).end('Only pages on this machine may call the sandbox.');

    // Node's own header would not know of `passTime`.
    response.setHeader('Date', new Date().toUTCString());
    response.setHeader('Access-Control-Allow-Origin', '*');
    response.setHeader('Access-Control-Expose-Headers', '*');
    if (request.method !== 'OPTIONS') return listener(request, response);
    response
      .writeHead(204, { 'Access-Control-Allow-Methods': '*', 'Access-Control-Allow-Headers': askedHeaders })
      .end();
  };
}
