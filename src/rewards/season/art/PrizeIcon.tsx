/*
 * Turns a prize's icon name into a picture of the requested size. Three names go to components
 * that are complete by themselves; the others pick a group of bare shapes, which PrizeIcon wraps
 * in one Svg. Those groups therefore share its 48 by 48 grid and cannot be shown alone. Only the
 * shard takes its colours from the season's palette.
 */
import type { ReactNode } from 'react';
import Svg, { Circle, G, Path, Polygon, Rect } from 'react-native-svg';

import type { SeasonPalette } from '@/rewards/season/client/seasonPalettes';
import type { PrizeIconName } from '@/rewards/season/rules/prizeIcon';
import { Pumpkin, Star } from '@/rewards/season/seasonFigures';
import { TokenIcon } from '@/ui/marks/TokenIcon';
import { StyleSheet, View } from '@/ui/primitives';

// The same in every season.
const RED = '#DC001E';
const YELLOW = '#FABE00';
const INK = '#0B0B0B';
const CREAM = '#F5F0E8';
const GREEN = '#3DBE6A';
const LIGHT_BLUE = '#BDE7FF';
const DUST = '#B8B0A3';

/**
 * The const assertion keeps "round" a literal type; widened to a plain string, it would not fit
 * the shapes' strokeLinejoin prop.
 */
const EDGE = { stroke: INK, strokeWidth: 2.2, strokeLinejoin: 'round' } as const;

const GiftCard = () => (
  <>
    <Rect x={4} y={13} width={40} height={26} rx={4} fill={YELLOW} {...EDGE} />
    <Path d="M13 14h6v24h-6z" fill={RED} />
    <Path d="M16 14C8 14 7 6 12 6c3 0 4 4 4 8 0-4 1-8 4-8 5 0 4 8-4 8Z" fill={RED} {...EDGE} />
    <Path
      d="M36 21.5C34 19.5 28 19.5 28 23S36 26.5 36 30S30 33.5 28 31.5M32 18V35"
      fill="none"
      stroke={INK}
      strokeWidth={2.2}
      strokeLinecap="round"
    />
  </>
);

/**
 * The wheels are painted last: centred at 35 with a radius of 5, they cover the body's lower edge
 * at 34.
 */
const Van = () => (
  <>
    <Path d="M1 20H7M2 27H6" stroke={RED} strokeWidth={2.5} strokeLinecap="round" />
    <Rect x={9} y={12} width={22} height={22} rx={2} fill={CREAM} {...EDGE} />
    <Path d="M31 18H38L45 26V34H31Z" fill={RED} {...EDGE} />
    <Path d="M34 21H37L41 26H34Z" fill={LIGHT_BLUE} />
    {[18, 37].map((x) => (
      <G key={x}>
        <Circle cx={x} cy={35} r={5} fill={INK} />
        <Circle cx={x} cy={35} r={2} fill={CREAM} />
      </G>
    ))}
  </>
);

const Camera = () => (
  <>
    <Rect x={4} y={13} width={27} height={22} rx={5} fill={GREEN} {...EDGE} />
    <Path d="M31 22L44 15V33L31 26Z" fill={GREEN} {...EDGE} />
    <Circle cx={12} cy={20} r={2.5} fill={CREAM} />
  </>
);

const Clapper = () => (
  <>
    <Rect x={6} y={21} width={36} height={21} rx={3} fill={INK} />
    <Path d="M6 20L5 13L40 6L41.5 13Z" fill={CREAM} {...EDGE} />
    <Path d="M12 11.6L17 17.5M21 9.8L26 15.7M30 8L35 14" stroke={INK} strokeWidth={3.5} />
    <Polygon
      points="24,24 26,29 31.5,29.4 27.3,32.8 28.7,38 24,35.2 19.3,38 20.7,32.8 16.5,29.4 22,29"
      fill={YELLOW}
    />
  </>
);

/**
 * Two translucent discs make the glow. Where they overlap, the opacity is about 0.45 (1 - 0.78 ×
 * 0.7), against 0.22 in the outer ring.
 */
const ShardDrawing = ({ pal }: { pal: SeasonPalette }) => (
  <>
    <Circle cx={24} cy={24} r={22} fill={pal.accent2} opacity={0.22} />
    <Circle cx={24} cy={24} r={16} fill={pal.accent2} opacity={0.3} />
    <Path
      d="M22 6L34 18L29 40L15 34L13 16Z"
      fill={pal.shard}
      stroke={pal.shardEdge}
      strokeWidth={2}
      strokeLinejoin="round"
    />
    <Path d="M22 9L26 20L17 30L16 17Z" fill="#FFFFFF" opacity={0.6} />
    <Path d="M36 5L37.5 9.5L42 11L37.5 12.5L36 17L34.5 12.5L30 11L34.5 9.5Z" fill="#FFFFFF" />
  </>
);

/**
 * Centre x, centre y and radius of each puff. Dust uses the x as React key, so no two rows may
 * share it.
 */
const PUFFS = [
  [14, 29, 8],
  [24, 24, 9],
  [34, 29, 8],
  [20, 34, 7],
  [29, 35, 7],
] as const;

const Dust = () => (
  <>
    {PUFFS.map(([x, y, r]) => (
      <Circle key={x} cx={x} cy={y} r={r} fill={DUST} opacity={0.55} />
    ))}
    <Path
      d="M12 10v6M9 13h6M35 9v6M32 12h6M24 5v4M22 7h4"
      stroke="#FFFFFF"
      strokeWidth={1.6}
      strokeLinecap="round"
    />
  </>
);

interface Props {
  name: PrizeIconName;
  size?: number;
  pal: SeasonPalette;
}

export function PrizeIcon({ name, size = 32, pal }: Props) {
  if (name === 'pumpkin') return <Pumpkin size={size} />;
  if (name === 'star') return <Star size={size} />;
  // The mark is a little smaller than its box, which keeps the full size so that the icon takes as
  // much room as the others. At 32 the mark is 29, rounded from 29.44.
  if (name === 'vcvq') {
    return (
      <View style={[styles.token, { width: size, height: size }]}>
        <TokenIcon symbol="vcvq" size={Math.round(size * 0.92)} />
      </View>
    );
  }
  // The returns above have narrowed the name, so this record must cover exactly the names left: a
  // new icon name without a drawing fails to compile. Filling the table only creates elements;
  // React renders just the one picked below.
  const drawings: Record<typeof name, ReactNode> = {
    giftcard: <GiftCard />,
    van: <Van />,
    camera: <Camera />,
    clapper: <Clapper />,
    shard: <ShardDrawing pal={pal} />,
    dust: <Dust />,
  };
  return (
    <Svg width={size} height={size} viewBox="0 0 48 48">
      {drawings[name]}
    </Svg>
  );
}

const styles = StyleSheet.create({ token: { alignItems: 'center', justifyContent: 'center' } });
