import { createElement } from 'react';

const PHOTO = { width: 6000, height: 4000 };
const ELEMENTS = [
  'Canvas',
  'ColorMatrix',
  'Group',
  'Image',
  'ImageShader',
  'RadialGradient',
  'Rect',
  'Shader',
];

const controls = {
  /** What the files held that were read as pictures. Each decodes as 6000 by 4000. */
  decoded: [] as string[],
  /** Counted over the whole test file, since a compiled shader outlives a test. */
  compilations: 0,
};

const ignore = () => ({});

const picture = {
  width: () => PHOTO.width,
  height: () => PHOTO.height,
  encodeToBase64: () => btoa('pixels'),
  makeShaderOptions: ignore,
  dispose: ignore,
};

const surface = {
  getCanvas: () => ({ drawPaint: ignore, drawImageRect: ignore }),
  makeImageSnapshot: () => picture,
  flush: ignore,
  dispose: ignore,
};

function compile() {
  controls.compilations += 1;
  return { makeShaderWithChildren: ignore };
}

/** Draws nothing. What the shader does to pixels is checked in the browser, where Skia is real. */
export const fakeSkia = {
  controls,
  reset: () => void (controls.decoded = []),
  modules: {
    '@shopify/react-native-skia': {
      ...Object.fromEntries(
        ELEMENTS.map((name) => [name, (props: object) => createElement(`Skia${name}`, props)]),
      ),
      Skia: {
        Color: ignore,
        ColorFilter: { MakeMatrix: ignore },
        Data: { fromBytes: (bytes: Uint8Array) => controls.decoded.push(Buffer.from(bytes).toString()) },
        Image: { MakeImageFromEncoded: () => picture },
        Matrix: () => ({ scale: ignore }),
        Paint: () => ({ setShader: ignore, setColorFilter: ignore }),
        RuntimeEffect: { Make: compile },
        Shader: { MakeRadialGradient: ignore },
        Surface: { MakeOffscreen: () => surface },
        XYWHRect: ignore,
      },
      FilterMode: {},
      ImageFormat: {},
      MipmapMode: {},
      TileMode: {},
      processUniforms: ignore,
      rect: ignore,
      rrect: ignore,
      useImage: () => picture,
    },
  },
};
