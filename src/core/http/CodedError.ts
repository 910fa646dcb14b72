import { readRecord, type UnknownRecord } from '@/lib/read';

import type { Failure } from './readFailure';

/**
 * What the client of a service rejects with; each service that needs its own class extends it. It carries its
 * failure, which `readFailure` answers. One made without a failure is a refusal before anything was sent, and
 * its message is its code.
 */
export class CodedError extends Error {
  readonly failure: Failure;

  constructor(message: string, failure?: Partial<Failure>) {
    super(message);
    this.failure = { kind: 'refused', code: message, body: {}, ...failure, message };
  }

  get code(): string | undefined {
    return this.failure.code;
  }

  /** Missing when no answer came. */
  get status(): number | undefined {
    return this.failure.status;
  }

  /** Values for the placeholders of the code's text. */
  get args(): UnknownRecord {
    return readRecord(this.failure.body.args);
  }
}
