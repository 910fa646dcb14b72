/*
 * Runs the Playwright tests with one retry, and turns the JSON report into an Outcome. The browser
 * and the web build have to be ready before the run starts.
 */
import type { JSONReport, JSONReportSpec, JSONReportSuite } from '@playwright/test/reporter';

import { ensureChromium } from './chromium.ts';
import { step } from './run.ts';
import { REPORT_FILE, runReported, type Outcome } from './runReported.ts';
import { ensureWebBuild } from './webBuild.ts';

/**
 * Suites nest, as with describe blocks inside a file, so the specs are gathered from every depth.
 */
const listSpecs = ({ specs, suites = [] }: JSONReportSuite): JSONReportSpec[] => [
  ...specs,
  ...suites.flatMap(listSpecs),
];

/** Runs all browser tests, and then once more, one after the other, those that failed. */
export async function runBrowserTests(): Promise<Outcome> {
  await ensureChromium();
  await ensureWebBuild();
  step('Browser tests');
  const { passed, report } = await runReported<JSONReport>(
    'playwright',
    ['test', '--retries=1', '--add-reporter=json'],
    { PLAYWRIGHT_JSON_OUTPUT_FILE: REPORT_FILE },
  );

  // Playwright calls a test flaky when it failed and then passed on a retry, so results[0] is the
  // failed attempt.
  const repeated = (report?.suites ?? []).flatMap(listSpecs).flatMap(({ file, line, title, tests }) =>
    tests
      .filter(({ status }) => status === 'flaky')
      .map(({ results }) => ({
        test: `e2e/${file}:${line} › ${title}`,
        error: results[0]?.errors[0]?.message ?? 'It gave no reason.',
      })),
  );
  // A zero exit status is not enough: the report must exist and count at least one test that went
  // as expected.
  return { passed: passed && report !== undefined && report.stats.expected > 0, repeated };
}
