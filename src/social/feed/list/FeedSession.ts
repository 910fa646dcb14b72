import { createRef } from 'react';

import { createSuggestions } from '@/social/feed/suggestions/createSuggestions';
import type { PostSheetsHandle } from '@/social/post/sheets/PostSheets';

import { createFeed, type FeedOptions } from './createFeed';
import { createFeedActions } from './createFeedActions';

/** All that a row needs. It never changes, so a row redraws only for what it subscribes to. */
export type FeedSession = ReturnType<typeof createFeedSession>;

export function createFeedSession(options: FeedOptions) {
  const feed = createFeed(options);
  const suggestions = createSuggestions();
  return {
    feed,
    suggestions,
    actions: createFeedActions(feed, suggestions),
    sheets: createRef<PostSheetsHandle>(),
    isHomepage: options.isHomepage,
  };
}
