/**
 * Takes the digits after /post/, and gives null without them.
 */
export function postIdFromSharedLink(link: string | null | undefined): string | null {
  return /\/post\/(\d+)/.exec(link ?? '')?.[1] ?? null;
}
