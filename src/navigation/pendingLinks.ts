import type { PushPayload } from '@/core/push/PushPayload';
import type { Unsubscribe } from '@/lib/createEmitter';

import type { ParamsArgument, RouteName } from './RouteParams';
import { screens } from './screens';

export interface ScreenLink {
  type: 'screen';
  screen: RouteName;
  params?: object;
  /** The tapped push that it comes from, which names an account. */
  push?: PushPayload;
}

/** A target that waits until a member is in the app, past the lock. */
export type PendingLink =
  | ScreenLink
  | { type: 'chat'; userId: string }
  | { type: 'join'; code: string }
  | { type: 'member'; username: string }
  /** A tapped push that calls for another account first. */
  | { type: 'push'; push: PushPayload };

export interface SharedPostOptions {
  sponsored?: boolean;
}

/** One consumer, and one waiting message while there is none. The newest of each wins. */
function createMailbox<Message extends unknown[]>() {
  let consumer: ((...message: Message) => void) | undefined;
  let waiting: Message | undefined;

  return {
    send(...message: Message) {
      if (consumer) consumer(...message);
      else waiting = message;
    },
    subscribe(next: (...message: Message) => void): Unsubscribe {
      const message = waiting;
      consumer = next;
      waiting = undefined;
      if (message) next(...message);
      return () => {
        if (consumer === next) consumer = undefined;
      };
    },
  };
}

const links = createMailbox<[link: PendingLink]>();
const sharedPosts = createMailbox<[postId: string, options?: SharedPostOptions]>();

/** Where the app itself was going when it was locked, which takes no tapped link's place. */
export const heldMoves = createMailbox<[move: () => void]>();

export const setPendingLink = links.send;
export const subscribePendingLink = links.subscribe;
export const subscribeSharedPost = sharedPosts.subscribe;

export function setPendingSharedPost(postId: string | null | undefined, options?: SharedPostOptions) {
  if (postId) sharedPosts.send(postId, options);
}

/** A link to a screen, with its parameters checked. */
export function screenLink<Name extends RouteName>(
  screen: Name,
  ...[params]: ParamsArgument<Name>
): ScreenLink {
  return { type: 'screen', screen, params };
}

/** Opens the social tab on a member's stories. The fresh `time` lets the same story be asked for twice. */
export const storyLink = (useId: string, storyId: string) =>
  screenLink(screens.bottomTab, {
    screen: screens.fennik,
    params: { useId, storyId, time: Date.now() },
  });
