import { BrandScreen } from '@/ui/screen/BrandScreen';

import type { StoryUser } from './StoryUser';

interface Props {
  stories: StoryUser;
  profileName: string;
  profileImage?: string;
  /** Of one story, in ms. */
  duration: number;
  currentPage: number;
  index: number;
  onFinish: () => void;
  onClosePress: () => void;
}

/** @provisional The player of one author's stories. */
export function StoryListItem({ profileName, onClosePress }: Props) {
  return <BrandScreen title={profileName} onBack={onClosePress} />;
}
