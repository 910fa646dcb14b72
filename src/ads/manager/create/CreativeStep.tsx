/*
 * Edits what the ad shows and where it leads: media, headline, body, button text and destination.
 * Picked media are uploaded at once, and the draft changes only when at least one usable file
 * comes back. The uploading flag lives with the parent, which hands it in with its setter, so it
 * must be lowered on success, on cancelling and on failure alike. Texts and destination go
 * straight into the draft through change.
 */
import { stillOf } from '@/ads/card/adRules';
import { adsStrings } from '@/ads/manager/adsStrings';
import { isVerdict, readFailure } from '@/core/http/readFailure';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useSubmit } from '@/lib/useSubmit';
import { showAlert } from '@/platform/alert';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { UIImage } from '@/ui/images/UIImage';
import { BrandField } from '@/ui/inputs/BrandField';
import { FieldFrame } from '@/ui/inputs/FieldFrame';
import { ScrollView, StyleSheet } from '@/ui/primitives';

import type { StepProps } from './CampaignForm';
import { createStrings } from './createStrings';
import { DestinationField } from './DestinationField';
import { pickAdMedia } from './pickAdMedia';

export function CreativeStep({ draft, change, isUploading, setUploading }: StepProps) {
  const { adsError } = usePack(adsStrings);
  const strings = usePack(createStrings);
  const { loadFailedHint } = useStrings();

  // The first function does the work and the second handles what it throws. An upload error
  // therefore never reaches the lines that touch the draft, and the earlier media stay.
  const pickMedia = useSubmit(
    async () => {
      // From the tap on: a large clip takes a while to fetch, and the ad would go out with the old picture.
      setUploading(true);
      const media = await pickAdMedia();
      // Lowered before the outcome is looked at, so cancelling, which gives undefined, also ends
      // the uploading state.
      setUploading(false);
      // A new pick replaces the media already in the draft and is not added to them. An empty list
      // means files were picked but none could be used, which calls for a message; undefined means
      // cancelled and stays silent.
      if (media && media.length > 0) change({ media });
      else if (media) showAlert({ title: adsError, message: strings.adsMediaRefused });
    },
    (error) => {
      // A throw skips the reset above. Without this one the button would go on showing the upload
      // as running.
      setUploading(false);
      // Whoever reads on a broken line that the files are unfit looks for others.
      const isUnfit = isVerdict(error) || readFailure(error).kind === 'other';
      showAlert({ title: adsError, message: isUnfit ? strings.adsMediaRefused : loadFailedHint });
    },
  );

  // Ties one text input to one key of the draft: field('body') gives draft.body as the value and a
  // handler that calls change({ body: text }).
  const field = (name: 'headline' | 'body' | 'ctaLabel') => ({
    value: draft[name],
    onChangeText: (text: string) => change({ [name]: text }),
  });

  return (
    <>
      <FieldFrame field="media" style={styles.frame}>
        {draft.media.length > 0 && (
          <ScrollView horizontal contentContainerStyle={styles.media}>
            {draft.media.map((medium) => (
              <UIImage
                key={medium.url}
                standIn="picture"
                source={{ uri: stillOf({ format: '', media: [medium] }) }}
                style={styles.picture}
              />
            ))}
          </ScrollView>
        )}
        <BrandButton
          variant="ghost"
          icon="image"
          title={isUploading ? strings.adsUploading : strings.adsAddMedia}
          loading={pickMedia.busy || isUploading}
          onPress={pickMedia.submit}
        />
      </FieldFrame>
      <BrandField label={strings.adsHeadline} {...field('headline')} />
      <BrandField multiline label={strings.adsBody} {...field('body')} />
      <BrandField label={strings.adsCta} {...field('ctaLabel')} />
      <DestinationField draft={draft} change={change} />
    </>
  );
}

const styles = StyleSheet.create({
  // It stands in a gap already.
  frame: { gap: 16, marginTop: 0 },
  media: { gap: 8 },
  picture: { width: 96, height: 96, borderRadius: 14 },
});
