/*
 * Shows a form's message as a danger notice, or nothing without text.
 */
import { Notice } from '@/ui/states/Notice';

export function FormError({ message }: { message: string | undefined }) {
  return message ? <Notice tone="danger" message={message} /> : null;
}
