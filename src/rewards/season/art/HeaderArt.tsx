/*
 * Paints a header's background in layers: a gradient sky, a fixed scatter of stars, then a winter
 * or a night scene on top. Places are given as fractions of the header's area and turned into its
 * units by one helper, so a scene spreads with the header while moon, bats and trees keep their
 * size. A palette with a key other than "christmas" gets the night scene.
 */
import { range } from 'es-toolkit';
import Svg, { Circle, Defs, G, LinearGradient, Path, Rect, Stop } from 'react-native-svg';

import type { SeasonPalette } from '@/rewards/season/client/seasonPalettes';
import { Fir, PumpkinLobes } from '@/rewards/season/seasonFigures';
import { StyleSheet } from '@/ui/primitives';

import { useSvgId } from './useSvgId';

const STARS = 22;
/** Across the sky, beside the header's button. */
const MOON = 0.74;

interface Area {
  width: number;
  height: number;
}

interface Place {
  x: number;
  y: number;
}

/**
 * Fractions run from 0 at the left or top to 1 at the right or bottom: 0.74 across a width of 400
 * is 296.
 */
const at = ({ width, height }: Area, across: number, down: number): Place => ({
  x: across * width,
  y: down * height,
});
/**
 * The scale applies to the drawing before it is moved, so the place itself is not scaled: the
 * point 10 0 at scale 2, placed at 100 50, lands at 120 50.
 */
const placed = ({ x, y }: Place, scale: number) => `translate(${x} ${y}) scale(${scale})`;

const Bat = ({ x, y, s }: Place & { s: number }) => (
  <Path
    transform={placed({ x, y }, s)}
    d="M0 3C4 0 8 1 11 4L13 1L15 3L17 1L19 4C22 1 26 0 30 3C26 3 25 5 24 7C21 5 18 6 15 9C12 6 9 5 6 7C5 5 4 3 0 3Z"
    fill="#0B0416"
  />
);

/**
 * Three lines through the centre, turned by 60 degrees each, give six arms.
 */
const Snowflake = ({ x, y, r }: Place & { r: number }) => (
  <G transform={`translate(${x} ${y})`} opacity={0.85}>
    {[0, 60, 120].map((turn) => (
      <Path
        key={turn}
        d={`M${-r} 0H${r}`}
        stroke="#FFFFFF"
        strokeWidth={1.2}
        strokeLinecap="round"
        transform={`rotate(${turn})`}
      />
    ))}
  </G>
);

function WinterScene({ area }: { area: Area }) {
  // The across fractions must differ, since each resulting x is also the flake's React key. The
  // radii further down are matched by position in this list.
  const flakes = [at(area, 0.12, 0.3), at(area, 0.3, 0.16), at(area, 0.62, 0.34), at(area, 0.72, 0.1)];
  const moon = at(area, MOON, 0.24);
  return (
    <>
      <Circle cx={moon.x} cy={moon.y} r={18} fill="#FFF6D8" opacity={0.95} />
      {flakes.map((place, index) => (
        <Snowflake key={place.x} {...place} r={[6, 4, 5, 3.5][index] ?? 4} />
      ))}
      <Path
        d="M0 .82Q.25 .7 .5 .8T1 .76V1H0Z"
        transform={`scale(${area.width} ${area.height})`}
        fill="#EAF4F8"
        opacity={0.95}
      />
      <G transform={placed(at(area, 0.06, 0.56), 2.2)}>
        <Fir color="#0E4D2E" />
      </G>
      <G transform={placed(at(area, 0.82, 0.62), 1.6)}>
        <Fir color="#0E4D2E" />
      </G>
    </>
  );
}

/**
 * The hill is drawn in a unit square and stretched to the area, so its outline follows any header.
 * The pumpkins hang on the lower edge by a fixed distance instead of a fraction.
 */
function NightScene({ area }: { area: Area }) {
  const { width, height } = area;
  const [moon, crater, smallCrater] = [
    at(area, MOON, 0.26),
    at(area, MOON - 0.03, 0.22),
    at(area, MOON + 0.03, 0.31),
  ];
  return (
    <>
      <Circle cx={moon.x} cy={moon.y} r={22} fill="#FFE9B0" opacity={0.95} />
      <Circle cx={crater.x} cy={crater.y} r={4} fill="#E8CF8E" opacity={0.7} />
      <Circle cx={smallCrater.x} cy={smallCrater.y} r={3} fill="#E8CF8E" opacity={0.7} />
      <Bat {...at(area, 0.1, 0.18)} s={1} />
      <Bat {...at(area, 0.6, 0.1)} s={0.7} />
      <Bat {...at(area, 0.7, 0.4)} s={0.55} />
      <Path d="M0 .8Q.3 .66 .55 .8T1 .74V1H0Z" transform={`scale(${width} ${height})`} fill="#140726" />
      <G transform={placed({ x: 0.05 * width, y: height - 44 }, 1.6)}>
        <PumpkinLobes />
      </G>
      <G transform={placed({ x: 0.86 * width, y: height - 34 }, 1.1)}>
        <PumpkinLobes />
      </G>
    </>
  );
}

/** The sky of the season, behind a header. It fills its parent. */
export function HeaderArt({ width, height, pal }: Area & { pal: SeasonPalette }) {
  const sky = useSvgId('sky');
  // An area of zero, as before a first layout, becomes 1 by 1, so that the hills are not scaled by
  // zero.
  const area = { width: Math.max(1, width), height: Math.max(1, height) };
  return (
    <Svg {...area} style={StyleSheet.absoluteFill}>
      <Defs>
        <LinearGradient id={sky} x1="0" y1="0" x2="0" y2="1">
          <Stop offset="0" stopColor={pal.skyTop} />
          <Stop offset="1" stopColor={pal.skyBottom} />
        </LinearGradient>
      </Defs>
      <Rect {...area} fill={`url(#${sky})`} />
      {range(STARS).map((index) => {
        // The remainders scatter the stars without chance, so they stay put on each render. Star 1
        // lies at 0.97 across and 0.53 down, star 2 at 0.94 and 0.46. The second remainder stays
        // under 60, which keeps the lower two fifths free.
        const { x, y } = at(area, ((97 * index) % 100) / 100, ((53 * index) % 60) / 100);
        return (
          <Circle key={index} cx={x} cy={y} r={index % 4 === 0 ? 1.6 : 0.9} fill="#FFFFFF" opacity={0.7} />
        );
      })}
      {pal.key === 'christmas' ? <WinterScene area={area} /> : <NightScene area={area} />}
    </Svg>
  );
}
