/*
 * Lays out the own profile: header, links, view counts, career and CV. The active flag decides
 * whether the activation card or the deactivate button is shown, so there is one of them at a
 * time. What the sections and the CV card change comes back through callbacks that update the
 * loaded profile on the page, and the next render hands it down again.
 */
import type { User } from '@/core/user/User';
import type { CorvInProfile } from '@/jobs/client/CorvInProfile';
import { ActionButton } from '@/jobs/kit/ActionButton';
import { SectionCard } from '@/jobs/kit/SectionCard';
import { useCorvInStrings } from '@/jobs/kit/useCorvInStrings';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { TextButton } from '@/ui/buttons/TextButton';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { CvCard } from './CvCard';
import { Insights } from './Insights';
import { ProfileFrame } from './ProfileFrame';
import { ProfileHeader } from './ProfileHeader';
import { ProfileSections } from './ProfileSections';
import { QuickLinks } from './QuickLinks';
import { CorvInTermsModal } from './review/CorvInTermsModal';
import { useActivation } from './useActivation';
import type { ProfilePage } from './useProfilePage';

interface Props {
  page: ProfilePage;
  me: User;
  /**
   * CorvInProfileScreen passes it once it is loaded, so nothing here deals with a missing profile.
   */
  profile: CorvInProfile;
}

/** The signed-in member's own profile, which is activated, filled and proved from here. */
export function OwnProfile({ page, me, profile }: Props) {
  const strings = useCorvInStrings();
  // Serves both buttons with one busy flag, and its terms become the props of the modal at the
  // end.
  const activation = useActivation(page, profile);

  return (
    <ProfileFrame
      page={page}
      action={{
        icon: 'edit-2',
        label: strings.editTitle,
        onPress: () => navigate(screens.corvinEditProfile),
      }}
    >
      <ProfileHeader person={me} profile={profile} />
      <View style={styles.sections}>
        {!profile.active && (
          <SectionCard title={strings.activateTitle}>
            <Typography color="mute">{strings.activateSub}</Typography>
            <ActionButton label={strings.activate} loading={activation.busy} onPress={activation.activate} />
          </SectionCard>
        )}
        <QuickLinks />
        <Insights stats={page.stats.data} />
        <ProfileSections
          owner
          profile={profile}
          askedAt={page.profile.askedAt}
          onProven={(change) => {
            // The change is put on screen at once, and the reload then brings the server's own
            // version. Nothing waits for that reload, hence the void.
            page.profile.update(change);
            void page.profile.reload();
          }}
        />
        <CvCard
          file={profile.cvFile}
          onChanged={(cvFile) => page.profile.update((now) => ({ ...now, cvFile }))}
        />
        {profile.active && (
          <TextButton
            title={strings.deactivate}
            color={P.mute}
            disabled={activation.busy}
            onPress={activation.deactivate}
          />
        )}
      </View>
      <CorvInTermsModal {...activation.terms} />
    </ProfileFrame>
  );
}

const styles = StyleSheet.create({ sections: { gap: 12, paddingHorizontal: 16 } });
