/** A failure to prepare a video, with the step at which it happened. */
export class MediaError extends Error {
  readonly stage: string;

  constructor(message: string, stage: string, cause: unknown) {
    super(message, { cause });
    this.stage = stage;
  }
}
