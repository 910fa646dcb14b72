/*
 * Declares the params of the three AI video routes by merging them into RouteParams, and offers
 * one function per screen to open it.
 */
import type { PostMusic } from '@/core/media/PostMusic';
import type { Id } from '@/lib/sameId';
import { extraScreens } from '@/navigation/extraScreens';
import { navigate } from '@/navigation/navigate';
import type { ParamsOf } from '@/navigation/RouteParams';

import type { AiVideoAspect, AiVideoMode } from './AiVideo';
import type { AiVideoSource } from './studio/AiVideoSource';

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    AiVideoStudio:
      | { mode?: AiVideoMode; productId?: Id; photo?: AiVideoSource; music?: PostMusic | null }
      | undefined;
    /**
     * Ordering again sends the aspect along, so the new page has its shape before anything has
     * loaded.
     */
    AiVideoResult: { jobId: string; aspect?: AiVideoAspect };
    AiVideoList: undefined;
  }
}

export const openAiVideoStudio = (params?: ParamsOf<'AiVideoStudio'>) =>
  navigate(extraScreens.aiVideoStudio, params);

/**
 * Gives no aspect: VideoBox then goes by the remembered request or by what it measures.
 */
export const openAiVideoResult = (jobId: string) => navigate(extraScreens.aiVideoResult, { jobId });
export const openAiVideoList = () => navigate(extraScreens.aiVideoList);
