/** @provisional Whether videos play with sound. */
export async function initSoundPref(): Promise<boolean> {
  return false;
}
