/*
 * Takes in links from outside along two paths: plain URLs go to handleUrl, both the starting one
 * and later ones, while attribution records leave behind a pending referral code and a pending
 * shared post.
 */
import { runTasks } from '@/app/startUp/runTasks';
import { readLinkId } from '@/core/links/parseLinks';
import { storePendingRefCode } from '@/core/referral/pendingRefCode';
import { readId, readText, type UnknownRecord } from '@/lib/read';
import { setPendingSharedPost } from '@/navigation/pendingLinks';
import { attribution } from '@/platform/attribution';
import { links } from '@/platform/links';

import { handleUrl } from './handleUrl';

/** Handles the link that started the app and every later one. */
export function watchIncomingLinks() {
  runTasks(async () => {
    const url = await links.initial();
    if (url) await handleUrl(url);
  });
  return links.subscribe((url) => runTasks(() => handleUrl(url)));
}

export function handleAttribution(data: UnknownRecord) {
  if (data['+non_branch_link'] || !data['+clicked_branch_link']) return;

  void storePendingRefCode(readId(data.ref));
  // The post id in data.postId comes first, and the identifier stands in when it is missing:
  // 'getPost-42' gives '42', other text gives undefined.
  const fromIdentifier = /^getPost-(.+)$/.exec(readText(data.$canonical_identifier) ?? '')?.[1];
  setPendingSharedPost(readLinkId(readId(data.postId) ?? fromIdentifier));
}

export const watchAttribution = () => attribution.subscribe(handleAttribution);
