/*
 * Reads a body by its content type, for the traffic log and the route handlers alike.
 */
import type { HonoRequest } from 'hono';

import { refuse } from '../kit/refuse.ts';

/** The JSON or form body. Anything else is left unread. */
export async function readBody(request: HonoRequest): Promise<unknown> {
  const type = request.header('Content-Type') ?? '';
  try {
    // Awaited here, or a failed parse would escape the `catch`.
    if (/form-data|urlencoded/.test(type)) return await request.parseBody({ all: true });
    if (!type.includes('json') || request.path.startsWith('/files/')) return undefined;
    const text = await request.text();
    // An empty text is no body, though `JSON.parse` would throw on it.
    return text ? JSON.parse(text) : undefined;
  } catch {
    return refuse(400, 'MALFORMED_BODY', { message: `The body is not valid ${type}` });
  }
}
