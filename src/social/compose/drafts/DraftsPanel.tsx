import { useStrings } from '@/i18n/useStrings';
import { EmptyState } from '@/ui/states/EmptyState';

/** The member's drafts and scheduled posts. It is drawn inside the profile's scroll area. @provisional */
export function DraftsPanel() {
  return <EmptyState icon="edit-3" title={useStrings().comingSoon} />;
}
