import { BrandButton } from '@/ui/buttons/BrandButton';
import { StyleSheet } from '@/ui/primitives';

interface Props {
  title: string;
  disabled: boolean;
  onPress: () => void;
}

/** The last button of an editor of something that exists already. */
export const DeleteEntry = (props: Props) => (
  <BrandButton variant="danger" icon="trash-2" {...props} style={styles.button} />
);

const styles = StyleSheet.create({ button: { marginTop: 24 } });
