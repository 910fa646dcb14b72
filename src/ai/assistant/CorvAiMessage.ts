import { timedId } from '@/lib/phoneIds';
import { readId, readIfRecord, readList, readOneOf, readText } from '@/lib/read';

/** A button that takes the member to a screen. The ids are those of `corvAiActions`. */
export interface CorvAiAction {
  id: string;
  label: string;
}

export interface CorvAiMessage {
  /** Made on this phone. */
  id: string;
  role: 'user' | 'assistant';
  content: string;
  actions?: CorvAiAction[];
  /** The answer never came, and `content` says why. */
  error?: true;
}

export const readCorvAiActions = (value: unknown) =>
  readList(value, (item) =>
    readIfRecord(item, ({ id, label }): CorvAiAction | undefined =>
      typeof id === 'string' ? { id, label: readText(label) ?? '' } : undefined,
    ),
  );

export const readCorvAiMessage = (value: unknown) =>
  readIfRecord(value, ({ id, role, content, actions, error }): CorvAiMessage | undefined =>
    typeof content === 'string'
      ? {
          id: readId(id) ?? newCorvAiId(),
          role: readOneOf(role, ['user', 'assistant']) ?? 'assistant',
          content,
          actions: readCorvAiActions(actions),
          ...(error === true && { error }),
        }
      : undefined,
  );

export const newCorvAiId = () => `ca-${timedId(6)}`;
