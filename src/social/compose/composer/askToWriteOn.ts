import { watchAccount } from '@/lib/accountChange';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import type { DraftFields } from '@/social/compose/form/PostFields';
import { askToDropTexts } from '@/ui/inUse/askToLeave';

import type { DraftKeeper } from './createDraftKeeper';

/** For what could not be stored: the phone may be full. It is only here, so the member can go on with it. */
export async function askToWriteOn(keeper: DraftKeeper, unkept: DraftFields) {
  const isSameMember = watchAccount();
  if ((await askToDropTexts()) || !isSameMember()) return;
  navigate(screens.createPost, { draftId: keeper.draftId(), unkept });
}
