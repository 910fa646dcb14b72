/*
 * Lets the user pick one adjustment by chip and change it with the slider above the chips. The
 * values live with the caller and come back through `onChange`; only the choice of adjustment is
 * kept here.
 */
import { useState } from 'react';

import { usePack } from '@/i18n/usePack';
import { editorStrings } from '@/media/editor/editorStrings';
import { presetById } from '@/media/editor/looks/FILTER_PRESETS';
import { DEFAULT_FILTER, type FilterParams, type Setting } from '@/media/editor/looks/FilterParams';
import { MediaChip } from '@/ui/buttons/MediaChip';
import { ChipRow } from '@/ui/list/ChipRow';

import { withPreset } from './MediaEdit';
import { SettingSlider } from './SettingSlider';

/**
 * The chips appear in this order. Each name is at once a key of `params` and of the strings, and a
 * value of 0 counts as untouched, so its chip has no check mark.
 */
const ADJUSTMENTS: Setting[] = [
  'brightness',
  'contrast',
  'saturation',
  'warmth',
  'tint',
  'fade',
  'highlights',
  'shadows',
  'vignette',
  'grain',
];

export function AdjustPanel({
  params,
  onChange,
}: {
  params: FilterParams;
  onChange: (params: FilterParams) => void;
}) {
  const strings = usePack(editorStrings);
  const [setting, setSetting] = useState<Setting>('brightness');
  // Takes nothing but the preset from the current `params`; the rest is built from the defaults.
  const reset = () => onChange(withPreset(DEFAULT_FILTER, presetById(params.preset)));

  return (
    <>
      <ChipRow>
        <MediaChip icon="rotate-ccw" label={strings.reset} onPress={reset} />
      </ChipRow>
      <SettingSlider setting={setting} params={params} onChange={onChange} />
      <ChipRow>
        {ADJUSTMENTS.map((name) => (
          <MediaChip
            key={name}
            label={strings[name]}
            icon={params[name] === 0 ? undefined : 'check'}
            selected={name === setting}
            onPress={() => setSetting(name)}
          />
        ))}
      </ChipRow>
    </>
  );
}
