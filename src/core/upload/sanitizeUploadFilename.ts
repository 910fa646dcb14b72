/**
 * Turns each character except ASCII letters, digits, `_`, `.` and `-` into `_`, so "my pic.jpg"
 * becomes "my_pic.jpg"; without a name the time makes one.
 */
export function sanitizeUploadFilename(name?: string | null): string {
  return name ? name.replace(/[^\w.-]/g, '_') : `upload-${Date.now()}`;
}
