/*
 * Lays out the form for photo, name and username. useCompleteProfile holds the values and the
 * actions, and this component only binds them to the fields and buttons. The saving state goes to
 * the scaffold as well as to the submit button, whose title changes while it is busy. With
 * showBack off, the skip button is the exit offered here.
 */
import { sectionTag } from '@/config/buildSwitches';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { BrandPrimaryButton } from '@/ui/buttons/BrandPrimaryButton';
import { TextButton } from '@/ui/buttons/TextButton';
import { BrandInput } from '@/ui/inputs/BrandInput';
import { AuthScaffold } from '@/ui/screen/AuthScaffold';
import { Typography } from '@/ui/text/Typography';

import { AvatarButton } from './AvatarButton';
import { completeProfileStrings } from './completeProfileStrings';
import { useCompleteProfile } from './useCompleteProfile';

export function CompleteYourProfile() {
  // The label of the submit button comes from the general strings, not from the pack below.
  const { entryContinue } = useStrings();
  const strings = usePack(completeProfileStrings);
  // Called once here so that all controls share one state. fullName goes to the avatar even when
  // isNameHidden removes its input.
  const form = useCompleteProfile();

  return (
    <AuthScaffold
      sending={form.saving}
      tag={sectionTag(strings.tag)}
      headline={strings.headline}
      subhead={strings.subhead}
      showBack={false}
      showMark={false}
    >
      <AvatarButton
        user={form.user}
        name={form.fullName}
        pickedUri={form.pickedUri}
        isUploading={form.isUploading}
        onPress={form.pickPhoto}
      />
      {!form.isNameHidden && (
        <BrandInput
          label={strings.entryFullName}
          placeholder={strings.entryYourRealName}
          value={form.fullName}
          onChangeText={form.setFullName}
          autoCapitalize="words"
          autoCorrect={false}
          maxLength={80}
        />
      )}
      <BrandInput
        label={strings.entryUsername}
        placeholder="yourhandle"
        hint={strings.usernameRule}
        value={form.username}
        onChangeText={form.setUsername}
        autoCapitalize="none"
        autoCorrect={false}
        maxLength={40}
      />
      <BrandPrimaryButton
        title={form.saving.busy ? strings.entrySaving : entryContinue}
        disabled={!form.canSubmit}
        onPress={form.saving.submit}
      />
      <Typography variant="caption" center>
        {strings.entryPhotoRequired}
      </Typography>
      <TextButton staysOpen title={strings.skip} onPress={form.leave} />
    </AuthScaffold>
  );
}
