import { readFailure } from '@/core/http/readFailure';
import { shareDownloadedPdf } from '@/core/media/shareDownloadedPdf';
import { getLanguage } from '@/i18n/appLanguage';
import { CorvIn } from '@/jobs/client/CorvIn';
import { useCorvInStrings } from '@/jobs/kit/useCorvInStrings';
import { useSubmit } from '@/lib/useSubmit';
import { toast } from '@/ui/toast';

const FORBIDDEN = 403;

/** Hands the CV that the server makes of a profile to another app: the own one without `userId`. */
export function useCvExport(userId?: string) {
  const strings = useCorvInStrings();
  return useSubmit(
    () => shareDownloadedPdf(() => CorvIn.cvPdf(userId, getLanguage())),
    (error) =>
      toast.show(
        readFailure(error).status === FORBIDDEN ? strings.cvNoRelation : strings.cvExportFailed,
        toast.LONG,
      ),
  );
}
