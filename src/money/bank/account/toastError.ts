import { errText } from '@/money/bank/kit/errText';
import { getT } from '@/money/bank/kit/useT';
import { toast } from '@/ui/toast';

/** For `useSubmit`: says why something did not work. */
export const toastError = (error: unknown) => toast.show(errText(getT(), error));

export const toastErrorLong = (error: unknown) => toast.show(errText(getT(), error), toast.LONG);
