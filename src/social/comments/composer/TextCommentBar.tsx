import { useStrings } from '@/i18n/useStrings';
import type { CommentThread } from '@/social/comments/useCommentThread';
import { IconButton } from '@/ui/buttons/IconButton';
import { ScreenFooter } from '@/ui/screen/ScreenFooter';

import { CommentField } from './CommentField';
import { useSendText, type SendRules } from './useSendText';

interface Props extends SendRules {
  thread: CommentThread;
  maxLength?: number;
}

/** The composer at the foot of a page that shows a post over its comments. It takes text only. */
export function TextCommentBar({ thread, maxLength, ...rules }: Props) {
  const strings = useStrings();
  const send = useSendText(thread, rules);

  return (
    <ScreenFooter>
      <CommentField draft={thread.draft} maxLength={maxLength} isPatient>
        <IconButton
          icon="send"
          label={strings.send}
          variant="primary"
          size={18}
          loading={send.busy}
          onPress={send.submit}
        />
      </CommentField>
    </ScreenFooter>
  );
}
