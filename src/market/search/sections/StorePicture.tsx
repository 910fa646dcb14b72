/*
 * Draws a store's picture at a fixed 80 by 48; the address may be undefined.
 */
import { UIImage } from '@/ui/images/UIImage';
import { StyleSheet } from '@/ui/primitives';

export function StorePicture({ uri }: { uri: string | undefined }) {
  return <UIImage source={{ uri }} standIn="picture" style={styles.picture} />;
}

const styles = StyleSheet.create({ picture: { width: 80, height: 48, borderRadius: 8 } });
