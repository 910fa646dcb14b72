/*
 * Puts a three-dot button on an ad and opens a sheet for hiding it, reporting it or managing the
 * data behind ads. Each choice first closes the sheet and then acts. Hiding and reporting both end
 * in hideAd, and only reporting asks for confirmation.
 */
import { hideAd } from '@/ads/delivery/adDelivery';
import type { AdItem } from '@/ads/delivery/AdItem';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { confirmAlert } from '@/platform/confirmAlert';
import { IconButton } from '@/ui/buttons/IconButton';
import { BrandActionSheet } from '@/ui/overlays/BrandActionSheet';
import { BrandSheetRow } from '@/ui/overlays/BrandSheetRow';
import { useSheet } from '@/ui/overlays/useSheet';

import { adStrings } from './adStrings';

interface Props {
  ad: AdItem;
  /** Closes a window that covers the app, before a screen opens under it. */
  onLeave?: () => void;
  /**
   * Changes only the look of the button, for ads whose menu lies on the picture.
   */
  overMedia?: boolean;
}

/** The three dots of an ad, with all that a member can do about it. */
export function AdMenu({ ad, onLeave, overMedia }: Props) {
  const strings = usePack(adStrings);
  const { cancel } = useStrings();
  const menu = useSheet();

  function manageData() {
    // Must come before navigate, or the new screen would open beneath the window that still covers
    // the app.
    onLeave?.();
    navigate(screens.adsDemographics);
  }

  async function report() {
    const isSure = await confirmAlert({
      title: strings.adReport,
      message: strings.adReportConfirm,
      cancelText: cancel,
      confirmText: strings.adReport,
      destructive: true,
    });
    // The second argument sets a report apart from a plain hide. Without agreement nothing happens
    // and the ad stays.
    if (isSure) await hideAd(ad, true);
  }

  // Both the report and the hide run after the sheet has closed, so the alert does not have to
  // open over it. An advertiser without an account name gets the general heading.
  return (
    <>
      <IconButton
        icon="more-horizontal"
        label={strings.adOptions}
        variant={overMedia ? 'overMedia' : 'plain'}
        onPress={menu.open}
      />
      <BrandActionSheet
        {...menu.props}
        eyebrow={ad.advertiser.accountName || strings.adOptions}
        cancelLabel={cancel}
        danger={
          <BrandSheetRow
            danger
            last
            icon="flag"
            label={strings.adReport}
            onPress={() => menu.closeThen(() => void report())}
          />
        }
      >
        <BrandSheetRow
          icon="eye-off"
          label={strings.adHide}
          onPress={() => menu.closeThen(() => void hideAd(ad))}
        />
        <BrandSheetRow
          last
          icon="sliders"
          label={strings.adManageData}
          onPress={() => menu.closeThen(manageData)}
        />
      </BrandActionSheet>
    </>
  );
}
