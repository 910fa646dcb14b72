/*
 * Lists the parts of a quote and its total, and says below them why the nights can't be booked, if
 * so. All amounts come from the quote; nothing is added up here.
 */
import { formatEur } from '@/core/format/money/euros';
import { useLanguage } from '@/i18n/appLanguage';
import { usePack } from '@/i18n/usePack';
import type { StayQuote } from '@/services/stays/StayBooking';
import type { StaySelection } from '@/services/stays/stayDays';
import { staysStrings } from '@/services/stays/staysStrings';
import { useStayCounts } from '@/services/stays/useStayCounts';
import { FramedCard } from '@/ui/checkout/FramedCard';
import { Line } from '@/ui/checkout/Line';
import { Typography } from '@/ui/text/Typography';

interface Props {
  /**
   * `isBooked` is looked at before `available`: nights that the guest holds already are
   * unavailable too, and would otherwise read as taken by somebody else.
   */
  quote: StayQuote;
  days: StaySelection;
}

/** What the chosen nights cost. */
export function QuoteCard({ quote, days }: Props) {
  const strings = usePack(staysStrings);
  const language = useLanguage();
  // Counted by the quote, not from `days`, so the number shown is the one that the price was made
  // for.
  const nights = useStayCounts().nights(quote.nights);
  return (
    <FramedCard>
      <Line label={`${days.checkIn} → ${days.checkOut}`} value={nights} />
      <Line label={nights} value={formatEur(quote.nightsEur, language)} />
      <Line label={strings.cleaning} value={formatEur(quote.cleaningEur, language)} />
      <Line strong label={strings.total} value={formatEur(quote.totalEur, language)} />
      {quote.isBooked ? (
        // It may be for another number of guests than stands here, which a booking doesn't tell.
        <Typography variant="strong">{strings.datesOwn}</Typography>
      ) : (
        !quote.available && <Typography color="redText">{strings.datesTaken}</Typography>
      )}
    </FramedCard>
  );
}
