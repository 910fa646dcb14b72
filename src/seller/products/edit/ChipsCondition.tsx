import { Chips } from './Chips';

interface Props {
  t1: string;
  t2: string;
  t3: string;
  condition?: string;
  onChipPress: (condition: string) => void;
}

const choice = (text: string) => ({ label: text, value: text });

/** A condition is stored in the words that its chip shows. */
export function ChipsCondition({ t1, t2, t3, condition, onChipPress }: Props) {
  return (
    <Chips t1={choice(t1)} t2={choice(t2)} t3={choice(t3)} selected={condition} onChipPress={onChipPress} />
  );
}
