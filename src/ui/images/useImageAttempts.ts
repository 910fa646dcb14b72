import { readRecord, readText } from '@/lib/read';
import { useAttempts } from '@/lib/useAttempts';

interface Options<Loaded, Failed> {
  source?: unknown;
  onLoad?: ((event: Loaded) => void) | null;
  onError?: ((event: Failed) => void) | null;
}

const addressOf = (source: unknown) => readText(readRecord(source).uri);

/** Has the image of either library ask again for what it could not load, and tell of that once. */
export function useImageAttempts<Loaded, Failed>(
  { source, onLoad, onError }: Options<Loaded, Failed>,
  messageOf: (event: Failed) => string,
) {
  const { attempt, isMissing, noteLoaded, noteFailed } = useAttempts(addressOf(source));
  return {
    attempt,
    events: {
      onLoad(event: Loaded) {
        noteLoaded();
        onLoad?.(event);
      },
      onError(event: Failed) {
        noteFailed(messageOf(event));
        if (!isMissing) onError?.(event);
      },
    },
  };
}
