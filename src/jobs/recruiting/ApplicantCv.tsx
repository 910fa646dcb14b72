/*
 * Downloads an applicant's CV as a PDF when its button is pressed and passes it to the share step.
 * The two ids address the request, while `cvFile` supplies just the size in the label.
 */
import { dotted } from '@/core/format/dotted';
import { readFailure } from '@/core/http/readFailure';
import { shareDownloadedPdf } from '@/core/media/shareDownloadedPdf';
import { CorvIn } from '@/jobs/client/CorvIn';
import type { CorvInCvFile } from '@/jobs/client/CorvInProfile';
import { useCorvInStrings } from '@/jobs/kit/useCorvInStrings';
import { cvSizeLabel } from '@/jobs/profile/cvFile';
import { useSubmit } from '@/lib/useSubmit';
import { IconButton } from '@/ui/buttons/IconButton';
import { toast } from '@/ui/toast';

/**
 * Typed as `unknown[]` so that `includes` accepts whatever `status` holds, even undefined when no
 * answer came.
 */
const NOT_THERE: unknown[] = [403, 404];

interface Props {
  jobId: string;
  applicationId: string;
  cvFile: CorvInCvFile;
}

/** Hands the CV that came with an application to another app. */
export function ApplicantCv({ jobId, applicationId, cvFile }: Props) {
  const { cvApplicantDownload, cvApplicantNone, cvDownloadFailed } = useCorvInStrings();
  // A 403 or 404 reads as "no CV here"; any other failure, such as a 500, gets the general
  // download message.
  const { submit: download, busy } = useSubmit(
    () => shareDownloadedPdf(() => CorvIn.jobs.applicantCvPdf(jobId, applicationId)),
    (error) =>
      toast.show(
        NOT_THERE.includes(readFailure(error).status) ? cvApplicantNone : cvDownloadFailed,
        toast.LONG,
      ),
  );

  return (
    <IconButton
      icon="download"
      variant="soft"
      size={18}
      label={dotted(cvApplicantDownload, cvSizeLabel(cvFile.size))}
      loading={busy}
      onPress={() => download()}
    />
  );
}
