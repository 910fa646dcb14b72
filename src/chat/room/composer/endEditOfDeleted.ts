import { bubbleStrings } from '@/chat/bubbles/bubbleStrings';
import type { Room } from '@/chat/room/createRoom';
import { getPack } from '@/i18n/usePack';
import { toast } from '@/ui/toast';

/** The message being edited has been deleted. What the member made of it stays in the composer, as a new message. */
export function endEditOfDeleted({ draft }: Pick<Room, 'draft'>, wasSaid: string, typed = wasSaid): void {
  draft.subject.set(null);
  if (typed !== wasSaid) draft.text.update((text) => [text, typed].filter(Boolean).join('\n'));
  toast.show(getPack(bubbleStrings).deleted);
}
