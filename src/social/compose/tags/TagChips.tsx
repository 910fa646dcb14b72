/*
 * Shows the tags already on a post as chips, and hands `onChange` the change that takes one off
 * when its chip is pressed. Nothing is kept here: each chip is built from `fields` at render,
 * together with the partial change that leaves it out, and the parent has to pass the changed
 * `fields` back for the chip to go. The Spotify track has a chip component of its own above the
 * row.
 */
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { musicStrings } from '@/media/music/musicStrings';
import { SpotifyChip } from '@/media/music/spotify/SpotifyChip';
import { composeStrings } from '@/social/compose/composeStrings';
import { placeNameOf, type PostFields, tracksOf, withoutTrack } from '@/social/compose/form/PostFields';
import { Chip } from '@/ui/buttons/Chip';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';

interface Props {
  fields: PostFields;
  onChange: (changes: Partial<PostFields>) => void;
}

/** What has been added to the post. A tap takes it off again. */
export function TagChips({ fields, onChange }: Props) {
  const strings = usePack(composeStrings);
  const music = usePack(musicStrings);
  const { taggedStores, taggedProducts, spotifyTrack } = fields;
  const place = placeNameOf(fields);

  // `without` is the finished change, not an id to remove: for stores and products it carries the
  // whole remaining list, as it stood at this render.
  const chip = (
    key: string,
    icon: 'map-pin' | 'shopping-bag' | 'tag' | 'music',
    name: string,
    without: Partial<PostFields>,
  ) => (
    <Chip
      key={key}
      selected
      icon={icon}
      trailingIcon="x"
      label={name}
      aria-label={fill(strings.removeNamed, { name })}
      onPress={() => onChange(without)}
      style={styles.chip}
    />
  );
  // Keys carry a prefix because ids may repeat across kinds: store 7 and product 7 become
  // `store-7` and `product-7`. Without a place the first entry is falsy, and `filter(Boolean)`
  // drops it, so that `chips.length` counts real chips only. Taking the place off clears `venue`
  // and `postLocation` together, so neither can stay behind.
  const chips = [
    place && chip('place', 'map-pin', place, { venue: null, postLocation: null }),
    ...tracksOf(fields).map(({ trackId, title }) =>
      chip(`music-${trackId}`, 'music', title ?? strings.addMusic, withoutTrack(fields, trackId)),
    ),
    ...taggedStores.map(({ id, name = '' }) =>
      chip(`store-${id}`, 'shopping-bag', name, {
        taggedStores: taggedStores.filter((store) => store.id !== id),
      }),
    ),
    ...taggedProducts.map(({ id, name = '' }) =>
      chip(`product-${id}`, 'tag', name, {
        taggedProducts: taggedProducts.filter((product) => product.id !== id),
      }),
    ),
  ].filter(Boolean);

  return (
    <>
      {spotifyTrack && <SpotifyChip track={spotifyTrack} onRemove={() => onChange({ spotifyTrack: null })} />}
      {chips.length > 0 && <View style={styles.chips}>{chips}</View>}
      {fields.music && fields.media.length === 0 && (
        <Typography variant="caption">{music.soundPickMedia}</Typography>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  chip: { maxWidth: '100%' },
});
