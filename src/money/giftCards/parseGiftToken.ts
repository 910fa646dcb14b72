const SHARE_CODE = /(QXGS)-?([A-Z\d]{4})-?([A-Z\d]{4})-?([A-Z\d]{4})/;

/** The share code in a pasted link or message, in its standard writing. */
export function parseGiftToken(text: string | null | undefined): string | null {
  return (
    SHARE_CODE.exec(text?.toUpperCase() ?? '')
      ?.slice(1)
      .join('-') ?? null
  );
}
