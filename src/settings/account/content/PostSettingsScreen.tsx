/*
 * Lays out the member's choices about their feed and their future posts, and leaves loading,
 * editing and saving to the content settings hook. Each control gets its value and change handler
 * from the form for one field, so an edit stays in the form until it is saved. The page wrapper
 * receives the whole form along with the title and note.
 */
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { ChoiceSection } from '@/settings/account/ChoiceSection';
import { settingsStrings } from '@/settings/account/settingsStrings';
import { BrandRow } from '@/ui/rows/BrandRow';
import { BrandSection } from '@/ui/rows/BrandSection';

import { ContentSettingsPage } from './ContentSettingsPage';
import { contentStrings } from './contentStrings';
import { asToggle, useContentSettings } from './useContentSettings';

export function PostSettingsScreen() {
  const title = usePack(settingsStrings).post_setting;
  const common = useStrings();
  const strings = usePack(contentStrings);
  // The three listed fields are read anew at a save and sent along with the edits, which win where
  // both name a field. If only comments are switched off while the server holds only_me, the
  // request carries only_me, comments false and the sharing value just read. The feed audience and
  // the download switch are not listed, so they go out only when edited.
  const form = useContentSettings({
    alwaysSent: ['defaultPostVisibility', 'defaultPostCommentsEnabled', 'defaultPostShareEnabled'],
    savedText: strings.postSettingsSaved,
    failedText: strings.postSettingsFailed,
  });

  return (
    <ContentSettingsPage title={title} note={strings.contentSettingsNotePosts} form={form}>
      <ChoiceSection
        title={strings.feedAudienceTitle}
        hint={strings.feedAudienceSub}
        options={
          [
            { value: 'all', label: strings.feedAll },
            { value: 'friends', label: strings.feedFriends },
          ] as const
        }
        {...form.choiceOf('feedAudience')}
      />
      <ChoiceSection
        title={strings.postDefaultVisibility}
        options={
          [
            { value: 'public', label: strings.visPublic },
            { value: 'followers', label: common.followers },
            { value: 'only_me', label: strings.visOnlyMe },
          ] as const
        }
        {...form.choiceOf('defaultPostVisibility')}
      />
      <BrandSection title={strings.storyInteractions}>
        <BrandRow
          icon="message-circle"
          label={strings.postAllowComments}
          toggle={asToggle(form.choiceOf('defaultPostCommentsEnabled'))}
        />
        <BrandRow
          icon="share-2"
          label={strings.postAllowShare}
          toggle={asToggle(form.choiceOf('defaultPostShareEnabled'))}
        />
        <BrandRow
          icon="download"
          label={strings.postAllowDownload}
          sub={strings.postAllowDownloadSub}
          toggle={asToggle(form.choiceOf('allowPostDownload'))}
        />
      </BrandSection>
    </ContentSettingsPage>
  );
}
