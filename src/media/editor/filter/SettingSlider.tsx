import { usePack } from '@/i18n/usePack';
import { editorStrings } from '@/media/editor/editorStrings';
import { LabelledSlider } from '@/media/editor/LabelledSlider';
import type { FilterParams, Setting } from '@/media/editor/looks/FilterParams';

const NEVER_NEGATIVE: Setting[] = ['intensity', 'vignette', 'grain'];

interface Props {
  setting: Setting;
  params: FilterParams;
  onChange: (params: FilterParams) => void;
}

export function SettingSlider({ setting, params, onChange }: Props) {
  const label = usePack(editorStrings)[setting];
  const value = params[setting];
  return (
    <LabelledSlider
      key={setting}
      label={label}
      caption={`${label} ${Math.round(value * 100)}`}
      min={NEVER_NEGATIVE.includes(setting) ? 0 : -1}
      value={value}
      onChange={(next) => onChange({ ...params, [setting]: next })}
    />
  );
}
