/*
 * Puts both sides of supervision on one screen, fed by a single load of `Family.me` that is polled
 * with a period of ten seconds. The parents go to the banner and to the form for joining, the
 * links to the list, and their number to `ParentCode`, which tells by it that a child has joined.
 * A report or a join calls `reload`, so its result need not wait for the next poll.
 */
import { openWebUrl } from '@/core/openWebUrl';
import { usePolling } from '@/core/usePolling';
import { env } from '@/env';
import { useFailureToast } from '@/family/extras/useFailureToast';
import { usePack } from '@/i18n/usePack';
import { useLoad } from '@/lib/useLoad';
import { TextButton } from '@/ui/buttons/TextButton';
import { StyleSheet } from '@/ui/primitives';
import { BrandSection } from '@/ui/rows/BrandSection';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { Loaded } from '@/ui/states/Loaded';
import { Typography } from '@/ui/text/Typography';

import { ChildJoin } from './ChildJoin';
import { Family } from './Family';
import { familyError } from './familyError';
import { familyStrings } from './familyStrings';
import { MyChildren } from './MyChildren';
import { ParentCode } from './ParentCode';
import { Supervised } from './Supervised';

/** No push tells that a child has joined, or that the link has been verified. */
const POLL_MS = 10_000;

/** Both sides of supervision: a parent's children, and a child's parents. */
export function FamilyScreen() {
  const strings = usePack(familyStrings);
  const me = useLoad(['me'], Family.me);
  usePolling(me, POLL_MS);
  const reload = useFailureToast(me, familyError);
  // Empty until something has loaded, which keeps the banner away. `ParentCode` gets undefined
  // instead, to tell a number not yet known from zero.
  const parents = me.data?.supervisedBy ?? [];

  return (
    <BrandScreen title={strings.title} eyebrow={strings.eyebrow}>
      {parents.length > 0 && <Supervised parents={parents} onReported={reload} />}
      <Typography color="mute">{strings.intro}</Typography>
      <TextButton
        role="link"
        title={`${strings.rules} →`}
        onPress={() => void openWebUrl(`https://${env.webHost}/minors/`)}
        style={styles.rules}
      />
      <BrandSection title={strings.myChildren}>
        <Loaded source={me}>{({ children }) => <MyChildren links={children} />}</Loaded>
      </BrandSection>
      <ParentCode childCount={me.data?.children.length} />
      <ChildJoin parents={me.data?.supervisedBy} onJoined={reload} />
    </BrandScreen>
  );
}

/**
 * As wide as its text, or a tap anywhere in the row would open the page.
 */
const styles = StyleSheet.create({ rules: { alignSelf: 'flex-start' } });
