export class Refusal extends Error {
  readonly status: number;
  readonly body: object;

  constructor(status: number, code: string, details: object) {
    super(code);
    this.status = status;
    this.body = { error: code, code, message: code, ...details };
  }
}

/** Ends the request. The code goes out as `error`, `code` and `message`; `details` add to those or replace them. */
export function refuse(status: number, code: string, details: object = {}): never {
  throw new Refusal(status, code, details);
}

/** The value, or a 404 when there is none. */
export function found<T>(value: T | null | undefined, code = 'MODEL_NOT_FOUND'): T {
  return value ?? refuse(404, code);
}
