import { shareDownloadedPdf } from '@/core/media/shareDownloadedPdf';
import { openWebUrl } from '@/core/openWebUrl';
import { useSubmit } from '@/lib/useSubmit';
import { toastError } from '@/money/bank/account/toastError';
import { Bank } from '@/money/bank/client/Bank';
import type { BankDocument } from '@/money/bank/client/BankConsents';
import { useT } from '@/money/bank/kit/useT';
import { StyleSheet, View } from '@/ui/primitives';

import { Link } from './Link';

interface Props {
  document: BankDocument;
  /** Of the link to the page. */
  label: string;
}

async function openDocument(url: string) {
  if (!(await openWebUrl(url))) toastError(undefined);
}

/** A document to read on the web, and to download where there is a PDF. */
export const DocumentLinks = ({ document: { url, pdfUrl }, label }: Props) => (
  <View style={styles.links}>
    <Link label={label} onPress={() => void openDocument(url)} />
    {pdfUrl && <PdfLink url={pdfUrl} />}
  </View>
);

function PdfLink({ url }: { url: string }) {
  const t = useT();
  const { submit, busy } = useSubmit(
    () => shareDownloadedPdf(() => Bank.termsPdf(url)),
    // The browser may still get at what could not be shared.
    () => void openDocument(url),
  );
  return <Link label={t('bqTermsPdf')} icon="download" busy={busy} onPress={submit} />;
}

const styles = StyleSheet.create({
  links: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 16 },
});
