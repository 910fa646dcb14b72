import { StyleSheet, Text } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';

import { partnerBrandOf } from './partnerBrandOf';

/** The shop's name as a word mark, to stand on its brand colour. The app ships no other company's logo. */
export function PartnerLogo({ code, name, height }: { code: string; name: string; height: number }) {
  return (
    <Text numberOfLines={1} style={[styles.mark, { color: partnerBrandOf(code).fg, fontSize: height - 1 }]}>
      {name}
    </Text>
  );
}

const styles = StyleSheet.create({ mark: { fontFamily: fonts.PoppinsBold, textTransform: 'uppercase' } });
