/*
 * Connects the tiles of the sticker sheet to the editor. Clock, date, emoji and label tiles add a
 * layer at once, weather and photo tiles first wait for data, and the others open a sheet of their
 * own. Layers go out through `onAdd`, and which sheet is visible is decided by the shared `sheets`
 * state.
 */
import { noop } from 'es-toolkit';

import { writeDate } from '@/core/format/intl';
import { useLocale } from '@/i18n/appLanguage';
import { getPack } from '@/i18n/usePack';
import { getStrings } from '@/i18n/useStrings';
import { useLoad } from '@/lib/useLoad';
import { useNow } from '@/lib/useNow';
import { safeNavigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { showAlert } from '@/platform/alert';
import { storyEditorStrings } from '@/social/stories/editor/storyEditorStrings';
import type { WorkEdits } from '@/social/stories/editor/useStoryWork';
import type { LayerContent } from '@/social/stories/layers/StoryLayer';
import { isLinkAction, type StickerAction } from '@/social/stories/stickers/sheet/stickerCatalogue';
import { StickerSheet } from '@/social/stories/stickers/sheet/StickerSheet';
import { fetchStickerConfig } from '@/social/stories/stickers/stickerApi';
import { useAfterHidden } from '@/ui/overlays/useAfterHidden';

import { pickPhotos } from './pickedStickers';
import type { Sheets } from './useEditorSheets';
import { useWeather } from './useWeather';

const CLOCK_TICK_MS = 10_000;

/**
 * `toTimeString` starts with a 24-hour local time, so 09:05:30 is cut after five characters to
 * "09:05".
 */
const clockTimeOf = (date: Date) => date.toTimeString().slice(0, 'HH:mm'.length);

/**
 * Runs from a callback, where hooks cannot be called, so the texts come from `getPack` and
 * `getStrings`.
 */
function explainLinksLocked() {
  const strings = getPack(storyEditorStrings);
  showAlert({
    title: strings.seLinkLockedTitle,
    message: strings.seLinkLockedText,
    buttons: [
      { text: getStrings().cancel, style: 'cancel' },
      { text: strings.seGetVerified, onPress: () => safeNavigate(screens.profileVerification) },
    ],
  });
}

/** The sticker sheet, and what each of its tiles does. */
export function StickerChooser({ sheets, onAdd }: { sheets: Sheets; onAdd: WorkEdits['addLayer'] }) {
  const sheet = sheets.propsOf('stickers');
  const { closeThen, onHidden } = useAfterHidden(sheets.close);
  const { weather, askForWeather } = useWeather();
  const now = new Date(useNow(CLOCK_TICK_MS, Date.now));
  const dateLabel = writeDate(now, useLocale(), { day: 'numeric', month: 'short', year: 'numeric' });

  // Without an answer links are offered: the server checks each one anyway.
  const config = useLoad(['story-sticker-config'], fetchStickerConfig).data;
  const linksLocked = config?.canUseLinks === false;

  // `sheet.onClose` closes the sticker sheet only if it is still the one shown. A weather reading
  // that arrives after the member has opened another sheet therefore adds its layer without
  // closing that one.
  function add(content: LayerContent) {
    sheet.onClose();
    onAdd(content);
  }

  // No reading means that the request failed or another is still running. Nothing is added then,
  // and the sheet stays open.
  async function addWeather() {
    const reading = await askForWeather();
    if (reading) add({ kind: 'weather', ...reading, unit: 'C' });
  }

  function onAction(key: StickerAction) {
    // Checked before the switch, so a locked link tile never reaches `sheets.open` below.
    if (linksLocked && isLinkAction(key)) return closeThen(explainLinksLocked);
    switch (key) {
      case 'clock':
        // Reads the clock anew, because `now` dates from the last render and the layer should
        // carry the time of the tap.
        return add({ kind: 'clock', time: clockTimeOf(new Date()), style: 'flip' });
      case 'date':
        return add({ kind: 'date', label: dateLabel, style: 'stamp' });
      case 'weather':
        return void addWeather();
      case 'photo':
        sheets.close();
        // A photo that cannot be read ends the pick; those before it stay.
        return void pickPhotos(onAdd).catch(noop);
      default:
        // The remaining keys double as sheet names, except that "location" opens "place". Opening
        // replaces the sheet shown, so no close is needed first.
        return sheets.open(key === 'location' ? 'place' : key);
    }
  }

  return (
    <StickerSheet
      {...sheet}
      onHidden={onHidden}
      linksLocked={linksLocked}
      linksHidden={config?.linksEnabled === false}
      clockTime={clockTimeOf(now)}
      dateLabel={dateLabel}
      weather={weather}
      onAction={onAction}
      onEmoji={(text) => add({ kind: 'emoji', text })}
      onLabel={(text) => add({ kind: 'label', text, tone: 'yellow' })}
    />
  );
}
