/*
 * Shows the ticket form until a ticket is filed, then the thanks in its place. The form state
 * lives here, above both views, so the email is still at hand once the form is gone.
 */
import { useStrings } from '@/i18n/useStrings';
import { HELP_EYEBROW } from '@/settings/help/HELP_EYEBROW';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { CustomLoader } from '@/ui/states/CustomLoader';

import { TicketForm } from './TicketForm';
import { TicketThanks } from './TicketThanks';
import { useTicketForm } from './useTicketForm';

export function Getintouch() {
  const strings = useStrings();
  const form = useTicketForm();

  // The test is for undefined because a filed ticket may have an empty number, which must still
  // lead to the thanks.
  return (
    <>
      <BrandScreen eyebrow={HELP_EYEBROW} title={strings.report} sending={form.sending}>
        {form.ticket === undefined ? (
          <TicketForm form={form} />
        ) : (
          <TicketThanks ticket={form.ticket} email={form.fields.email.trim()} />
        )}
      </BrandScreen>
      {form.sending.busy && <CustomLoader />}
    </>
  );
}
