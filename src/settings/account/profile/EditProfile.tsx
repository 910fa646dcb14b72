/*
 * Lays out the profile form and connects it to the hook that owns its draft. useEditProfile
 * supplies the props of each input through fieldOf, and its saving object drives both the header's
 * Save button and the screen. Pictures are uploaded separately by PicturesEditor, which calls
 * leaveWhenDone once a photo is saved. A user without a custom username gets a stricter version of
 * the screen: a notice asks for one, and the back button and extra links are withheld.
 */
import { hasCustomUsername } from '@/accounts/profile/hasCustomUsername';
import { useOwnAddress } from '@/accounts/profile/useOwnAddress';
import { useCurrentUser } from '@/core/store/useCurrentUser';
import { ProfileExtrasEditLinks } from '@/family/embed/ProfileExtrasEditLinks';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { BrandInput } from '@/ui/inputs/BrandInput';
import { BrandInputDisabled } from '@/ui/inputs/BrandInputDisabled';
import { BrandTextArea } from '@/ui/inputs/BrandTextArea';
import { FieldProblems } from '@/ui/inputs/FieldProblems';
import { StyleSheet, View } from '@/ui/primitives';
import { BrandHeaderAction } from '@/ui/screen/BrandHeaderAction';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { Notice } from '@/ui/states/Notice';

import { editProfileStrings } from './editProfileStrings';
import { PicturesEditor } from './PicturesEditor';
import { useEditProfile } from './useEditProfile';

/**
 * Caps only what can be typed; checkProfile does not test the length of the brief.
 */
const BRIEF_MAX_LENGTH = 160;
/**
 * For values that must stay exactly as typed, such as a username or web address, which automatic
 * capitals or corrections would spoil.
 */
const VERBATIM = { autoCapitalize: 'none', autoCorrect: false } as const;

export function EditProfile() {
  const common = useStrings();
  const strings = usePack(editProfileStrings);
  // Read from the stored user and not from the draft, so typing a username does not bring the back
  // button up before it is saved.
  const hasUsername = hasCustomUsername(useCurrentUser());
  // Kept apart from the draft because the stored user may lack the address.
  const email = useOwnAddress();
  const { fields, fieldOf, saving, leaveWhenDone } = useEditProfile();

  // Props spread from fieldOf override the ones written before them. The email row therefore sets
  // value after its spread, so that the address from useOwnAddress is shown in place of the
  // draft's text.
  return (
    <BrandScreen
      title={strings.epTitle}
      showBack={hasUsername}
      right={<BrandHeaderAction title={common.save} loading={saving.busy} onPress={saving.submit} />}
      sending={saving}
    >
      {!hasUsername && (
        <View style={styles.notice}>
          <Notice message={strings.epChooseUsername} />
        </View>
      )}
      <PicturesEditor onPhotoChanged={leaveWhenDone} />
      <FieldProblems value={fields.shown}>
        <BrandInput
          required
          label={strings.epFirstName}
          autoComplete="given-name"
          {...fieldOf('firstName')}
        />
        <BrandInput required label={strings.epLastName} autoComplete="family-name" {...fieldOf('lastName')} />
        <BrandInput required label={strings.epUsername} {...VERBATIM} {...fieldOf('username')} />
        <BrandTextArea
          label={strings.epBrief}
          placeholder={strings.epBriefPlaceholder}
          maxLength={BRIEF_MAX_LENGTH}
          {...fieldOf('brief')}
        />
        <BrandInput
          label={strings.epWebsite}
          placeholder={strings.epOptional}
          inputMode="url"
          {...VERBATIM}
          {...fieldOf('website')}
        />
        <BrandInput
          label={strings.epContactEmail}
          placeholder={strings.epOptional}
          inputMode="email"
          {...VERBATIM}
          {...fieldOf('contactEmail')}
        />
        <BrandInputDisabled
          label={strings.epEmail}
          hint={strings.epEmailHint}
          {...fieldOf('email')}
          value={email}
        />
      </FieldProblems>
      {hasUsername && <ProfileExtrasEditLinks />}
    </BrandScreen>
  );
}

const styles = StyleSheet.create({ notice: { marginBottom: 16 } });
