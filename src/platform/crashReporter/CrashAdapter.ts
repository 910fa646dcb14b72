/**
 * Sets the contract between the `crashReporter` face and the backend that takes its reports.
 * Breadcrumbs and the user are given ahead of time, while each captured message or error brings
 * its own context. `span` wraps work and must return its result.
 */
export type ReportLevel = 'debug' | 'info' | 'warning' | 'error' | 'fatal';

export interface Breadcrumb {
  category?: string;
  message: string;
  level?: ReportLevel;
  data?: Record<string, unknown>;
}

export interface ReportContext {
  level?: ReportLevel;
  tags?: Record<string, string | number | boolean | null | undefined>;
  extra?: Record<string, unknown>;
  fingerprint?: string[];
}

export interface CrashAdapter {
  start: () => void;
  setUser: (id: string | null) => void;
  addBreadcrumb: (breadcrumb: Breadcrumb) => void;
  captureMessage: (message: string, context: ReportContext) => void;
  captureException: (error: unknown, context: ReportContext) => void;
  span: <T>(options: { name: string; op?: string }, work: () => Promise<T>) => Promise<T>;
}
