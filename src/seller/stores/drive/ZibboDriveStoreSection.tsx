/*
 * Lets a seller switch the courier on for a store, set the radius and pick the collection point.
 * It holds no settings itself: the host calls useDriveSettings and passes the result in, the
 * controls report each edit through `change`, and the button sends them together with `save`. The
 * host can therefore save the same edits from a button of its own.
 */
import { compact } from 'es-toolkit';
import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import type { DrivePickup, ZibboDriveSettings } from '@/market/delivery/ZibboDriveApi';
import { sb } from '@/seller/kit/sb';
import { AddressSheet } from '@/services/address/AddressSheet';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { IconButton } from '@/ui/buttons/IconButton';
import { Icon } from '@/ui/icons/Icon';
import { FieldFrame } from '@/ui/inputs/FieldFrame';
import { FieldProblems } from '@/ui/inputs/FieldProblems';
import { RequiredMark } from '@/ui/inputs/RequiredMark';
import { Tag } from '@/ui/marks/Tag';
import { useSheet } from '@/ui/overlays/useSheet';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { BrandRow } from '@/ui/rows/BrandRow';
import { ListRow } from '@/ui/rows/ListRow';
import { LoadingState } from '@/ui/states/LoadingState';
import { P } from '@/ui/theme/P';

import { driveSettingsStrings } from './driveSettingsStrings';
import { toRadius, type useDriveSettings } from './useDriveSettings';

/**
 * Parts that are missing are left out, so a point without a city shows its address alone. With
 * neither, the coordinates stand in with five decimals: 41.4 and 2.17 become "41.40000, 2.17000".
 */
const pointText = ({ address, city, lat, lng }: DrivePickup) =>
  compact([address, city]).join(', ') || `${lat.toFixed(5)}, ${lng.toFixed(5)}`;

/**
 * Apart from the section, so that the controls can count on settings that have been loaded.
 */
interface FieldsProps {
  /**
   * What the server has, with the seller's unsaved edits laid over it.
   */
  settings: ZibboDriveSettings;
  /**
   * Taken from the hook, so that the two cannot drift apart.
   */
  change: ReturnType<typeof useDriveSettings>['change'];
}

/**
 * Each control passes on just the setting that it edits. Saving relies on this, since settings
 * that were not touched are taken from the server then.
 */
function Fields({ settings, change }: FieldsProps) {
  const strings = usePack(driveSettingsStrings);
  const sheet = useSheet();
  const { enabled, radiusKm, maxRadiusKm, pickup } = settings;
  // The result is held between 1 and the maximum: with at most 25, a step up from 10 gives 11, one
  // from 25 stays at 25, and one down from 1 stays at 1.
  const step = (by: number) => change({ radiusKm: toRadius(radiusKm + by, maxRadiusKm) });

  // A pickup point is marked as required only while the courier is on. The name "pickup" of the
  // frame must match the key that useDriveSettings gives its problem, or the text would not show
  // here.
  return (
    <>
      <BrandRow
        label={strings.setEnable}
        toggle={{ value: enabled, onValueChange: (value) => change({ enabled: value }) }}
      />
      <ListRow
        title={strings.setRadius}
        subtitle={fill(strings.setRadiusVal, { n: radiusKm })}
        action={
          <View style={styles.stepper}>
            <IconButton icon="minus" label={strings.less} onPress={() => step(-1)} />
            <Text style={sb.title}>{radiusKm}</Text>
            <IconButton icon="plus" label={strings.more} onPress={() => step(1)} />
          </View>
        }
      />
      <FieldFrame field="pickup" style={styles.frame}>
        <ListRow
          title={strings.setPickup}
          badges={enabled && <RequiredMark />}
          subtitle={pickup ? pointText(pickup) : strings.setPickupNone}
          leading={<Icon name="map-pin" color={pickup ? P.ink : P.mute} />}
          action={
            <BrandButton
              small
              variant="ghost"
              title={pickup ? strings.setPickupChange : strings.setPickupPick}
              onPress={sheet.open}
            />
          }
        />
      </FieldFrame>
      <AddressSheet
        {...sheet.props}
        title={strings.setPickup}
        near={pickup ?? undefined}
        onPick={({ line, city, lat, lng }) => {
          sheet.close();
          // A place without a city is stored with null. The edit replaces the whole pickup point,
          // so no part of the former one remains.
          change({ pickup: { lat, lng, address: line, city: city || null } });
        }}
      />
    </>
  );
}

interface Props {
  /**
   * Comes from the host, so that its own save button works on the same edits as the one in this
   * section.
   */
  drive: ReturnType<typeof useDriveSettings>;
  /** Draws the title in the way of its host. */
  renderTitle?: (title: string) => ReactNode;
  /**
   * Applied last, so it wins over the look of the card.
   */
  style?: StyleProp<ViewStyle>;
}

/** Whether a store offers deliveries on the same day, how far, and where the courier collects them. */
export function ZibboDriveStoreSection({ drive, renderTitle, style }: Props) {
  const strings = usePack(driveSettingsStrings);
  const { isHidden, settings, fields, hasChanged, change, save, saving } = drive;
  // This covers a service that is switched off, a load that failed and a store whose service has
  // ended. The title goes too, so the host needs no check of its own.
  if (isHidden) return null;

  // Without `renderTitle`, or when it gives nothing, the section draws its own heading. Settings
  // that are missing here are still on their way, since a failed load has hidden the section
  // already. `save` is called without arguments because its first one is a callback, and the press
  // event must not be taken for it.
  return (
    <View style={[sb.card, styles.card, style]}>
      {renderTitle?.(strings.setTitle) ?? (
        <View style={styles.title}>
          <Icon name="zap" color={P.redText} />
          <Text role="heading" style={sb.cardTitle}>
            {strings.setTitle}
          </Text>
        </View>
      )}
      {settings?.isTest && <Tag icon="flag" tone="warning" label={strings.setTestShop} />}
      <Text style={sb.meta}>{strings.setHint}</Text>
      {settings ? (
        <FieldProblems value={fields.shown}>
          <Fields settings={settings} change={change} />
        </FieldProblems>
      ) : (
        <LoadingState />
      )}
      {settings && (
        <BrandButton
          title={strings.setSave}
          disabled={!hasChanged}
          loading={saving.busy}
          onPress={() => save()}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: 10 },
  // It stands in a gap already.
  frame: { marginTop: 0 },
  title: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  stepper: { flexDirection: 'row', alignItems: 'center' },
});
