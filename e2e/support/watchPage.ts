import type { Page } from '@playwright/test';

const LOCAL_HOSTS = new Set(['127.0.0.1', 'localhost', '[::1]', '']);

export interface Problem {
  kind: 'page error' | 'console error' | 'outside request';
  text: string;
}

/** Reports whatever a healthy app never does. */
export function watchPage(page: Page, report: (problem: Problem) => void) {
  page.on('pageerror', (error) => report({ kind: 'page error', text: error.stack ?? error.message }));
  page.on('console', (message) => {
    // Chromium logs this for every refused request, which many journeys cause on purpose.
    if (message.type() === 'error' && !message.text().startsWith('Failed to load resource'))
      report({ kind: 'console error', text: message.text() });
  });
  page.on('request', (request) => {
    if (!LOCAL_HOSTS.has(new URL(request.url()).hostname))
      report({ kind: 'outside request', text: request.url() });
  });
}
