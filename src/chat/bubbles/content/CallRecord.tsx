/*
 * Shows a past call as a card row; a press calls back, with video if the call had it.
 */
import type { ContentProps } from '@/chat/bubbles/BubbleHandlers';
import { bubbleStrings } from '@/chat/bubbles/bubbleStrings';
import { formatDuration } from '@/core/format/formatDuration';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { CardRow } from '@/ui/rows/CardRow';

export function CallRecord({ message, fg, sub, handlers }: ContentProps) {
  const strings = useStrings();
  const { missedCall, declinedCall } = usePack(bubbleStrings);
  const { video = false, outcome = '', durationSec } = message.meta?.call ?? {};
  // Any other outcome, or none, gives undefined, and the row then falls back to the duration.
  const unanswered = new Map([
    ['missed', missedCall],
    ['declined', declinedCall],
  ]).get(outcome);

  // Video is checked first, so an unanswered video call keeps the video icon and only its subtitle
  // tells. A duration of 0 leaves no subtitle.
  return (
    <CardRow
      icon={video ? 'video' : unanswered ? 'phone-missed' : 'phone'}
      title={video ? strings.chatVideoCall : strings.chatVoiceCall}
      subtitle={unanswered ?? (durationSec ? formatDuration(durationSec * 1000) : undefined)}
      fg={fg}
      sub={sub}
      onPress={() => handlers.onCallBack(video)}
    />
  );
}
