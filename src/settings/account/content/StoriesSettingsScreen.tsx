/*
 * Shows the choices for future stories: who sees them, and whether others may reply or share. It
 * uses the same form hook and page wrapper as the post settings, with its own list of fields and
 * its own texts. The audience hint is derived from the form's current values, so it changes with a
 * choice before anything is saved.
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

/**
 * Maps each story visibility to the key of its hint, not to the text, so the lookup follows the
 * language in use. A visibility added to the options needs an entry here as well.
 */
const HINTS = {
  public: 'storyVisPublicHint',
  followers: 'storyVisFollowersHint',
  close_friends: 'storyVisFriendsHint',
} as const;

export function StoriesSettingsScreen() {
  const title = usePack(settingsStrings).stories_setting;
  const common = useStrings();
  const strings = usePack(contentStrings);
  // A save sends the freshly read values of these three fields with the edits on top, so changing
  // replies alone does not put back an older visibility.
  const form = useContentSettings({
    alwaysSent: ['defaultStoryVisibility', 'defaultStoryReplyEnabled', 'defaultStoryReshareEnabled'],
    savedText: strings.storySettingsSaved,
    failedText: strings.storySettingsFailed,
  });

  return (
    <ContentSettingsPage title={title} note={strings.contentSettingsNote} form={form}>
      <ChoiceSection
        title={strings.storyWhoCanSee}
        hint={strings[HINTS[form.values.defaultStoryVisibility]]}
        options={
          [
            { value: 'public', label: strings.visPublic },
            { value: 'followers', label: common.followers },
            { value: 'close_friends', label: strings.visFriends },
          ] as const
        }
        {...form.choiceOf('defaultStoryVisibility')}
      />
      <BrandSection title={strings.storyInteractions}>
        <BrandRow
          icon="corner-up-left"
          label={strings.storyAllowReplies}
          toggle={asToggle(form.choiceOf('defaultStoryReplyEnabled'))}
        />
        <BrandRow
          icon="repeat"
          label={strings.storyAllowShare}
          toggle={asToggle(form.choiceOf('defaultStoryReshareEnabled'))}
        />
      </BrandSection>
    </ContentSettingsPage>
  );
}
