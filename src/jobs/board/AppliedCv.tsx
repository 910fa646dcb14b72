/*
 * Shows which CV will go with an application and lets the member attach or replace it. What it
 * draws follows from the loaded profile: nothing or a retry without data, a way to the profile
 * while that is inactive, else the CV row. A new upload runs through the caller's `attaching` and
 * ends by changing the loaded profile in place.
 */
import { fill } from '@/i18n/fill';
import { useStrings } from '@/i18n/useStrings';
import type { CorvInProfile } from '@/jobs/client/CorvInProfile';
import { useCorvInStrings } from '@/jobs/kit/useCorvInStrings';
import { useJobStrings } from '@/jobs/kit/useJobStrings';
import { pickAndUploadCv } from '@/jobs/profile/cvFile';
import type { Load } from '@/lib/useLoad';
import type { Submit } from '@/lib/useSubmit';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { TextButton } from '@/ui/buttons/TextButton';
import { Icon } from '@/ui/icons/Icon';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';
import { toast } from '@/ui/toast';

interface Props {
  /** The member's own. */
  profile: Load<CorvInProfile>;
  /** Holds the application back until the chosen CV is there. */
  attaching: Submit<[upload: () => Promise<void>]>;
}

/** The CV that goes with an application. Another one takes its place on the member's profile too. */
export function AppliedCv({ profile, attaching }: Props) {
  const { retry } = useStrings();
  const { mustActivate } = useJobStrings();
  const strings = useCorvInStrings();

  // This runs inside `attaching`, so its promise has to last until the upload ends: `ApplyBar`
  // keeps its send button disabled for that long.
  async function attachCv() {
    const cvFile = await pickAndUploadCv(strings);
    // Without a file the profile stays as it was, and no success is announced.
    if (!cvFile) return;
    // Only `cvFile` is replaced, in the copy that `ApplyBar` also holds, so the new name shows
    // without another load.
    profile.update((own) => ({ ...own, cvFile }));
    toast.show(strings.cvUploadedOk);
  }

  // Nothing is said of a CV that may be there.
  if (!profile.data) {
    // Retry is offered only after a failure. During the first load the place stays empty.
    return profile.status === 'failed' ? (
      <TextButton title={retry} onPress={() => void profile.reload()} />
    ) : null;
  }
  // An inactive profile gets no upload button, even if it already has a CV. The member is sent to
  // the profile screen first.
  const { cvFile, active } = profile.data;
  if (!active) {
    return <TextButton underlined title={mustActivate} onPress={() => navigate(screens.corvinProfile, {})} />;
  }
  // The file's presence picks both texts: with one, its name and "replace", without one, the
  // "none" text and "upload". The button is disabled while busy, so a second upload cannot start
  // over the first.
  return (
    <View style={styles.row}>
      <Icon name="file-text" size={18} color={P.mute} />
      <Typography variant="caption" numberOfLines={3} style={styles.text}>
        {cvFile ? fill(strings.cvApplyAttached, { name: cvFile.name }) : strings.cvApplyNone}
      </Typography>
      <TextButton
        title={cvFile ? strings.cvReplace : strings.cvUpload}
        disabled={attaching.busy}
        color={P.info}
        onPress={() => attaching.submit(attachCv)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  text: { flex: 1 },
});
