/*
 * Chooses between a plain notice and an error with a retry, by the kind of failure.
 */
import { EmptyState } from '@/ui/states/EmptyState';
import { ErrorState } from '@/ui/states/ErrorState';

import { isServiceOff, outageText, type ServiceTexts } from './serviceProblems';

interface Props {
  error: unknown;
  texts: ServiceTexts;
  onRetry: () => unknown;
}

/** In place of what a service could not load. */
export function ServiceProblem({ error, texts, onRetry }: Props) {
  // Comes first, so that a service that is off offers no retry.
  if (isServiceOff(error)) return <EmptyState icon="slash" title={texts.notAvailable} />;
  return <ErrorState error={error} message={outageText(error, texts) ?? texts.loadError} onRetry={onRetry} />;
}
