/*
 * Shows the looks of one group as small previews of the user's own picture and applies the one
 * that is pressed. Presets come from a fixed list, while the user's own looks are loaded from
 * storage and can be saved or deleted here. The current look lives in the caller's `params`, so
 * the selection is worked out from these on each render, and only the open group is local state.
 */
import type { SkImage } from '@shopify/react-native-skia';
import { isEqual } from 'es-toolkit';
import { useState } from 'react';

import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { useLoad } from '@/lib/useLoad';
import { useSubmit } from '@/lib/useSubmit';
import { editorStrings } from '@/media/editor/editorStrings';
import {
  type CustomLook,
  deleteCustomFilter,
  loadCustomFilters,
  saveCustomFilter,
} from '@/media/editor/looks/customFilters';
import { FILTER_PRESETS, presetById } from '@/media/editor/looks/FILTER_PRESETS';
import { DEFAULT_FILTER, type FilterParams } from '@/media/editor/looks/FilterParams';
import { buildLook } from '@/media/editor/looks/Look';
import { LOOK_GROUPS } from '@/media/editor/looks/LookPreset';
import { FilteredMedia } from '@/media/editor/render/FilteredMedia';
import { THUMB_SIZE, ThumbStrip } from '@/media/editor/ThumbStrip';
import { MediaChip } from '@/ui/buttons/MediaChip';
import { ChipRow } from '@/ui/list/ChipRow';

import { withPreset } from './MediaEdit';
import { SettingSlider } from './SettingSlider';

/**
 * The names double as keys of the strings for the chips. `mine` is no preset group but stands for
 * the saved looks.
 */
const GROUPS = [...LOOK_GROUPS, 'mine'] as const;

interface Props {
  /** A small copy of the picture. */
  image: SkImage | undefined;
  params: FilterParams;
  onChange: (params: FilterParams) => void;
}

export function LooksPanel({ image, params, onChange }: Props) {
  const strings = usePack(editorStrings);
  // The current preset decides only which group is open at first; a later change of preset does
  // not switch it.
  const [group, setGroup] = useState<(typeof GROUPS)[number]>(presetById(params.preset).group);
  const custom = useLoad(['custom-looks'], loadCustomFilters);
  const customLooks = custom.data ?? [];
  // The `params` do not say which saved look they came from, so the match is by value. Moving a
  // slider afterwards therefore deselects the look, and of two equal looks the first counts as
  // chosen.
  const chosenCustom = customLooks.find((look) => isEqual(look.params, params));

  // Saving and deleting both return the full new list, which replaces the loaded one without
  // another read.
  const store = useSubmit(async (write: () => Promise<CustomLook[]>) => {
    const looks = await write();
    custom.update(() => looks);
  });

  // The part of a thumb that presets and saved looks share. Without an image the drawing stays
  // empty, but the label and the press still work.
  const thumbOf = (key: string, label: string, shown: FilterParams) => ({
    key,
    label,
    drawing: image && (
      <FilteredMedia
        image={image}
        w={THUMB_SIZE}
        h={THUMB_SIZE}
        look={buildLook(shown)}
        grain={shown.grain}
        vignette={shown.vignette}
      />
    ),
  });

  // The default preset is listed in every group, `mine` included, so there is a way back to it
  // from each.
  const presetThumbs = FILTER_PRESETS.filter(
    (preset) => preset.group === group || preset.id === DEFAULT_FILTER.preset,
  ).map((preset) => ({
    ...thumbOf(preset.id, preset.label, withPreset(DEFAULT_FILTER, preset)),
    selected: preset.id === params.preset,
    // The preview applies the preset to the defaults, but a press applies it to the current
    // `params`, so the result can differ from the thumb.
    onPress: () => onChange(withPreset(params, preset)),
  }));
  const customThumbs = (group === 'mine' ? customLooks : []).map((look) => ({
    ...thumbOf(look.id, look.label, look.params),
    selected: look === chosenCustom,
    // A saved look replaces the `params` as a whole.
    onPress: () => onChange(look.params),
  }));

  // The place above the strip depends on the group. In `mine` it offers to delete the chosen look,
  // or to save the current one if no saved look equals it. Elsewhere it holds the intensity
  // slider, which is left out for the default preset.
  return (
    <>
      {group === 'mine' ? (
        <ChipRow>
          {chosenCustom ? (
            <MediaChip
              icon="trash-2"
              label={fill(strings.deleteLook, { label: chosenCustom.label })}
              onPress={() => store.submit(() => deleteCustomFilter(chosenCustom.id))}
            />
          ) : (
            <MediaChip
              icon="plus"
              label={strings.saveLook}
              onPress={() => store.submit(() => saveCustomFilter(params))}
            />
          )}
        </ChipRow>
      ) : (
        params.preset !== DEFAULT_FILTER.preset && (
          <SettingSlider setting="intensity" params={params} onChange={onChange} />
        )
      )}
      <ThumbStrip thumbs={[...presetThumbs, ...customThumbs]} radius={12} />
      <ChipRow>
        {GROUPS.map((name) => (
          <MediaChip
            key={name}
            label={strings[name]}
            selected={name === group}
            onPress={() => setGroup(name)}
          />
        ))}
      </ChipRow>
    </>
  );
}
