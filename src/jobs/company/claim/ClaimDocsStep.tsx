/*
 * Lists the documents that can be given for a claim and lets the member photograph or choose a
 * file for each, then send them. `useClaimDocuments` decides which are offered and holds the
 * picked files; the claim tells which are already uploaded. For a manual claim the intro differs,
 * and the member can finish without a document.
 */
import type { ClaimDocument, CompanyClaim } from '@/jobs/client/CompanyClaim';
import type { CorvInStrings } from '@/jobs/kit/corvinStrings';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { TextButton } from '@/ui/buttons/TextButton';
import { Card } from '@/ui/Card';
import { Icon } from '@/ui/icons/Icon';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { isManual } from './claimStep';
import { useClaimDocuments } from './useClaimDocuments';
import type { ClaimFlowState } from './useClaimFlow';

interface Props {
  /**
   * Must exist by now: `ClaimFlow` renders this step only with a claim.
   */
  claim: CompanyClaim;
  strings: CorvInStrings;
  flow: ClaimFlowState;
}

export function ClaimDocsStep({ claim, strings, flow }: Props) {
  // Gets the flow too, so picking and sending work with the rest of the claim. `documents.busy`
  // locks every button here, while the spinner on the send button follows the flow's `busyStep`.
  const documents = useClaimDocuments(claim, flow, strings);
  // The `Record` type makes a missing title a compile error when a kind of document is added. The
  // title also goes into the accessibility labels, because the photo and file buttons read the
  // same on each card.
  const titles: Record<ClaimDocument, string> = {
    registry: strings.docRegistry,
    identity: strings.docIdentity,
    proxy: strings.docProxy,
  };

  return (
    <>
      <Typography color="mute">
        {isManual(claim) ? flow.claimTexts.extractIntro : strings.claimDocsSub}
      </Typography>
      {documents.offered.map((key) => (
        <Card key={key} style={styles.document}>
          <Typography variant="strong">{titles[key]}</Typography>
          <FileLine
            name={documents.picked[key]?.name}
            uploaded={claim.documents[key] ? strings.docUploaded : undefined}
          />
          <View style={styles.sources}>
            <BrandButton
              small
              variant="ghost"
              icon="camera"
              title={strings.docPhoto}
              accessibilityLabel={`${titles[key]}: ${strings.docPhoto}`}
              disabled={documents.busy}
              onPress={() => documents.takePhoto(key)}
            />
            <BrandButton
              small
              variant="ghost"
              icon="paperclip"
              title={strings.docFile}
              accessibilityLabel={`${titles[key]}: ${strings.docFile}`}
              disabled={documents.busy}
              onPress={() => documents.chooseFile(key)}
            />
          </View>
        </Card>
      ))}
      <BrandButton
        title={flow.claimTexts.sendDocuments}
        loading={flow.busyStep === 'docs'}
        disabled={documents.busy}
        onPress={documents.send}
      />
      {isManual(claim) && (
        <TextButton
          underlined
          title={flow.claimTexts.finishWithout}
          disabled={documents.busy}
          onPress={flow.finishWithoutExtract}
        />
      )}
    </>
  );
}

/** What was picked now, or else that the document is on file. */
function FileLine({ name, uploaded }: { name?: string; uploaded?: string }) {
  // A fresh pick wins over the uploaded mark. With a registry file on the server and "extract.pdf"
  // just picked, the line shows that name with a paperclip, not the check.
  const text = name ?? uploaded;
  // Neither picked nor uploaded: the card shows just its title and buttons.
  if (!text) return null;
  return (
    <View style={styles.file}>
      <Icon name={name ? 'paperclip' : 'check'} size={14} color={name ? P.mute : P.success} />
      <Typography numberOfLines={1} color={name ? 'mute' : 'success'} style={styles.name}>
        {text}
      </Typography>
    </View>
  );
}

/**
 * `flex: 1` on the name gives it the width beside the icon, so a long file name is cut to one line
 * within the card.
 */
const styles = StyleSheet.create({
  document: { gap: 8 },
  sources: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  file: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  name: { flex: 1 },
});
