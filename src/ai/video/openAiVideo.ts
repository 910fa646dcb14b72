import type { PostMusic } from '@/core/media/PostMusic';
import { extraScreens } from '@/navigation/extraScreens';
import { navigate } from '@/navigation/navigate';
import type { ParamsOf } from '@/navigation/RouteParams';

import type { AiVideoAspect, AiVideoMode } from './AiVideo';

interface LocalPhoto {
  path: string;
  type?: string;
  fileName?: string;
  width?: number;
  height?: number;
}

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    AiVideoStudio:
      | { mode?: AiVideoMode; productId?: string | number; photo?: LocalPhoto; music?: PostMusic | null }
      | undefined;
    AiVideoResult: { jobId: string; aspect?: AiVideoAspect };
  }
}

export const openAiVideoStudio = (params?: ParamsOf<'AiVideoStudio'>) =>
  navigate(extraScreens.aiVideoStudio, params);
