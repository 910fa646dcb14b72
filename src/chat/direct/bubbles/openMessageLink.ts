import { readLinkId } from '@/core/links/parseLinks';
import { Link } from '@/core/links/shareLinks';
import { openWebUrl } from '@/core/openWebUrl';
import { splitUrl } from '@/lib/splitUrl';
import { navigate } from '@/navigation/navigate';
import { resetFennik } from '@/navigation/resets';
import { screens } from '@/navigation/screens';

const OPEN_DELAY_MS = 200;

const OPENERS = new Map<string, (id: string, storyId: string) => void>([
  [Link.profile, (userId) => navigate(screens.profileHubView, { userId })],
  [Link.store, (storeId) => navigate(screens.classicHair, { storeId })],
  [Link.post, (id) => navigate(screens.comments, { item: { id } })],
  [`${Link.userId}&${Link.story}`, resetFennik],
]);

/** The path of a share link is "kind=id", or two such pairs joined by "&". */
export function shareTargetOf(url: string): { kind: string; ids: string[] } | undefined {
  const pairs = (splitUrl(url)?.path ?? '')
    .slice(1)
    .split('&')
    .map((pair) => pair.split('='));
  const ids = pairs.flatMap((pair) => (pair.length === 2 && readLinkId(pair[1])) || []);
  return ids.length === pairs.length ? { kind: pairs.map(([name]) => name).join('&'), ids } : undefined;
}

function handleInternalLink(url: string): void {
  const { kind = '', ids: [id = '', storyId = ''] = [] } = shareTargetOf(url) ?? {};
  const open = OPENERS.get(kind);
  if (open) setTimeout(() => open(id, storyId), OPEN_DELAY_MS);
}

/** The app's own share links open their screen; any other address goes to the system. */
export function openMessageLink(url: string): void {
  if (url.startsWith(`${Link.BaseLink}/`)) handleInternalLink(url);
  else void openWebUrl(url);
}
