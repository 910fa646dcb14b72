/*
 * Runs Jest, and runs the failed files a second time in a single process, to tell passing trouble
 * from lasting failures. The errors shown for a mended file come from the first run, whose report
 * is in memory by the time the second overwrites it.
 */
import path from 'node:path';

import { step } from './run.ts';
import { REPORT_FILE, runReported, type Outcome } from './runReported.ts';

interface TestFile {
  name: string;
  status: string;
  message: string;
  assertionResults: { status: string; fullName: string; failureMessages: string[] | null }[];
}

async function jest(...args: string[]) {
  const { passed, report } = await runReported<{ testResults: TestFile[] }>('jest', [
    '--json',
    `--outputFile=${REPORT_FILE}`,
    ...args,
  ]);
  // Without a report the list is empty, and a run of no files does not pass.
  const files = report?.testResults ?? [];
  return { passed: passed && files.length > 0, files };
}

function listFailures({ name, message, assertionResults }: TestFile) {
  const file = path.relative('', name);
  const failures = assertionResults.filter(({ status }) => status === 'failed');
  // A file that could not run at all has no tests.
  if (failures.length === 0) return [{ test: file, error: message }];
  return failures.map(({ fullName, failureMessages }) => ({
    test: `${file} › ${fullName}`,
    error: failureMessages?.[0] ?? message,
  }));
}

/** Runs all Jest tests, and then once more, one after the other, the files that failed. */
export async function runJest(): Promise<Outcome> {
  step('Jest');
  const first = await jest();
  const failed = first.files.filter(({ status }) => status === 'failed');
  // Jest can fail without naming a failed file, as when it crashes. Then there is nothing to
  // repeat, and the run stays failed.
  if (first.passed || failed.length === 0) return { passed: first.passed, repeated: [] };

  step('Running again, alone, what failed');
  const second = await jest('--runInBand', '--runTestsByPath', ...failed.map(({ name }) => name));
  const mended = new Set(second.files.filter(({ status }) => status === 'passed').map(({ name }) => name));
  // Each failed file must be seen to pass. If two failed and the second report shows one of them
  // as passed, the run fails, but that one is still listed as repeated.
  return {
    passed: second.passed && failed.every(({ name }) => mended.has(name)),
    repeated: failed.filter(({ name }) => mended.has(name)).flatMap(listFailures),
  };
}
