import { requireOptionalNativeModule } from 'expo';

interface PhotoEditorOptions {
  path: string;
  stickers: string[];
}

interface PhotoEditorModule {
  open(options: PhotoEditorOptions): Promise<string | null>;
}

/** The native photo editor, a vendor kit that a build may lack. */
export const photoEditor = {
  /** Answers the path of the edited image. */
  async open(options: Partial<PhotoEditorOptions>): Promise<string> {
    const editor = requireOptionalNativeModule<PhotoEditorModule>('PhotoEditor');
    if (!editor) throw new Error('The photo editor is not available');
    const edited = await editor.open({ path: '', stickers: [], ...options });
    if (!edited) throw new Error('ERROR_UNKNOW');
    return edited;
  },
};
