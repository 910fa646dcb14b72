/*
 * Draws the flag and menu buttons over a playing story and runs what their sheets offer. Opening a
 * sheet makes the story wait through `onBusy(true)`, and each way out must either release it or
 * leave the player. The menu shares the story or goes on to the full report page, while the flag
 * sends a short report at once.
 */
import { Fennik } from '@/core/api/Fennik';
import { useStrings } from '@/i18n/useStrings';
import { useNewest } from '@/lib/useNewest';
import { useSubmit } from '@/lib/useSubmit';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { BlockUserModal } from '@/social/post/options/BlockUserModal';
import { CustomModal } from '@/social/stories/options/CustomModal';
import { shareStory } from '@/social/stories/storyActions';
import type { StoryUser } from '@/social/stories/StoryUser';
import { usePlayerStrings } from '@/social/stories/usePlayerStrings';
import { IconButton } from '@/ui/buttons/IconButton';
import { useSheet } from '@/ui/overlays/useSheet';
import { mayRepeat } from '@/ui/screen/mayRepeat';
import { outcomeText } from '@/ui/screen/outcomeText';
import { P } from '@/ui/theme/P';
import { toast } from '@/ui/toast';

const SHEET_CLOSING_MS = 300;
const PLAYER_CLOSING_MS = 450;
const SPAM = { category: 'SPAM', reason: 'Spam' };
const OFFENSIVE = { category: 'OTHER', reason: 'Something else' };

interface Props {
  owner: StoryUser;
  storyId: string;
  /** The member is watching this very owner. */
  isCurrent: boolean;
  canReport: boolean;
  /** The story must wait. */
  onBusy: (isBusy: boolean) => void;
  onLeave: () => void;
  onReported?: () => unknown;
}

/** The player's buttons for sharing and reporting, with their sheets. */
export function PlayerOptions({ owner, storyId, isCurrent, canReport, onBusy, onLeave, onReported }: Props) {
  const common = useStrings();
  const strings = usePlayerStrings();
  const options = useSheet();
  const reasons = useSheet();

  function open(sheet: typeof options) {
    onBusy(true);
    sheet.open();
  }

  // For a sheet closed without a choice. Sharing and reporting close the options themselves,
  // because the story must not resume at that moment.
  function dismiss(sheet: typeof options) {
    sheet.close();
    onBusy(false);
  }

  async function onShareStory() {
    options.close();
    // The story is released only after sharing has settled, so it does not play on behind the
    // share.
    await shareStory(owner.id, storyId, `@${owner.username}`);
    onBusy(false);
  }

  // The story is not released here, since the player is about to close. Counted from the press,
  // `onLeave` runs after 300 ms and the report page opens after 300 + 450 = 750 ms.
  function reportPost() {
    options.close();
    // Both outlive the player on purpose: the page can open only once the player's window has gone.
    setTimeout(onLeave, SHEET_CLOSING_MS);
    setTimeout(
      () => navigate(screens.ReportPage, { storyId, callBack: onReported }),
      SHEET_CLOSING_MS + PLAYER_CLOSING_MS,
    );
  }

  // Read when the answer arrives, not when the report is sent. If story 7 was reported and the
  // member has stepped to story 8, `watched()` gives 8 and the player stays open. It gives
  // undefined once another owner is in front.
  const watched = useNewest(isCurrent ? storyId : undefined);
  const quickReport = useSubmit(
    async (report: typeof SPAM) => {
      await Fennik.reportStory(storyId, report);
      toast.show(strings.reportSent);
      // Handed to `onDone` as `reported`, so the comparison uses the story that this report was
      // about.
      return storyId;
    },
    {
      what: ['report', { storyId }],
      mayRepeat,
      onError: (error) => toast.show(outcomeText(error, common.somethingWrong)),
      // By then they may be watching the next one.
      onDone: (reported) => reported === watched() && onLeave(),
    },
  );

  return (
    <>
      {canReport && (
        <IconButton
          icon="flag"
          size={19}
          label={common.report}
          color={P.white}
          onPress={() => open(reasons)}
        />
      )}
      <IconButton
        icon="more-horizontal"
        label={strings.storyOptions}
        color={P.white}
        onPress={() => open(options)}
      />
      <CustomModal
        isVisible={options.visible}
        onClose={() => dismiss(options)}
        useritem={owner}
        onShareStory={() => void onShareStory()}
        reportPost={canReport ? reportPost : undefined}
        titleReport={strings.reportStory}
      />
      <BlockUserModal
        isVisible={reasons.visible}
        title={strings.reportStory}
        onClose={() => dismiss(reasons)}
        onPressOffencive={() => quickReport.submit(OFFENSIVE)}
        onPressSpam={() => quickReport.submit(SPAM)}
      />
    </>
  );
}
