import { env } from '@/env';
import { splitUrl } from '@/lib/splitUrl';
import { openPlace } from '@/maps/places/openPlace';
import { readVenue } from '@/maps/places/Place';
import { extraScreens } from '@/navigation/extraScreens';
import { navigate, push } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import type { StoryLayer } from '@/social/stories/layers/StoryLayer';
import type { AddYoursEntry } from '@/social/stories/stickers/StickerState';

// Another member wrote what a sticker holds, so nothing in it is taken on trust.

const isDigits = (id: string) => /^\d+$/.test(id);

export interface OutsideLink {
  url: string;
  /** Of `url` itself, whatever the sticker claims. */
  host: string;
}

function secureLink(url: string): OutsideLink | undefined {
  const host = /^https:\/\/\S+$/i.test(url) ? splitUrl(url)?.host : undefined;
  return host ? { url, host } : undefined;
}

/** The address that a sticker may open outside the app. */
export function outsideLinkOf(sticker: StoryLayer): OutsideLink | undefined {
  if (sticker.kind === 'link' || sticker.kind === 'donation') return secureLink(sticker.url);
  const song = sticker.kind === 'spotify' ? secureLink(sticker.track.url) : undefined;
  return song?.host === env.musicPlayerHost ? song : undefined;
}

/** The step to the screen that a sticker leads to. */
export function screenStepOf(sticker: StoryLayer): (() => void) | undefined {
  switch (sticker.kind) {
    case 'location':
      return () => openPlace(readVenue(sticker.venue));
    case 'hashtag':
      return () => navigate(screens.hashtagScr, { data: { name: `#${sticker.tag}` } });
    case 'mention':
      return isDigits(sticker.userId)
        ? () => push(screens.profileHubView, { userId: sticker.userId })
        : undefined;
    case 'music':
      return () => navigate(extraScreens.musicSoundPage, sticker.music);
    default:
      return undefined;
  }
}

/** An "Add yours" chain, named by the story and the sticker that started it. */
export interface AddYoursChain {
  storyId: string;
  stickerId: string;
  prompt: string;
}

export function chainOf(storyId: string, sticker: StoryLayer<'addYours'>): AddYoursChain | undefined {
  const chain = {
    storyId: sticker.chainStoryId ?? storyId,
    stickerId: sticker.chainStickerId ?? sticker.id,
    prompt: sticker.prompt,
  };
  return isDigits(chain.storyId) ? chain : undefined;
}

export const joinChain = (addYours: AddYoursChain) => navigate(screens.createStory, { addYours });

export function openChainEntry({ story, user }: AddYoursEntry, isMine: boolean) {
  navigate(screens.Yourstory, {
    data: [story],
    readOnly: !isMine,
    userProfile: { ...user, firstName: user.fullName ?? user.username, lastName: undefined },
  });
}
