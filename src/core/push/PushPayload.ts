/** The `data` of a remote push. Every value arrives as text, and any of them may be missing. */
export type PushPayload = Readonly<Partial<Record<string, string>>>;
