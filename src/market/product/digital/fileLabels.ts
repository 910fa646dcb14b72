/** An EPUB's type mentions "zip" too, so it comes first. */
const KINDS = ['EPUB', 'ZIP', 'PDF'];
/**
 * Languages whose sizes get a decimal point; any other, or none given, gets a comma.
 */
const POINT_LANGUAGES = new Set<string | undefined>(['en', 'cn', 'hi']);

export function fileKindLabel(mimeType = '', fileName = ''): string {
  // Searched as one text, so either part can tell the kind: no type and "scan.tiff" end in "TIFF",
  // from the extension.
  const described = `${mimeType} ${fileName}`.toUpperCase();
  return KINDS.find((kind) => described.includes(kind)) ?? /\.([A-Z\d]{2,5})$/.exec(described)?.[1] ?? 'FILE';
}

export function fileSizeLabel(bytes: number | null | undefined, language?: string): string {
  if (!bytes || bytes < 0) return '';
  const kilobytes = bytes / 1024;
  if (kilobytes < 1024) return `${Math.max(1, Math.round(kilobytes))} KB`;
  const megabytes = (kilobytes / 1024).toFixed(1);
  return `${POINT_LANGUAGES.has(language) ? megabytes : megabytes.replace('.', ',')} MB`;
}
