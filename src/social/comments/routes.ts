import type { Routes } from '@/navigation/Routes';
import { screens } from '@/navigation/screens';

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    /** `item` is the post. With both comment ids, the replies of that thread start open. */
    Comments: { item: { id: string; commentId?: string; replyToCommentId?: string } };
  }
}

export const routes: Routes = {
  [screens.comments]: { load: async () => (await import('./CommentsList')).CommentsList },
};
