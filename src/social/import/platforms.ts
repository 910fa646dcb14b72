/*
 * Lists the supported platforms once, so that the type and the check of unknown values cannot
 * drift apart.
 */
import { readOneOf } from '@/lib/read';

export const SOCIAL_PLATFORMS = ['instagram', 'x', 'tiktok'] as const;

export type SocialPlatform = (typeof SOCIAL_PLATFORMS)[number];

export const PLATFORM_LABEL = { instagram: 'Instagram', x: 'X', tiktok: 'TikTok' } as const;
export const PLATFORM_ICON = { instagram: 'instagram', x: 'twitter', tiktok: 'music' } as const;

export const readPlatform = (value: unknown) => readOneOf(value, SOCIAL_PLATFORMS);
