/*
 * Shows the first choices of the safety sheet. Reporting and blocking lead to further steps
 * through `setMode`, while unblocking and copying the link act at once.
 */
import { Link } from '@/core/links/shareLinks';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { safetyStrings } from '@/social/safety/safetyStrings';
import type { SafetyFlow } from '@/social/safety/useSafetyFlow';
import { copyWithToast } from '@/ui/copyWithToast';
import { BrandSheetRow } from '@/ui/overlays/BrandSheetRow';

export function MenuStep({ flow }: { flow: SafetyFlow }) {
  const common = useStrings();
  const strings = usePack(safetyStrings);
  const { target, busy, setMode } = flow;
  // A group can only be reported. Returning here also narrows `target` to a user for the code
  // below.
  if (target.kind !== 'user')
    return (
      <BrandSheetRow icon="flag" label={strings.safetyReportGroup} onPress={() => setMode('report')} last />
    );
  // Without a username there is no link row, so the block or unblock row takes over `last`.
  const { username, blockedByMe } = target;

  function copyLink(name: string) {
    // Encoding keeps the name within one path segment: 'a/b' becomes 'a%2Fb'.
    copyWithToast(`${Link.BaseLink}/u/${encodeURIComponent(name)}`, common.linkCopied);
    flow.close();
  }

  return (
    <>
      <BrandSheetRow icon="flag" label={strings.safetyReportUser} onPress={() => setMode('report')} />
      {blockedByMe ? (
        <BrandSheetRow
          icon="unlock"
          label={strings.safetyUnblock}
          busy={busy}
          onPress={() => flow.setBlocked(false)}
          last={!username}
        />
      ) : (
        <BrandSheetRow
          icon="slash"
          label={strings.safetyBlock}
          danger
          onPress={() => setMode('confirmBlock')}
          last={!username}
        />
      )}
      {username ? (
        <BrandSheetRow icon="link" label={strings.copyProfileLink} onPress={() => copyLink(username)} last />
      ) : null}
    </>
  );
}
