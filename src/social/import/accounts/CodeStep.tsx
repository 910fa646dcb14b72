/*
 * Shows the code that a member publishes to prove an account, with a field for the address of the
 * post that holds it. Tapping the code copies it, and the keyboard's go key and the button both
 * submit the field's text. When verifying fails because a post link is needed, the field takes the
 * focus and is marked invalid until something is typed.
 */
import { useState } from 'react';

import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import type { Submit } from '@/lib/useSubmit';
import { importStrings } from '@/social/import/importStrings';
import { LinkField } from '@/social/import/LinkField';
import type { SocialPlatform } from '@/social/import/platforms';
import { needsPostLink } from '@/social/import/socialImportError';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { Touchable } from '@/ui/buttons/Touchable';
import { copyWithToast } from '@/ui/copyWithToast';
import { Icon } from '@/ui/icons/Icon';
import { StyleSheet } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

/**
 * Names of entries in importStrings for each platform. "as const" keeps them as literal types,
 * which lets strings[steps] be checked, and a platform added to SocialPlatform needs an entry here
 * too.
 */
const TEXTS = {
  instagram: { steps: 'simStepIg', placeholder: 'simLinkOptionalPh' },
  x: { steps: 'simStepX', placeholder: 'simLinkPh' },
  tiktok: { steps: 'simStepTiktok', placeholder: 'simLinkTiktokPh' },
} as const;

interface Props {
  platform: SocialPlatform;
  code: string;
  /**
   * Gets the field's text as typed, which can be empty.
   */
  verify: Submit<[postLink: string]>;
}

export function CodeStep({ platform, code, verify }: Props) {
  const common = useStrings();
  const strings = usePack(importStrings);
  const { steps, placeholder } = TEXTS[platform];
  const [postLink, setPostLink] = useState('');
  // Stays true once set, while wasJustAsked follows the current error. The field thus goes on
  // asking for a link, and stays invalid while blank, even after that error has gone.
  const [isLinkNeeded, setLinkNeeded] = useState(false);
  const wasJustAsked = needsPostLink(verify.error);
  // Setting state while rendering makes React render this component again straight away, before
  // its children. The isLinkNeeded check ends that after one extra pass; without it the render
  // would loop for as long as the error stands.
  if (wasJustAsked && !isLinkNeeded) setLinkNeeded(true);

  return (
    <>
      <Typography variant="eyebrow">{strings.simCodeTitle}</Typography>
      <Touchable
        accessibilityLabel={common.copy}
        accessibilityHint={code}
        onPress={() => copyWithToast(code, strings.simCopied)}
        style={styles.code}
      >
        <Typography selectable variant="title">
          {code}
        </Typography>
        <Icon name="copy" size={18} color={P.mute} />
      </Touchable>
      <Typography color="mute">{strings[steps]}</Typography>
      <LinkField
        isWanted={wasJustAsked}
        invalid={isLinkNeeded && !postLink.trim()}
        placeholder={strings[isLinkNeeded ? 'simLinkPh' : placeholder]}
        value={postLink}
        onChangeText={setPostLink}
        onSubmitEditing={() => verify.submit(postLink)}
      />
      <BrandButton title={strings.simVerify} loading={verify.busy} onPress={() => verify.submit(postLink)} />
    </>
  );
}

const styles = StyleSheet.create({
  code: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 12,
    padding: 14,
    borderRadius: 12,
    borderWidth: 2,
    borderStyle: 'dashed',
    borderColor: P.edge,
    backgroundColor: P.surfaceAlt,
  },
});
