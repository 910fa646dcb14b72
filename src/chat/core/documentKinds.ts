import type { PickedFile } from '@/platform/pickers';

/** What the document picker offers. */
export const DOCUMENT_TYPES = [
  'application/pdf',
  'application/msword',
  'application/vnd.openxmlformats-officedocument.wordprocessingml.document',
];

/** A picker may give no type, so the name counts too. */
export const documentKindOf = ({ mimeType, name }: Pick<PickedFile, 'mimeType' | 'name'>) =>
  mimeType.includes('pdf') || /\.pdf$/i.test(name) ? 'PDF' : 'DOC';
