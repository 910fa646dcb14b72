import { extraScreens } from '@/navigation/extraScreens';
import { navigate } from '@/navigation/navigate';

/** The assistant sends a `question` once, as the member's own message. */
export const openCorvAi = (params?: { question?: string }) => navigate(extraScreens.corvAi, params);
