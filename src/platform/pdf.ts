import { printToFileAsync } from 'expo-print';

import { safeName } from '@/lib/fileNames';
import { files } from '@/platform/files';

/** Lays a page of HTML out on A4 and answers the address of the PDF, which is called `fileName`. */
export type HtmlToPdf = (html: string, fileName: string) => Promise<string>;

const A4_POINTS = { width: 595, height: 842 };

export const htmlToPdf: HtmlToPdf = async (html, fileName) => {
  const printed = await printToFileAsync({ html, ...A4_POINTS });
  const uri = files.uriIn('cache', safeName(fileName));
  await files.copy(printed.uri, uri);
  await files.remove(printed.uri);
  return uri;
};
