import { phoneNumber } from '@/core/format/phoneNumber';
import { readNumber } from '@/lib/read';

/** A volume as the service sends it; what is not a number stays as it is. */
export const volumeText = (volume: string) =>
  readNumber(volume) === undefined ? volume : phoneNumber(volume, 2);
