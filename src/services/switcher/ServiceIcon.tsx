/*
 * Draws a small picture for each service on a grey disc. The pictures use a 48 by 48 grid and are
 * shrunk to 0.7, which makes 33.6, and a shift of 7.2 on each side centres them.
 */
import Svg, { Circle, G, Path } from 'react-native-svg';

import type { ServiceKey } from '@/navigation/chosenService';

/**
 * Names and colours pair up by position, so both lists must keep the same order.
 */
const [DISC, RED, YELLOW, BLUE, GREY, DARK] = [
  '#EDEDED',
  '#DC001E',
  '#FABE00',
  '#2775CA',
  '#9AA0A6',
  '#2B2B2B',
];

/**
 * Later shapes cover earlier ones, so the yellow band must follow the red body.
 */
const BAG = (
  <>
    <Path d="M9 16h30l-3 26H12z" fill={RED} />
    <Path d="M17 20v-6a7 7 0 0 1 14 0v6" fill="none" stroke={DARK} strokeWidth={3} strokeLinecap="round" />
    <Path d="M12 36h24l-.7 6H12.700z" fill={YELLOW} />
  </>
);

const PLATE = (
  <>
    <Circle cx={24} cy={24} r={13} fill={YELLOW} />
    <Circle cx={24} cy={24} r={7.5} fill={RED} />
    <Path
      d="M4 8v9a3.5 3.5 0 0 0 7 0V8M7.5 8v32"
      fill="none"
      stroke={GREY}
      strokeWidth={2.5}
      strokeLinecap="round"
    />
    <Path d="M41 40V8c5 3 5 13 0 17" fill={GREY} stroke={GREY} strokeWidth={2.5} strokeLinejoin="round" />
  </>
);

/**
 * The windows take the disc's colour and so look cut out.
 */
const CAR = (
  <>
    <Path d="M4 30c0-5 2-7 7-8l5-9c1-2 3-3 5-3h9c3 0 5 1 7 4l5 8c2 1 3 3 3 6v6H4z" fill={BLUE} />
    <Path d="M16 21l4-7h5v7zM28 14h4l5 7h-9z" fill={DISC} />
    <Circle cx={14} cy={34} r={5} fill={DARK} />
    <Circle cx={35} cy={34} r={5} fill={DARK} />
  </>
);

const HOUSE = (
  <>
    <Path d="M9 22h30v20H9z" fill={YELLOW} />
    <Path d="M4 24L24 6l20 18z" fill={RED} />
    <Path d="M20 29h8v13h-8z" fill={BLUE} />
  </>
);

/**
 * The Record type makes a new service key without a picture fail to compile.
 */
const PICTURES: Record<ServiceKey, typeof BAG> = { zibbo: BAG, eat: PLATE, x: CAR, stays: HOUSE };

/** Its colours are the same in every theme. */
export const ServiceIcon = ({ service, size = 26 }: { service: ServiceKey; size?: number }) => (
  <Svg aria-hidden width={size} height={size} viewBox="0 0 48 48">
    <Circle cx={24} cy={24} r={24} fill={DISC} />
    <G transform="translate(7.2 7.2) scale(0.7)">{PICTURES[service]}</G>
  </Svg>
);
