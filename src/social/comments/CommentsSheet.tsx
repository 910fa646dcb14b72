import { useStrings } from '@/i18n/useStrings';
import { lazyComponent } from '@/lib/lazyComponent';
import { Sheet } from '@/ui/overlays/Sheet';
import type { useSheet } from '@/ui/overlays/useSheet';

import type { CommentPageProps } from './CommentPageComponent';

const CommentPageComponent = lazyComponent(
  async () => (await import('./CommentPageComponent')).CommentPageComponent,
);

interface Props extends Omit<CommentPageProps, 'close'> {
  sheet: ReturnType<typeof useSheet>;
}

export function CommentsSheet({ sheet, ...page }: Props) {
  const strings = useStrings();

  return (
    <Sheet {...sheet.props} label={strings.comments} scroll={false} height="80%">
      <CommentPageComponent {...page} close={sheet.close} />
    </Sheet>
  );
}
