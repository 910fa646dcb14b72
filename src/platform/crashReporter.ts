import type { Breadcrumb, CrashAdapter, ReportContext } from './crashReporter/CrashAdapter';
import { leaveOut } from './crashReporter/leftOut';
import { stripSecrets } from './crashReporter/stripSecrets';

const { adapter }: { adapter: CrashAdapter } =
  process.env.EXPO_PUBLIC_SANDBOX === '1'
    ? require('./crashReporter/sandboxAdapter')
    : require('./crashReporter/sentryAdapter');

function quietly(report: () => void): void {
  try {
    report();
  } catch {
    // Reports are made from error paths, which a second failure must not cut short.
  }
}

/** Never throws, and strips tokens, keys, PINs and phrases from all that it is given. */
export const crashReporter = {
  start: (): void => quietly(adapter.start),

  setUser: (id: string | number | null): void =>
    quietly(() => adapter.setUser(id === null ? null : String(id))),

  addBreadcrumb: (breadcrumb: Breadcrumb): void =>
    quietly(() => adapter.addBreadcrumb(stripSecrets(breadcrumb))),

  /** Keeps the requests to this address out of every report, which names the member. */
  leaveOut: (url: string): void => quietly(() => leaveOut(url)),

  captureMessage: (message: string, context: ReportContext = {}): void =>
    quietly(() => adapter.captureMessage(stripSecrets(message), stripSecrets(context))),

  captureException: (error: unknown, context: ReportContext = {}): void =>
    quietly(() => adapter.captureException(stripSecrets(error), stripSecrets(context))),

  /** Times `work` and passes its result or failure on. */
  span: <T>(options: { name: string; op?: string }, work: () => Promise<T>): Promise<T> =>
    adapter.span(options, work),
};
