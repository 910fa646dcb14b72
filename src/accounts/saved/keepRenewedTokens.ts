import type { SessionTokens } from '@/core/session/storedSession';

import { withAccountChanged } from './AccountArchive';
import { updateArchive } from './archiveStore';

/** A PIN recovery may have taken the session away meanwhile, and it must not come back. */
export const keepRenewedTokens = (sent: SessionTokens, fresh: SessionTokens) =>
  updateArchive((archive) => {
    const account = archive.accounts.find(
      ({ token, refreshToken }) =>
        token === sent.token || (refreshToken && refreshToken === sent.refreshToken),
    );
    return account ? withAccountChanged(archive, account.userId, fresh) : archive;
  });
