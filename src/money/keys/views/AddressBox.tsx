import { Card } from '@/ui/Card';
import { StyleSheet } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';

export function AddressBox({ label, address }: { label: string; address: string }) {
  return (
    <Card style={styles.box}>
      <Typography variant="eyebrow">{label}</Typography>
      <Typography variant="mono" selectable style={styles.address}>
        {address}
      </Typography>
    </Card>
  );
}

// A whole address fits into one line of a common phone.
const styles = StyleSheet.create({ box: { gap: 6, paddingHorizontal: 10 }, address: { fontSize: 12 } });
