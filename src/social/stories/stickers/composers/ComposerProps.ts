/** A composer never closes itself: the editor hides it once it has taken the result. */
export interface ComposerProps<Initial, Result = Initial> {
  visible: boolean;
  /** What is being edited; nothing for a new sticker. */
  initial?: Initial;
  onClose: () => void;
  onDone: (result: Result) => void;
}
