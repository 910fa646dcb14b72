import { useState } from 'react';

import { getLanguage } from '@/i18n/appLanguage';
import { usePack } from '@/i18n/usePack';
import { isoDay } from '@/lib/isoDay';
import { useSubmit } from '@/lib/useSubmit';
import { pickDateTime } from '@/platform/dateTimePicker';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { Checkbox } from '@/ui/inputs/Checkbox';
import { FieldFrame } from '@/ui/inputs/FieldFrame';
import { StyleSheet } from '@/ui/primitives';
import { BrandSection } from '@/ui/rows/BrandSection';
import { Notice } from '@/ui/states/Notice';

import { Family } from './Family';
import { showFamilyError } from './familyError';
import { familyStrings } from './familyStrings';
import { LinkCodeView } from './LinkCodeView';
import type { LinkCode } from './supervisionRecords';

/** At noon. Where a country has changed its time since, Hermes takes a midnight of those years for the day before. */
const FIRST_SHOWN = new Date(2015, 0, 1, 12);

/** Where a parent makes the code that links a child. `childCount` is how many are linked, where that is known. */
export function ParentCode({ childCount }: { childCount?: number }) {
  const strings = usePack(familyStrings);
  const [birthDate, setBirthDate] = useState<Date | null>(null);
  const [isDeclared, setDeclared] = useState(false);
  const [code, setCode] = useState<LinkCode>();
  const [hasExpired, setExpired] = useState(false);
  const [countBefore, setCountBefore] = useState<number>();
  // The children may come only after the code, and one may go meanwhile.
  if (childCount !== undefined && childCount < (countBefore ?? Infinity)) setCountBefore(childCount);
  // A code links one child. The next has a birthday of its own.
  if (code && childCount !== undefined && countBefore !== undefined && childCount > countBefore) {
    setCode(undefined);
    setBirthDate(null);
    setDeclared(false);
  }

  async function pick() {
    const picked = await pickDateTime({ mode: 'date', value: birthDate ?? FIRST_SHOWN, max: new Date() });
    if (picked) setBirthDate(picked);
  }
  const { submit: create, busy } = useSubmit(async (childBirthDate: Date) => {
    setCode(await Family.createCode(isoDay(childBirthDate), getLanguage() === 'it' ? 'it' : 'en'));
    setCountBefore(childCount);
  }, showFamilyError);

  return (
    <BrandSection title={strings.addChild}>
      {code ? (
        <LinkCodeView
          code={code}
          onExpired={() => {
            setCode(undefined);
            setExpired(true);
          }}
        />
      ) : (
        <>
          {/* One that has linked a child has done its work. */}
          {hasExpired && childCount === countBefore && <Notice tone="warning" message={strings.errCode} />}
          <FieldFrame label={strings.birthLabel}>
            <BrandButton
              variant="ghost"
              icon="calendar"
              title={birthDate ? isoDay(birthDate) : strings.pickDate}
              disabled={busy}
              onPress={() => void pick()}
            />
          </FieldFrame>
          <Checkbox
            label={strings.declaration}
            checked={isDeclared}
            onChange={setDeclared}
            style={styles.declaration}
          />
          <BrandButton
            title={strings.createCode}
            loading={busy}
            disabled={!birthDate || !isDeclared}
            onPress={() => birthDate && create(birthDate)}
          />
        </>
      )}
    </BrandSection>
  );
}

const styles = StyleSheet.create({ declaration: { paddingVertical: 14 } });
