import type { Documents } from './documents/Documents';

/** The hosted document database, with live queries. */
export const documents: Documents =
  process.env.EXPO_PUBLIC_SANDBOX === '1'
    ? require('./documents/sandboxDocuments').sandboxDocuments
    : require('./documents/firebaseDocuments').firebaseDocuments;
