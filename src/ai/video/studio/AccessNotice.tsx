/*
 * Tells in the studio why no video can be made, and stays empty while access is loading or given.
 * With the feature on but no allowance known, it offers a retry; otherwise it names one of three
 * reasons.
 */
import { aiVideoStrings } from '@/ai/video/aiVideoStrings';
import type { useAiVideo } from '@/ai/video/useAiVideo';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { TextButton } from '@/ui/buttons/TextButton';
import { Notice } from '@/ui/states/Notice';

/** Why the member cannot make a video right now. */
export function AccessNotice({ access }: { access: ReturnType<typeof useAiVideo> }) {
  const { retry } = useStrings();
  const strings = usePack(aiVideoStrings);
  const { me, flagOn, loading, canUse, reload } = access;
  if (canUse || loading) return null;

  if (flagOn && !me) {
    return (
      <Notice tone="warning" message={strings.aivErrGeneric}>
        <TextButton title={retry} onPress={() => void reload(true)} />
      </Notice>
    );
  }
  // A missing allowance ends in the first case, so the later ones can rely on it.
  const reason = !me?.enabled
    ? strings.aivErr_AIV_DISABLED
    : !me.configured
      ? strings.aivErr_AIV_NOT_CONFIGURED
      : strings.aivErr_AIV_NOT_ELIGIBLE;
  return <Notice tone="warning" message={reason} />;
}
