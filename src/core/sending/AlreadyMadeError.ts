import { CodedError } from '@/core/http/CodedError';
import { getPack } from '@/i18n/usePack';

import { sendingStrings } from './sendingStrings';

/** An earlier try has made it after all, as it was sent then. Its words tell the member so. */
export class AlreadyMadeError extends CodedError {
  override name = 'AlreadyMadeError';

  constructor() {
    const serverMessage = getPack(sendingStrings).alreadyMade;
    super(serverMessage, { code: 'ALREADY_MADE', serverMessage });
  }
}
