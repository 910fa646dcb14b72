/*
 * Sends the report for the content named in the route's params, then tells the opener and moves on
 * to the thank-you screen. A failure raises an alert instead.
 */
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useSubmit } from '@/lib/useSubmit';
import { replace } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { useRouteParams } from '@/navigation/useRouteParams';
import { showAlert } from '@/platform/alert';
import { mayRepeat } from '@/ui/screen/mayRepeat';
import { outcomeText } from '@/ui/screen/outcomeText';

import type { ReportCategory } from './reportCategories';
import { reportStrings } from './reportStrings';
import { sendReport } from './sendReport';

export function useReportSubmit() {
  // `callBack` is split off so that `content` holds just the ids, which are both sent and used in
  // `what`. Without params it is empty.
  const { callBack, ...content } = useRouteParams(screens.ReportPage) ?? {};
  const common = useStrings();
  const strings = usePack(reportStrings);

  return useSubmit(
    async (category: ReportCategory) => {
      // With no id, `sendReport` makes no request and answers false, so `callBack` is not run.
      if (!(await sendReport(content, category))) return false;
      callBack?.();
      return true;
    },
    {
      what: ['report', content],
      mayRepeat,
      onError: (error) =>
        showAlert({
          title: '',
          message: outcomeText(error, strings.reportCatSendError),
          buttons: [{ text: common.ok }],
        }),
      onDone: () => replace(screens.ReportSuccessPage),
    },
  );
}
