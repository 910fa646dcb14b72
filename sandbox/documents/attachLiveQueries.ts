/*
 * Keeps socket clients up to date with the documents they watch. Each `write` event of the
 * database runs a socket's watches again, and a result goes out only when its JSON differs from
 * the one sent last.
 */
import type { Server } from 'socket.io';

import { fieldsOf } from '../kit/fields.ts';
import { getDocument, queryDocuments, writes } from './database.ts';
import { readQuery } from './readQuery.ts';

/**
 * A path gives a list of one document, or an empty list when it is missing, so both kinds of
 * target answer with a list.
 */
function lookUp(target: unknown) {
  const fields = fieldsOf(target);
  const path = fields.optional.text('path');
  return path
    ? [getDocument(path)].filter(Boolean)
    : queryDocuments(readQuery(fields.text('collection'), fields));
}

/** A client names a document or a query under an id of its own, and gets the whole result whenever it changes. */
export function attachLiveQueries(io: Server): void {
  io.of('/documents').on('connection', (socket) => {
    const watches = new Map<unknown, { target: unknown; sent?: string }>();

    function sendChanged(): void {
      for (const [id, watch] of watches) {
        try {
          const result = JSON.stringify(lookUp(watch.target));
          if (result !== watch.sent) socket.emit('result', id, result);
          watch.sent = result;
        } catch (error) {
          // Dropped, or it would be refused again on each later write.
          watches.delete(id);
          socket.emit('refused', id, String(error));
        }
      }
    }

    writes.on('write', sendChanged);
    socket.on('disconnect', () => writes.off('write', sendChanged));
    socket.on('unwatch', (id: unknown) => watches.delete(id));
    socket.on('watch', (id: unknown, target: unknown) => {
      // Naming an id again forgets what was sent, so the result goes out afresh.
      watches.set(id, { target });
      sendChanged();
    });
  });
}
