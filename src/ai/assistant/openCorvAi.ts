/*
 * Opens the assistant's screen by its route, without any parameters.
 */
import { extraScreens } from '@/navigation/extraScreens';
import { navigate } from '@/navigation/navigate';

export const openCorvAi = () => navigate(extraScreens.corvAi);
