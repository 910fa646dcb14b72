/*
 * Offers a scrolling row of chips, each of which leads to a sheet where something is picked for
 * the post. A single `open` value names the sheet on show, so two can't be visible at once. Most
 * sheets hand their result to `choose`, which passes it to the parent and closes the sheet. The
 * music sheet reports straight to `onChange` and closes through its own `onClose`. Countries are
 * the one case with a wait, as their list has to be loaded before the sheet opens.
 */
import { type ReactNode, useState } from 'react';

import { loadCountries } from '@/core/user/countryApi';
import { usePack } from '@/i18n/usePack';
import { useSubmit } from '@/lib/useSubmit';
import { SelcteLocationModal } from '@/maps/countries/SelcteLocationModal';
import { StorePicker } from '@/maps/places/StorePicker';
import { MusicPicker } from '@/media/music/picker/MusicPicker';
import { SpotifyPicker } from '@/media/music/spotify/SpotifyPicker';
import { composeStrings } from '@/social/compose/composeStrings';
import { type PostFields, withMusic } from '@/social/compose/form/PostFields';
import { Chip } from '@/ui/buttons/Chip';
import { ScrollView, StyleSheet, View } from '@/ui/primitives';
import { toast } from '@/ui/toast';

import { ProductPicker } from './ProductPicker';

/**
 * 'song' is the Spotify sheet and 'music' the sheet for a sound under the media; they fill
 * different fields of the post.
 */
type Picker = 'products' | 'stores' | 'music' | 'song' | 'countries';

interface Props {
  fields: PostFields;
  onChange: (changes: Partial<PostFields>) => void;
  /** More chips for the same row. */
  children?: ReactNode;
}

/** The chips that add something to the post, and their sheets. */
export function TagPickers({ fields, onChange, children }: Props) {
  const strings = usePack(composeStrings);
  // Undefined means that no sheet is open.
  const [open, setOpen] = useState<Picker>();
  // The music sheet gets the longest of these durations. The 0 inside `Math.max` covers a post
  // without videos, where the bare call would give -Infinity; a video without a duration counts as
  // 0 too, so 12 and a missing one give 12.
  const videos = fields.media.filter(({ mediaType }) => mediaType === 'video');
  const close = () => setOpen(undefined);
  // Spread into a sheet to tie it to `open`; the location modal names these props differently and
  // is wired by hand.
  const sheet = (picker: Picker) => ({ visible: open === picker, onClose: close });

  // The sheet reads the shared country list and never loads it.
  const countries = useSubmit(
    async () => {
      // Awaited first, so if loading fails the line that opens the sheet is never reached.
      await loadCountries();
      // The member may have opened another sheet meanwhile.
      setOpen((now) => now ?? 'countries');
    },
    () => toast.show(strings.pdActionFailed),
  );

  // For sheets that are done after one answer. The change is partial, so a field it doesn't name
  // is left alone, but a list it does name replaces the old one.
  function choose(changes: Partial<PostFields>) {
    onChange(changes);
    close();
  }

  // The music chip shows only while some media item has no `url`. The countries modal returns rows
  // with an `isSelected` mark, and just the names of the marked ones go on the post.
  return (
    <View>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        style={styles.strip}
        contentContainerStyle={styles.chips}
      >
        <Chip icon="tag" label={strings.addProducts} onPress={() => setOpen('products')} />
        <Chip icon="shopping-bag" label={strings.addStores} onPress={() => setOpen('stores')} />
        <Chip icon="headphones" label={strings.addSong} onPress={() => setOpen('song')} />
        {fields.media.some(({ url }) => !url) && (
          <Chip icon="music" label={strings.addMusic} onPress={() => setOpen('music')} />
        )}
        <Chip
          icon="flag"
          label={strings.addCountries}
          selected={fields.countries.length > 0}
          onPress={() => countries.submit()}
        />
        {children}
      </ScrollView>

      <ProductPicker
        {...sheet('products')}
        initial={fields.taggedProducts}
        onDone={(taggedProducts) => choose({ taggedProducts })}
      />
      <StorePicker
        {...sheet('stores')}
        multi
        initial={fields.taggedStores}
        onDone={(taggedStores) => choose({ taggedStores })}
      />
      <SpotifyPicker {...sheet('song')} onPick={(spotifyTrack) => choose({ spotifyTrack })} />
      <MusicPicker
        {...sheet('music')}
        isVideo={videos.length > 0}
        mediaDurationSec={Math.max(0, ...videos.map(({ duration = 0 }) => duration))}
        initial={fields.music}
        onSelect={(music) => onChange(withMusic(fields, music))}
      />
      <SelcteLocationModal
        isVisible={open === 'countries'}
        selctedData={fields.countries}
        onPressCancle={close}
        onPressSubmit={(countries) =>
          choose({ countries: countries.filter(({ isSelected }) => isSelected).map(({ name }) => name) })
        }
      />
    </View>
  );
}

/**
 * The strip reaches 16 past its parent on both sides, and the same padding inside sets the first
 * chip back in line; chips can then scroll through to the outer edge.
 */
const styles = StyleSheet.create({
  strip: { marginHorizontal: -16 },
  chips: { gap: 8, paddingHorizontal: 16 },
});
