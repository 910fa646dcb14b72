/*
 * Turns the steps of a link verification into crash reporter entries: breadcrumbs for normal
 * progress and for a dropped referral code, warnings for answers that were refused, malformed or
 * left without a user, and exceptions for attempts that threw. verifyReports closes over the token
 * length and returns the reporting functions; context adds the common tags and extras to warnings
 * and exceptions. Where a whole body is quoted, bodySlice first drops its token fields.
 */
import type { SignInData } from '@/accounts/session/SignInData';
import { readRecord, unwrapData } from '@/lib/read';
import { crashReporter } from '@/platform/crashReporter';

const FEATURE = 'auth.magic-link.verify';
const BODY_SLICE_LENGTH = 500;
const transport = 'fetch';

/** Once the body is a text, the reporter can no longer tell its tokens from the rest. */
function bodySlice(body: unknown) {
  // Matches the key name at every depth and in any letter case, so refreshToken and firebaseToken
  // go too; the value is not looked at.
  const withoutTokens = (key: string, value: unknown) => (/token/i.test(key) ? undefined : value);
  // The cut comes last, so the 500 characters are counted after the tokens are gone.
  return JSON.stringify(readRecord(body), withoutTokens).slice(0, BODY_SLICE_LENGTH);
}

function note(message: string, data: object) {
  crashReporter.addBreadcrumb({ category: FEATURE, level: 'info', message, data: { ...data, transport } });
}

export type VerifyReports = ReturnType<typeof verifyReports>;

/** What the crash reporter learns of one verification. Of the link's token it gets the length alone. */
export function verifyReports(tokenLength: number) {
  // The common fields come after the spread, so a caller's tags and extras cannot override them.
  const context = (tags: object, extra: object) => ({
    tags: { ...tags, feature: FEATURE, transport },
    extra: { ...extra, tokenLength, transport },
  });
  const warn = (message: string, tags: object, extra: object = {}) =>
    crashReporter.captureMessage(message, { level: 'warning', ...context(tags, extra) });

  return {
    attempt: (url: string, attempt: number) => note('verifyMagicLink attempt', { tokenLength, url, attempt }),

    refRejected: () =>
      crashReporter.addBreadcrumb({
        category: 'auth.magic-link',
        level: 'warning',
        message: 'verify:ref-rejected-retrying-without',
        data: { status: 422 },
      }),

    refused(kind: string, status: number, body: unknown) {
      const { message: serverMessage, error: serverError } = readRecord(body);
      warn(
        `magic-link verify HTTP ${status}`,
        { kind, status },
        { status, serverMessage, serverError, bodySlice: bodySlice(body) },
      );
    },

    malformed(body: unknown) {
      const data = readRecord(unwrapData(body));
      warn(
        'magic-link verify: malformed 200 response',
        { kind: 'malformed-200' },
        {
          responseKeys: Object.keys(readRecord(body)),
          dataKeys: Object.keys(data),
          hasToken: Boolean(data.token),
          hasUser: Boolean(data.user),
          bodySlice: bodySlice(body),
        },
      );
    },

    userMissing: () => warn('magic-link verify: user hydration failed', { kind: 'hydration-failed' }),

    // Tokens are reported as present or absent, not by value.
    verified: ({ token, user, refreshToken }: SignInData, body: unknown) =>
      note('verifyMagicLink OK', {
        hasToken: Boolean(token),
        hasUser: Boolean(user),
        hasRefreshToken: Boolean(refreshToken),
        hasFirebaseToken: Boolean(readRecord(unwrapData(body)).firebaseToken),
      }),

    unanswered(
      error: unknown,
      {
        retryable,
        willRetry,
        ...facts
      }: { isAbort: boolean; retryable: boolean; willRetry: boolean; attempt: number; maxAttempts: number },
    ) {
      // What is left in facts, isAbort and the attempt numbers, goes to the extras, while
      // retryable and willRetry become tags.
      const { name: errorName, message: errorMessage } = readRecord(error);
      const status = facts.isAbort ? 'timeout' : 'no-status';
      // Runs for every attempt that throws, so three network failures in a row leave three
      // exceptions, the last with willRetry false.
      crashReporter.captureException(
        error,
        context({ kind: 'unknown', status, retryable, willRetry }, { ...facts, errorName, errorMessage }),
      );
    },
  };
}
