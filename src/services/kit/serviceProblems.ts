import { readFailure } from '@/core/http/readFailure';

/** What food, rides and stays say in their own words. */
export interface ServiceTexts {
  notAvailable: string;
  offline: string;
  loadError: string;
}

/** The server has ended the service for the member, so trying again is of no use. */
export function isServiceOff(error: unknown): boolean {
  const { status, code = '' } = readFailure(error);
  return status === 403 && code.endsWith('_DISABLED');
}

/** The text for a service that is off or out of reach. Any other failure has the screen's own. */
export function outageText(error: unknown, texts: ServiceTexts): string | undefined {
  if (isServiceOff(error)) return texts.notAvailable;
  return readFailure(error).code === 'OFFLINE' ? texts.offline : undefined;
}
