import { useStrings } from '@/i18n/useStrings';
import { EmptyState } from '@/ui/states/EmptyState';

/** A member's stories as a grid. It is drawn inside the profile's scroll area. @provisional */
export function ProfileStoriesTab(_props: { userId: string; isOwn?: boolean }) {
  return <EmptyState icon="clock" title={useStrings().comingSoon} />;
}
