/*
 * Turns a statement table into a PDF or CSV file and opens the share sheet with it. Both makers
 * return the same shape of uri, title and MIME type, so sharing need not know the format.
 */
import { getPack } from '@/i18n/usePack';
import { files } from '@/platform/files';
import { htmlToPdf } from '@/platform/pdf';
import { share } from '@/platform/share';

import type { StatementRequest } from './StatementRequest';
import { statementStrings } from './statementStrings';
import { toCsv } from './toCsv';
import { toStatementHtml } from './toStatementHtml';

const MAX_NAME_LENGTH = 60;

/**
 * Each run of other characters becomes one underscore: `01/12/2025 – 15/12/2025` gives
 * `01_12_2025_15_12_2025`. The cut comes before the extension is added, so that survives a long
 * name.
 */
const fileNameOf = ({ title, periodLabel, fileBase = `${title}-${periodLabel}` }: StatementRequest) =>
  fileBase.replace(/[^A-Za-z\d.-]+/g, '_').slice(0, MAX_NAME_LENGTH);

async function generatePDF(request: StatementRequest) {
  const title = `${fileNameOf(request)}.pdf`;
  const uri = await htmlToPdf(toStatementHtml(request, getPack(statementStrings)), title);
  return { uri, title, mimeType: 'application/pdf' };
}

async function generateCsv(request: StatementRequest) {
  const title = `${fileNameOf(request)}.csv`;
  const uri = files.uriIn('documents', title);
  await files.write(uri, toCsv(request));
  return { uri, title, mimeType: 'text/csv' };
}

/** Resolves when the share sheet is done. */
export async function generateAndShareStatement(request: StatementRequest): Promise<void> {
  await share.file(await (request.format === 'pdf' ? generatePDF(request) : generateCsv(request)));
}
