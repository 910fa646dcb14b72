const MEDIA_TYPES = new Map(
  Object.entries({
    jpg: 'image/jpeg',
    jpeg: 'image/jpeg',
    png: 'image/png',
    gif: 'image/gif',
    webp: 'image/webp',
    heic: 'image/heic',
    mp4: 'video/mp4',
    mov: 'video/quicktime',
    '3gp': 'video/3gpp',
    webm: 'video/webm',
    mkv: 'video/x-matroska',
  }),
);

/** The type of a photo or video, by the extension of its name. */
export function mimeTypeOf(fileName: string): string | undefined {
  return MEDIA_TYPES.get(fileName.split('.').pop()?.toLowerCase() ?? '');
}

export function videoExtensionOf(mimeType: string): string {
  return [...MEDIA_TYPES].find(([, type]) => type === mimeType && type.startsWith('video/'))?.[0] ?? 'mp4';
}
