/*
 * Asks for confirmation before a story or a post is deleted, with a delete button and a cancel
 * button in the footer. The deletion runs through useSubmit, whose busy state drives both the
 * spinner and the sheet. The sheet does not close itself after a deletion: that is left to the
 * handler it was given.
 */
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useSubmit } from '@/lib/useSubmit';
import { postStrings } from '@/social/post/postStrings';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { Icon } from '@/ui/icons/Icon';
import { Sheet } from '@/ui/overlays/Sheet';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

interface Props {
  isVisible: boolean;
  onClose: () => void;
  /** Speaks of a post and not of a story. */
  isPost?: boolean;
  /** The button spins until it ends. It closes the sheet after a success, and reports a failure itself. */
  onPressDelete: () => unknown;
}

/** Confirms the deletion of a story or a post. */
export function DeleteStory({ isVisible, onClose, isPost, onPressDelete }: Props) {
  const common = useStrings();
  const strings = usePack(postStrings);
  // The handler's result is returned to useSubmit, so an asynchronous onPressDelete has to return
  // its promise. If it returned nothing, there would be nothing to wait for and busy could not
  // cover the request.
  const deletion = useSubmit(() => onPressDelete());

  // isPost changes only the title and the question. What gets deleted depends entirely on the
  // handler.
  return (
    <Sheet
      visible={isVisible}
      onClose={onClose}
      insistent
      busy={deletion.busy}
      contentStyle={styles.content}
      footer={
        <>
          <BrandButton
            title={isPost ? strings.DeletePost : strings.Deletestory}
            loading={deletion.busy}
            onPress={deletion.submit}
          />
          <BrandButton variant="ghost" title={common.cancel} onPress={() => onClose()} />
        </>
      }
    >
      <View style={styles.tile}>
        <Icon name="trash-2" size={26} color={P.onRed} />
      </View>
      <Typography role="heading" variant="heading" center>
        {isPost ? strings.DoyouwanttodeleteyourPost : strings.Doyouwanttodeleteyourstory}
      </Typography>
      <Typography color="mute" center>
        {common.cantBeUndone}
      </Typography>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  content: { alignItems: 'center', gap: 4, paddingBottom: 12 },
  tile: {
    width: 56,
    height: 56,
    alignItems: 'center',
    justifyContent: 'center',
    marginVertical: 10,
    borderRadius: 16,
    backgroundColor: P.red,
  },
});
