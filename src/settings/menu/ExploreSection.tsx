/*
 * Lists the ways from the menu into other parts of the app. Some rows are written out here with a
 * label and a target, while others are ready-made components that belong to their own features.
 * The assistant row depends on a visibility hook and the guide row on the member not being a
 * seller. Meeting rooms open in a sheet that this section holds itself.
 */
import { CorvAiIcon } from '@/ai/embed/CorvAiIcon';
import { openCorvAi } from '@/ai/embed/openCorvAi';
import { useCorvAiVisible } from '@/ai/embed/useCorvAiVisible';
import { MeetRoomsSheet } from '@/calls/meetings/rooms/MeetRoomsSheet';
import { startGuide } from '@/components/guide/guideStore';
import { useGuideStrings } from '@/components/guide/guideStrings';
import { useIsSeller } from '@/core/store/useIsSeller';
import { usePack } from '@/i18n/usePack';
import { CorvInMenuRow } from '@/jobs/CorvInMenuRow';
import { MovaroMenuRow } from '@/media/catalogue/MovaroMenuRow';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { SeasonGameMenuRow } from '@/rewards/season/SeasonGameMenuRow';
import { DriverMenuRow } from '@/services/driver/DriverMenuRow';
import { CorvEatMenuRow } from '@/services/food/CorvEatMenuRow';
import { CorvXMenuRow } from '@/services/rides/CorvXMenuRow';
import { useSheet } from '@/ui/overlays/useSheet';
import { BrandRow } from '@/ui/rows/BrandRow';
import { BrandSection } from '@/ui/rows/BrandSection';

import { menuStrings } from './menuStrings';

// The guide points at the controls of the social tab's header, which a seller's tabs lack.
function showGuide() {
  // The move to the tab comes first, because the guide points at controls in that tab's header.
  navigate(screens.fennik);
  startGuide();
}

export function ExploreSection() {
  const strings = usePack(menuStrings);
  const guide = useGuideStrings();
  const hasAssistant = useCorvAiVisible();
  const isSeller = useIsSeller();
  // Links the meeting rooms row, which opens the sheet, to the MeetRoomsSheet at the end of the
  // section, which closes it. The menu stays in place underneath.
  const rooms = useSheet();

  // The order of the children is the order on screen. DriverMenuRow takes its label from this
  // section's strings, while the other feature rows get no props from here. openCorvAi is called
  // inside an arrow function so that the press event isn't passed to it.
  return (
    <BrandSection title={strings.explore}>
      {hasAssistant && (
        <BrandRow
          iconNode={<CorvAiIcon size={22} />}
          label={strings.assistant}
          onPress={() => openCorvAi()}
        />
      )}
      <BrandRow icon="users" label={strings.myGroup} onPress={() => navigate(screens.myGroup)} />
      <CorvInMenuRow />
      <MovaroMenuRow />
      <CorvEatMenuRow />
      <CorvXMenuRow />
      <DriverMenuRow label={strings.becomeDriver} />
      <SeasonGameMenuRow />
      <BrandRow icon="video" label={strings.meetingRooms} onPress={rooms.open} />
      {!isSeller && <BrandRow icon="compass" label={guide.menu} onPress={showGuide} />}
      <MeetRoomsSheet visible={rooms.visible} onClose={rooms.close} />
    </BrandSection>
  );
}
