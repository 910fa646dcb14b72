import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';

export const openJob = (jobId: string) => navigate(screens.corvinJob, { jobId });

/** Opens the editor with nothing in it. Parameters, even none, keep it apart from the list of the own posts. */
export const writeJob = () => navigate(screens.corvinPostJob, {});
