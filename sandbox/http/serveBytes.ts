import { readFile } from 'node:fs/promises';
import { join, normalize } from 'node:path';

import { getMimeType } from 'hono/utils/mime';

/** Answers with the bytes, or with the part that a `Range` header asks for. */
export function serveBytes(request: Request, bytes: Uint8Array<ArrayBuffer>, mimetype: string): Response {
  const headers = { 'Content-Type': mimetype, 'Accept-Ranges': 'bytes' };
  const [, from, to] = /^bytes=(\d*)-(\d*)$/.exec(request.headers.get('Range') ?? '') ?? [];
  const size = bytes.length;
  if (!from && !to) return new Response(bytes, { headers: { ...headers, 'Content-Length': String(size) } });

  const start = from ? Number(from) : Math.max(0, size - Number(to));
  const end = from && to ? Math.min(Number(to), size - 1) : size - 1;
  if (start > end)
    return new Response(null, { status: 416, headers: { 'Content-Range': `bytes */${size}` } });
  return new Response(bytes.subarray(start, end + 1), {
    status: 206,
    headers: { ...headers, 'Content-Range': `bytes ${start}-${end}/${size}` },
  });
}

const MORE_TYPES: Record<string, string> = { m4a: 'audio/mp4', m3u8: 'application/vnd.apple.mpegurl' };

export const mimetypeOf = (path: string) =>
  MORE_TYPES[path.split('.').at(-1) ?? ''] ?? getMimeType(path) ?? 'application/octet-stream';

/** A file under `root`, or nothing when there is none. No path leads out of `root`. */
export async function serveFromDisk(
  request: Request,
  root: string,
  path: string,
): Promise<Response | undefined> {
  const bytes = await readFile(join(root, normalize(`/${path}`))).catch(() => undefined);
  return bytes && serveBytes(request, bytes, mimetypeOf(path));
}
