/*
 * Shows the sheet in which a member reports a store or a product. Both exported sheets render the
 * same form and differ only in `kind`, which picks the strings and separates the drafts. The
 * chosen chip and the typed words are joined into one text for `onPress`, and the sheet closes
 * once that call succeeds.
 */
import { compact } from 'es-toolkit';

import { serverWords } from '@/core/http/serverWords';
import { useSubmit } from '@/lib/useSubmit';
import { useTyped } from '@/lib/useTyped';
import { usePackWithoutArabic } from '@/market/usePackWithoutArabic';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { Chip } from '@/ui/buttons/Chip';
import { pair } from '@/ui/buttons/pair';
import { BrandField } from '@/ui/inputs/BrandField';
import { Sheet } from '@/ui/overlays/Sheet';
import { useOpeningKey } from '@/ui/overlays/useOpeningKey';
import { StyleSheet, View } from '@/ui/primitives';
import { leaveForm } from '@/ui/screen/leaveForm';
import { mayRepeat } from '@/ui/screen/mayRepeat';
import { outcomeText } from '@/ui/screen/outcomeText';
import { Typography } from '@/ui/text/Typography';
import { toast } from '@/ui/toast';

import { reportStrings } from './reportStrings';

/**
 * Counted after trimming, and asked for only when no reason is chosen.
 */
const MIN_TEXT_LENGTH = 3;
/**
 * Limits the typed words alone. The reason is added on top, so a report can reach 520 characters:
 * 17 for "Wrong information", 3 for the dash with its spaces, and 500 typed.
 */
const MAX_TEXT_LENGTH = 500;

/** The moderators read these, so they stay in English. */
const REASONS = [
  'Scam or fraud',
  'Counterfeit',
  'Prohibited item',
  'Wrong information',
  'Offensive content',
  'Other',
];
/**
 * Kept outside the string pack, so it reads the same in every language.
 */
const NOTE = "Our moderators review every report. The seller won't see who reported.";

/**
 * Names of entries in `reportStrings`, so the spelling has to match there. `as const` keeps them
 * as literal types, with which the pack can be indexed.
 */
const KEYS = {
  store: { title: 'ReportThisStore', placeholder: 'TelluswhatFindStore' },
  product: { title: 'ReportThiProduct', placeholder: 'TelluswhatFindProduct' },
} as const;

interface Props {
  /** Of the store or the product. */
  id: string;
  isVisible: boolean;
  /**
   * Runs when the member closes the sheet and also after a report has been sent.
   */
  onPressCancle: () => void;
  /** Gets the reason and the member's words as one text. */
  onPress: (report: string) => Promise<void>;
}

function ReportForm({ id, isVisible, onPressCancle, onPress, kind }: Props & { kind: keyof typeof KEYS }) {
  const strings = usePackWithoutArabic(reportStrings);
  // Identifies the draft and the submission alike. The kind is part of it because a store and a
  // product may share an id.
  const what = ['market-report', kind, id];
  const [reason, setReason] = useTyped(what, '', 'reason');
  const [text, setText] = useTyped(what, '', 'text');
  // A reason alone is enough, and so are three characters without one. " ok " trims to two and
  // keeps the button disabled.
  const canSend = reason !== '' || text.trim().length >= MIN_TEXT_LENGTH;
  const placeholder = strings[KEYS[kind].placeholder];

  const sending = useSubmit(
    async () => {
      // A sheet that is sliding away has sent its report already.
      if (!isVisible) return false;
      // `compact` drops an empty part, so no stray dash is left: "Other" with "Torn box" gives
      // "Other — Torn box", and without a reason just "Torn box".
      await onPress(compact([reason, text.trim()]).join(' — '));
      return true;
    },
    {
      what,
      mayRepeat,
      // The server's own words come first, and `strings.failed` is handed on for failures without
      // any.
      onError: (error) => toast.show(serverWords(error) ?? outcomeText(error, strings.failed)),
      onDone: onPressCancle,
    },
  );

  // Pressing the selected chip again clears the reason, which can disable sending if the text is
  // too short.
  return (
    <Sheet
      visible={isVisible}
      onClose={onPressCancle}
      sending={sending}
      eyebrow="Zibbo · Report"
      title={strings[KEYS[kind].title]}
      contentStyle={styles.content}
      footer={
        <View style={pair.row}>
          <BrandButton
            title={strings.cancel}
            variant="ghost"
            onPress={() => leaveForm(sending, onPressCancle)}
            style={pair.half}
          />
          <BrandButton
            title={strings.submit}
            disabled={!canSend}
            loading={sending.busy}
            onPress={() => sending.submit()}
            style={pair.half}
          />
        </View>
      }
    >
      <View style={styles.reasons}>
        {REASONS.map((label) => (
          <Chip
            key={label}
            label={label}
            selected={label === reason}
            onPress={() => setReason(label === reason ? '' : label)}
          />
        ))}
      </View>
      <BrandField
        multiline
        maxLength={MAX_TEXT_LENGTH}
        accessibilityLabel={placeholder}
        placeholder={placeholder}
        value={text}
        onChangeText={setText}
      />
      <Typography variant="caption">{NOTE}</Typography>
    </Sheet>
  );
}

/** Every opening starts empty. */
export const BlockStoreModel = (props: Props) => (
  <ReportForm key={useOpeningKey(props.isVisible)} {...props} kind="store" />
);

/**
 * The changing key makes React mount a new form, with fresh component state, for a new opening.
 */
export const BlockProductModel = (props: Props) => (
  <ReportForm key={useOpeningKey(props.isVisible)} {...props} kind="product" />
);

const styles = StyleSheet.create({
  content: { gap: 12 },
  reasons: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
});
