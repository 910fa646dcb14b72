/*
 * Draws an image through the look's shader, turned by quarter turns, and lays the vignette over
 * it. The vignette stays outside the turned group, so it fits the final frame whichever way the
 * picture is turned.
 */
import { Group, ImageShader, RadialGradient, Rect, Shader, type SkImage } from '@shopify/react-native-skia';

import type { Look } from '@/media/editor/looks/Look';

import { lookEffect, lookUniforms } from './lookEffect';
import { MIN_VIGNETTE, vignetteGradient } from './vignette';

interface Props {
  image: SkImage;
  w: number;
  h: number;
  look: Look;
  grain: number;
  vignette: number;
  rotation?: 0 | 90 | 180 | 270;
}

/** A picture under a look, filling `w` by `h` of the canvas around it. */
export function FilteredMedia({ image, w, h, look, grain, vignette, rotation = 0 }: Props) {
  // A quarter turn swaps the sides: to fill 300 by 400 the picture is laid out as 400 by 300 and
  // then turned.
  const area =
    rotation % 180 === 0 ? { x: 0, y: 0, width: w, height: h } : { x: 0, y: 0, width: h, height: w };
  // The last step acts first: the area's middle moves to the origin, turns there, and then moves
  // to the middle of the frame.
  const turn = [
    { translateX: w / 2 },
    { translateY: h / 2 },
    { rotate: (rotation * Math.PI) / 180 },
    { translateX: -area.width / 2 },
    { translateY: -area.height / 2 },
  ];

  return (
    <>
      <Group transform={turn}>
        <Rect {...area}>
          <Shader source={lookEffect()} uniforms={lookUniforms(look, grain, w)}>
            <ImageShader image={image} fit="cover" rect={area} tx="clamp" ty="clamp" />
          </Shader>
        </Rect>
      </Group>
      {vignette > MIN_VIGNETTE && (
        <Rect x={0} y={0} width={w} height={h}>
          <RadialGradient {...vignetteGradient(w, h, vignette)} />
        </Rect>
      )}
    </>
  );
}
