/*
 * Shows one filter setting as a slider and hands back the whole params with only that setting
 * replaced.
 */
import { usePack } from '@/i18n/usePack';
import { editorStrings } from '@/media/editor/editorStrings';
import { LabelledSlider } from '@/media/editor/LabelledSlider';
import type { FilterParams, Setting } from '@/media/editor/looks/FilterParams';

/**
 * These sliders start at 0, the others at -1.
 */
const NEVER_NEGATIVE: Setting[] = ['intensity', 'vignette', 'grain'];

interface Props {
  setting: Setting;
  params: FilterParams;
  onChange: (params: FilterParams) => void;
}

export function SettingSlider({ setting, params, onChange }: Props) {
  const label = usePack(editorStrings)[setting];
  const value = params[setting];
  // Shown in hundredths without a fraction: 0.256 reads 26 and -0.5 reads -50.
  const figure = String(Math.round(value * 100));
  return (
    <LabelledSlider
      key={setting}
      label={label}
      caption={`${label} ${figure}`}
      min={NEVER_NEGATIVE.includes(setting) ? 0 : -1}
      value={value}
      valueText={figure}
      onChange={(next) => onChange({ ...params, [setting]: next })}
    />
  );
}
