/*
 * Lets a member paste a post's link, confirm their rights where required, and preview the post
 * before publishing it. useImport keeps the link, the confirmation, the preview and both requests,
 * and this form only draws them. Until there is a preview the Preview button is shown, and from
 * then on PreviewCard takes its place, with the publishing and the way back.
 */
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { importStrings } from '@/social/import/importStrings';
import { importStyles } from '@/social/import/importStyles';
import { LinkField } from '@/social/import/LinkField';
import { PLATFORM_ICON } from '@/social/import/platforms';
import type { SocialImportMe } from '@/social/import/SocialImportMe';
import { openSocialAccounts } from '@/social/import/socialRoutes';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { Chip } from '@/ui/buttons/Chip';
import { Checkbox } from '@/ui/inputs/Checkbox';
import { View } from '@/ui/primitives';
import { Form } from '@/ui/screen/Form';
import { Notice } from '@/ui/states/Notice';
import { Typography } from '@/ui/text/Typography';

import { PreviewCard } from './PreviewCard';
import { useImport } from './useImport';

interface Props {
  status: SocialImportMe;
  firstLink: string;
  onPreviewed: () => unknown;
}

export function ImportForm({
  status: { links, dailyLimit, usedToday, rightsRequired },
  firstLink,
  onPreviewed,
}: Props) {
  const strings = usePack(importStrings);
  // Also supplies what, which PreviewCard needs to keep the typed caption under the same subject
  // as the rest of the form.
  const form = useImport(firstLink, onPreviewed);
  const { link, rightsConfirmed, preview, doPreview, errorText } = form;
  // Pending and revoked accounts get no chip. With none verified, the intro speaks of any public
  // post instead of the member's own.
  const accounts = links.filter(({ verified }) => verified);

  // The Form is told of the publishing only while a preview exists. The hint stops at zero: a
  // limit of 5 with 6 used gives 0 left, not -1. A link of mere spaces keeps Preview disabled, as
  // does a missing confirmation where rights are required.
  return (
    <Form sending={preview && form.doPublish} title={strings.simPublish}>
      <Typography color="mute">
        {accounts.length > 0 ? strings.simImportIntro : strings.simImportIntroOpen}
      </Typography>
      <View style={importStyles.wrap}>
        {accounts.map(({ platform, username }) => (
          <Chip
            key={platform}
            icon={PLATFORM_ICON[platform]}
            label={`@${username}`}
            onPress={openSocialAccounts}
          />
        ))}
        <Chip icon="plus" label={strings.simAccounts} onPress={openSocialAccounts} />
      </View>
      <LinkField
        placeholder={strings.simLinkPh}
        hint={fill(strings.simLeft, { left: Math.max(0, dailyLimit - usedToday) })}
        value={link}
        onChangeText={form.typeLink}
        onSubmitEditing={() => doPreview.submit()}
      />
      {rightsRequired && (
        <Checkbox label={strings.simRights} checked={rightsConfirmed} onChange={form.setRightsConfirmed} />
      )}
      {!preview && (
        <BrandButton
          title={strings.simPreview}
          disabled={!link.trim() || (rightsRequired && !rightsConfirmed)}
          loading={doPreview.busy}
          onPress={() => doPreview.submit()}
        />
      )}
      {doPreview.busy && !preview && (
        <Typography variant="caption" center>
          {strings.simDownloading}
        </Typography>
      )}
      {errorText ? <Notice tone="danger" message={errorText} /> : null}
      {preview && (
        <PreviewCard
          what={form.what}
          link={link}
          preview={preview}
          publish={form.doPublish}
          onClose={form.dropPreview}
        />
      )}
    </Form>
  );
}
