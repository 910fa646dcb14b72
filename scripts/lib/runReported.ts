import { existsSync, mkdirSync, readFileSync, rmSync } from 'node:fs';
import path from 'node:path';

import { succeeds } from './run.ts';

export const REPORT_FILE = '.cache/tests.json';

/** A test that failed at first and then passed alone, with its first error. */
export interface Repeated {
  test: string;
  error: string;
}

export interface Outcome {
  passed: boolean;
  repeated: Repeated[];
}

/** Runs a test runner that writes a report. One that crashes leaves none, and has not passed. */
export async function runReported<Report>(command: string, args: string[], env?: Record<string, string>) {
  mkdirSync(path.dirname(REPORT_FILE), { recursive: true });
  rmSync(REPORT_FILE, { force: true });
  const passed = await succeeds(command, args, { env });
  if (!existsSync(REPORT_FILE)) return { passed: false };

  const report = JSON.parse(readFileSync(REPORT_FILE, 'utf8')) as Report;
  return { passed, report };
}
