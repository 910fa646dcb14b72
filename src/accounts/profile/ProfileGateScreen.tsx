/*
 * Shows which profile pictures are present and which are missing, with one button to the profile
 * editor. The rows come from CHECKLIST, each checked against the current user, so a new picture
 * changes its row once the user is updated. The screen saves nothing and does not decide when it
 * is shown; it displays state and navigates.
 */
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useCurrentUser } from '@/core/store/useCurrentUser';
import { usePack } from '@/i18n/usePack';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { ScrollView, StyleSheet } from '@/ui/primitives';
import { BrandRow } from '@/ui/rows/BrandRow';
import { BrandSection } from '@/ui/rows/BrandSection';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { isRealPictureUrl } from './needsProfileMedia';
import { profileGateStrings } from './profileGateStrings';

/**
 * The const assertion keeps field and label as literal types, so they can index the user and the
 * string pack; a further row needs a label that exists in that pack.
 */
const CHECKLIST = [
  { field: 'avatarUrl', label: 'pgProfilePhoto', icon: 'user' },
  { field: 'photoCoverUrl', label: 'pgCoverPhoto', icon: 'image' },
] as const;

/** Takes the place of the tabs while pictures are missing. */
export function ProfileGateScreen() {
  const strings = usePack(profileGateStrings);
  const user = useCurrentUser();
  // Added to a margin of 24: a top inset of 47 gives a padding of 71.
  const insets = useSafeAreaInsets();

  return (
    <ScrollView
      style={styles.page}
      contentContainerStyle={[
        styles.content,
        { paddingTop: insets.top + 24, paddingBottom: insets.bottom + 24 },
      ]}
    >
      <Typography variant="eyebrow">Corvanta · {strings.pgProfile}</Typography>
      <Typography role="heading" variant="display">
        {strings.pgTitle}
      </Typography>
      <Typography color="mute">{strings.pgBody}</Typography>
      <BrandSection>
        {CHECKLIST.map(({ field, label, icon }) => {
          // This one flag sets the icon, the colour and the word, so a row cannot contradict
          // itself.
          const isDone = isRealPictureUrl(user?.[field]);
          return (
            <BrandRow
              key={field}
              icon={isDone ? 'check' : icon}
              label={strings[label]}
              right={
                <Typography variant="eyebrow" color={isDone ? 'mute' : 'redText'}>
                  {isDone ? strings.pgDone : strings.pgMissing}
                </Typography>
              }
            />
          );
        })}
      </BrandSection>
      <BrandButton
        title={strings.pgCta}
        onPress={() => navigate(screens.editProfile)}
        style={styles.action}
      />
    </ScrollView>
  );
}

/**
 * flexGrow lets short content sit in the middle of the screen while longer content still scrolls.
 */
const styles = StyleSheet.create({
  page: { backgroundColor: P.bg },
  content: { flexGrow: 1, justifyContent: 'center', gap: 8, paddingHorizontal: 24 },
  action: { marginTop: 16 },
});
