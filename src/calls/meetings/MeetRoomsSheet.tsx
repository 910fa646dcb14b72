/*
 * Shows a placeholder: a sheet titled with the "coming soon" text around an empty state. It loads
 * no rooms.
 */
import { useStrings } from '@/i18n/useStrings';
import { Sheet } from '@/ui/overlays/Sheet';
import { EmptyState } from '@/ui/states/EmptyState';

/** @provisional The member's meeting rooms. */
export function MeetRoomsSheet(sheet: { visible: boolean; onClose: () => void }) {
  const strings = useStrings();
  return (
    <Sheet {...sheet} title={strings.comingSoon}>
      <EmptyState icon="video" title={strings.noDataFound} />
    </Sheet>
  );
}
