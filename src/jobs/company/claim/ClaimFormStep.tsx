/*
 * Draws the first step of a claim: role, work address, kind of address and a message, with further
 * fields when the kind makes the claim manual. The typed values live in the flow, so this
 * component only edits them and turns the problems found in them into texts. Submitting goes
 * through the field check first and then to the flow.
 */
import { mapValues } from 'es-toolkit';
import type { ComponentProps } from 'react';

import { EMAIL_KINDS, type EmailKind } from '@/jobs/client/CompanyClaim';
import type { CorvInStrings } from '@/jobs/kit/corvinStrings';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { BrandField } from '@/ui/inputs/BrandField';
import { BrandSegmented } from '@/ui/inputs/BrandSegmented';
import { FieldFrame } from '@/ui/inputs/FieldFrame';
import { FieldProblems } from '@/ui/inputs/FieldProblems';
import { useFieldProblems } from '@/ui/inputs/useFieldProblems';
import { StyleSheet } from '@/ui/primitives';
import { Notice } from '@/ui/states/Notice';
import { Typography } from '@/ui/text/Typography';

import { claimProblems, type TypedClaim } from './claimForm';
import { isManual } from './claimStep';
import type { ClaimFlowState } from './useClaimFlow';

interface Props {
  strings: CorvInStrings;
  flow: ClaimFlowState;
}

/**
 * Addresses and identifiers must reach the form as typed, without capitals or corrections from the
 * keyboard.
 */
const AS_TYPED = { autoCapitalize: 'none', autoCorrect: false } as const;

export function ClaimFormStep({ strings, flow }: Props) {
  const { claimTexts, busyStep, typed, setTyped } = flow;
  // Worked out from the typed values at each render. A field without a problem keeps its empty
  // code and gets no text. `fields.shown` is what the inputs below get to see.
  const fields = useFieldProblems(mapValues(claimProblems(typed), (code) => code && flow.problemText(code)));
  // The kind of address is left out because it is picked in a segmented control, not typed. The
  // name also goes along as `field`, which ties the input to its problem.
  const field = (name: Exclude<keyof TypedClaim, 'emailKind'>, label: string) =>
    ({
      label,
      field: name,
      required: name !== 'message',
      value: typed[name],
      editable: !busyStep,
      // Replaces the whole object, so the spread is needed to keep the other fields.
      onChangeText: (text) => setTyped({ ...typed, [name]: text }),
    }) satisfies ComponentProps<typeof BrandField>;
  // Labels for the kinds of address. Switching the kind changes only `emailKind`: a tax number
  // typed for a manual claim stays in `typed` while its input is hidden, and is there again on
  // switching back.
  const kinds: Record<EmailKind, string> = {
    domain: claimTexts.kindDomain,
    pec: claimTexts.kindPec,
    other: claimTexts.kindOther,
  };

  // The button is not disabled for an incomplete form; pressing it is what runs the check.
  function submit() {
    // Drops the message of the last attempt, which `ClaimFlow` shows above the step, even if the
    // check then stops the sending.
    flow.setProblem(undefined);
    // Nothing is sent unless the check passes.
    if (fields.check()) flow.submit();
  }

  return (
    <FieldProblems value={fields.shown}>
      <Typography color="mute">{strings.claimIntro}</Typography>
      <BrandField {...field('role', claimTexts.role)} placeholder={claimTexts.rolePh} maxLength={160} />
      <BrandField
        {...field('workEmail', strings.claimEmail)}
        {...AS_TYPED}
        placeholder={strings.claimEmailPh}
        inputMode="email"
        maxLength={255}
      />
      <FieldFrame label={claimTexts.emailKind}>
        <BrandSegmented
          options={EMAIL_KINDS.map((value) => ({ value, label: kinds[value] }))}
          value={typed.emailKind}
          onChange={(emailKind) => setTyped({ ...typed, emailKind })}
        />
      </FieldFrame>
      <Notice message={isManual(typed) ? claimTexts.manualHint : claimTexts.domainHint} style={styles.hint} />
      {isManual(typed) && (
        <>
          <BrandField {...field('legalName', claimTexts.legalName)} maxLength={255} />
          <BrandField
            {...field('taxId', claimTexts.taxId)}
            {...AS_TYPED}
            keyboardType="numbers-and-punctuation"
            maxLength={40}
          />
          <BrandField
            {...field('taxCountry', claimTexts.taxCountry)}
            placeholder="IT"
            autoCapitalize="characters"
            autoCorrect={false}
            maxLength={2}
          />
          <BrandField {...field('phone', claimTexts.phone)} inputMode="tel" maxLength={40} />
          <BrandField
            {...field('sources', claimTexts.sources)}
            {...AS_TYPED}
            hint={claimTexts.sourcesHint}
            placeholder="https://"
            multiline
          />
        </>
      )}
      <BrandField {...field('message', claimTexts.message)} maxLength={1000} multiline />
      <BrandButton
        title={claimTexts.next}
        loading={busyStep === 'submit'}
        onPress={submit}
        style={styles.send}
      />
    </FieldProblems>
  );
}

const styles = StyleSheet.create({ hint: { marginTop: 12 }, send: { marginTop: 20 } });
