/*
 * Puts a lazily loaded comment page in a sheet and sends both ways out, the sheet's own close and
 * the page's `closeThen`, through one question about a recording in progress.
 */
import { useStrings } from '@/i18n/useStrings';
import { lazyComponent } from '@/lib/lazyComponent';
import { useMayDropRecording } from '@/ui/inUse/useMayDropRecording';
import { Sheet } from '@/ui/overlays/Sheet';
import type { useSheet } from '@/ui/overlays/useSheet';

import type { CommentPageProps } from './CommentPageComponent';

const CommentPageComponent = lazyComponent(
  async () => (await import('./CommentPageComponent')).CommentPageComponent,
);

interface Props extends Omit<CommentPageProps, 'closeThen'> {
  sheet: ReturnType<typeof useSheet>;
}

export function CommentsSheet({ sheet, ...page }: Props) {
  const strings = useStrings();
  const mayDropRecording = useMayDropRecording();
  async function leave(open?: () => void) {
    // Staying drops `open` as well. Otherwise the sheet closes first and `open` runs after it; a
    // plain close passes none.
    if (!(await mayDropRecording())) return;
    sheet.close();
    open?.();
  }

  return (
    <Sheet {...sheet.props} onClose={() => void leave()} label={strings.comments} scroll={false} height="80%">
      <CommentPageComponent {...page} closeThen={(open) => void leave(open)} />
    </Sheet>
  );
}
