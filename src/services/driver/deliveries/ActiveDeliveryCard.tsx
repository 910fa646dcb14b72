/*
 * Shows a courier the running delivery and the button that moves it on. The job's status picks the
 * next step, and that step decides the heading, the highlighted stop, the code field and the
 * button's text. What is typed and pressed goes to the panel handed in, whose hook sends the step
 * and hands back the changed job. The timeline below is worked out from the same status.
 */
import { compact } from 'es-toolkit';

import { dotted } from '@/core/format/dotted';
import { usePack } from '@/i18n/usePack';
import { typedDigits } from '@/lib/amount';
import type { DeliveryJob } from '@/services/driver/DeliveryJob';
import { deliveryJobStrings } from '@/services/driver/deliveryJobStrings';
import { driverStepIndex, nextDriverStep } from '@/services/driver/deliverySteps';
import { Stop } from '@/services/driver/jobs/Stop';
import { TestBadge } from '@/services/embed/TestBadge';
import { Timeline } from '@/services/embed/Timeline';
import { BigButton } from '@/ui/buttons/BigButton';
import { FramedCard } from '@/ui/checkout/FramedCard';
import { BrandField } from '@/ui/inputs/BrandField';
import { StyleSheet } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';

import type { useDelivery } from './useDelivery';
import { pickupName, useJobWords } from './useJobWords';
import { ZibboInfo } from './ZibboInfo';

interface Props {
  job: DeliveryJob;
  /**
   * Comes from the caller, so the field and the button here work on the same code and the same
   * sending as the hook that holds the job.
   */
  panel: ReturnType<typeof useDelivery>;
}

/** The delivery in hand, with the one thing to do next. */
export function ActiveDeliveryCard({ job, panel }: Props) {
  const strings = usePack(deliveryJobStrings);
  const words = useJobWords(job);
  const { status, parcel, pickup, dropoff, notes, isTest } = job;
  // Undefined for a status outside the step table. Then there is no button, no code field and no
  // highlighted stop, and the heading falls back to the pickup text.
  const step = nextDriverStep(status);
  // Counts the timeline steps behind the courier. ACCEPTED gives 0, so nothing is done or current.
  // PICKED_UP gives 2: indexes 0 and 1 are done, and index 1 is the current one.
  const reached = driverStepIndex(status);
  // Keyed by the step's action, so a new action in the step table needs a text here too. Only the
  // arrival differs between a shop and a restaurant.
  const stepTexts = {
    arrived: words.arrive,
    pickedUp: strings.dStepPicked,
    delivered: strings.dStepDelivered,
  };

  return (
    <>
      <FramedCard style={styles.card}>
        {isTest && <TestBadge label={strings.dTestNoPay} />}
        <Typography role="heading" variant="title">
          {strings.dActive}
        </Typography>
        <Typography variant="strong" color="redText">
          {step?.target === 'dropoff' ? strings.dGoDropoff : words.goToPickup}
        </Typography>
        {parcel && <ZibboInfo parcel={parcel} />}
        <Stop
          icon={parcel ? 'shopping-bag' : 'coffee'}
          title={words.pickup}
          text={dotted(pickupName(job), pickup.address)}
          on={step?.target === 'pickup'}
          navigation={{ label: strings.dNavigate, ...pickup }}
        />
        <Stop
          icon="map-pin"
          title={compact([strings.dDropoff, dropoff.name && `${strings.dCustomer}: ${dropoff.name}`]).join(
            ' · ',
          )}
          text={dropoff.address}
          on={step?.target === 'dropoff'}
          navigation={{ label: strings.dNavigate, ...dropoff }}
        />
        {notes ? <Typography>{`${strings.dNotes}: ${notes}`}</Typography> : null}
        {step?.needsCode && (
          <BrandField
            label={strings.dEnterCode}
            keyboardType="number-pad"
            value={panel.code}
            onChangeText={(typed) => panel.setCode(typedDigits(typed))}
          />
        )}
        {step && (
          <BigButton
            title={stepTexts[step.action]}
            loading={panel.stepping.busy}
            onPress={panel.stepping.submit}
          />
        )}
        <Typography variant="caption">{strings.dSharing}</Typography>
      </FramedCard>
      <Timeline
        steps={[words.arrived, strings.dLblPicked, strings.dLblDelivered].map((label, index) => ({
          key: label,
          label,
          done: index < reached,
          current: index === reached - 1,
        }))}
      />
    </>
  );
}

const styles = StyleSheet.create({ card: { gap: 10 } });
