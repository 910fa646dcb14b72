import { useState } from 'react';

import { Icon } from '@/ui/icons/Icon';
import { BrandField } from '@/ui/inputs/BrandField';
import { BrandInput } from '@/ui/inputs/BrandInput';
import { Checkbox } from '@/ui/inputs/Checkbox';
import { Dropdown } from '@/ui/inputs/Dropdown';
import { FieldFrame } from '@/ui/inputs/FieldFrame';
import { Slider } from '@/ui/inputs/Slider';
import { Stepper } from '@/ui/inputs/Stepper';
import { ThemedTextInput } from '@/ui/older/ThemedTextInput';
import { View } from '@/ui/primitives';

const CITIES = ['Bologna', 'Florence', 'Genoa', 'Milan', 'Naples', 'Palermo', 'Rome', 'Turin'].map(
  (name) => ({ name }),
);

export function FieldsPage() {
  const [city, setCity] = useState<string>();
  const [isHidden, setHidden] = useState(true);
  const [agrees, setAgrees] = useState(true);
  const [radius, setRadius] = useState(0.4);
  const [guests, setGuests] = useState(2);

  return (
    <View>
      <BrandInput
        label="Password"
        defaultValue="a long secret"
        secureTextEntry={isHidden}
        rightAction={{ label: isHidden ? 'Show' : 'Hide', onPress: () => setHidden(!isHidden) }}
      />
      <ThemedTextInput brand placeholder="Find a store" leftView={<Icon name="search" />} />
      <BrandField label="Email" defaultValue="amara@" error="That address looks incomplete" />
      <FieldFrame label="City">
        <Dropdown
          search
          data={CITIES}
          labelField="name"
          valueField="name"
          placeholder="Choose a city"
          value={city}
          onChange={({ name }) => setCity(name)}
        />
      </FieldFrame>
      <BrandField label="About you" placeholder="A line or two" hint="Shown on your profile" multiline />
      <Slider label="Radius" value={radius} onChange={setRadius} />
      <Stepper value={guests} onChange={setGuests} max={8} fewer="Fewer guests" more="More guests" />
      <Checkbox label="I accept the terms" checked={agrees} onChange={setAgrees} />
      <Checkbox radio label="Ask me later" checked={!agrees} onChange={() => setAgrees(false)} />
    </View>
  );
}
