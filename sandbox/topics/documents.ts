/*
 * Maps HTTP verbs onto the document database, with the rest of the URL as the path, slashes
 * included. Reads, writes and deletes address one document, while a post runs a query or a batch
 * of writes.
 */
import {
  commitDocuments,
  deleteDocument,
  getDocument,
  queryDocuments,
  setDocument,
  updateDocument,
} from '../documents/database.ts';
import { readQuery } from '../documents/readQuery.ts';
import { ext } from '../kit/routes.ts';

const database = ext('documents');

database.get(':path{.+}', ({ params }) => getDocument(params.path));
database.put(':path{.+}', ({ params, query, body }) =>
  setDocument(params.path, body.raw, { merge: query.optional.flag('merge') }),
);
database.patch(':path{.+}', ({ params, body }) => updateDocument(params.path, body.raw));
database.delete(':path{.+}', ({ params }) => deleteDocument(params.path));
// Registered ahead of the collection route, whose pattern matches batch/commit too.
database.post('batch/commit', ({ body }) => commitDocuments(body.records('writes').map(({ raw }) => raw)));
database.post(':collection{.+}', ({ params, body }) => queryDocuments(readQuery(params.collection, body)));
