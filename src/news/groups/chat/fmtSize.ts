/**
 * Turns a byte count into a short label: 0 gives "1 KB", 1536 gives "2 KB", and exactly 1048576
 * still gives "1024 KB".
 */
const KIB = 1024;
const MIB = KIB * KIB;

export const fmtSize = (bytes: number) =>
  bytes > MIB ? `${(bytes / MIB).toFixed(1)} MB` : `${Math.max(1, Math.round(bytes / KIB))} KB`;
