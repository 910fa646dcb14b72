/*
 * Gives the tags of known application statuses their tones.
 */
import type { Tone } from '@/ui/theme/tones';

export const STATUS_TONES: Partial<Record<string, Tone>> = {
  submitted: 'neutral',
  viewed: 'info',
  shortlisted: 'warning',
  hired: 'success',
  rejected: 'danger',
};
