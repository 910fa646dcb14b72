/** Draws everything in the catalogue into `../files`. Needs ffmpeg and Chromium. Name groups to redo only those. */
import { execFileSync } from 'node:child_process';
import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';

import { chromium } from '@playwright/test';

import { cycle } from '../../kit/seeding.ts';
import {
  CLIP,
  CLIPS,
  GIF_SIZE,
  GIFS,
  namesOf,
  type PhotoName,
  PHOTOS,
  PRODUCTS,
  SHAPES,
  STORES,
  TRACK_DURATION_MS,
  TRACKS,
  VOICE_NOTE_DURATION_MS,
} from '../catalogue.ts';
import { productShot, reaction, storeBanner, storeLogo, trackCover } from './graphics.ts';
import { INDOORS } from './indoors.ts';
import { playTrack, SAMPLE_RATE } from './music.ts';
import { OUTDOORS } from './outdoors.ts';
import { BLANK_PORTRAIT, LOOKS, portrait } from './portraits.ts';
import { band, type Drawing } from './svg.ts';

const FILES_DIR = join(import.meta.dirname, '../files');
const FRAMES_PER_SECOND = 20;
const GIF_FRAMES = 12;
const SCENES: Record<PhotoName, Drawing> = { ...OUTDOORS, ...INDOORS };
const COVER_SCENES = [
  'coast-sunset',
  'city-night',
  'sailing',
  'snow-peaks',
  'canal-houses',
  'balloon-valley',
] as const;
/**
 * An SVG loaded as an image can't fetch other files, so the font travels inside it.
 */
const FONT = readFileSync(
  new URL(import.meta.resolve('@expo-google-fonts/poppins/700Bold/Poppins_700Bold.ttf')),
  'base64',
);

const browser = await chromium.launch({ executablePath: process.env.CHROMIUM_PATH ?? '/usr/bin/chromium' });
const page = await browser.newPage();

function output(path: string): string {
  mkdirSync(dirname(join(FILES_DIR, path)), { recursive: true });
  return join(FILES_DIR, path);
}

/**
 * The view is always 1000 units high with x = 0 in the middle, and the aspect ratio decides how
 * much shows at the sides: 1200 by 800 shows -750 to 750, while 540 by 960 shows about -281 to
 * 281.
 */
function toSvg(parts: string[], width: number, height: number): string {
  const span = (1000 * width) / height;
  const markup = parts.join('');
  const font = markup.includes('<text')
    ? `<style>@font-face{font-family:Display;src:url(data:font/ttf;base64,${FONT})}</style>`
    : '';
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="${-span / 2} 0 ${span} 1000">${font}${markup}</svg>`;
}

async function render(parts: string[], width: number, height: number, quality: number): Promise<Buffer> {
  // This callback runs inside the browser, so it can use nothing from this module except the
  // argument passed to it. Decoding has to finish before the canvas is painted, or the image might
  // be missing from it.
  const dataUrl = await page.evaluate(
    async (picture) => {
      const image = new Image();
      image.src = `data:image/svg+xml,${encodeURIComponent(picture.svg)}`;
      await image.decode();
      const canvas = Object.assign(document.createElement('canvas'), {
        width: image.width,
        height: image.height,
      });
      canvas.getContext('2d', { willReadFrequently: true })?.drawImage(image, 0, 0);
      return canvas.toDataURL('image/jpeg', picture.quality);
    },
    { svg: toSvg(parts, width, height), quality },
  );
  return Buffer.from(dataUrl.slice(dataUrl.indexOf(',')), 'base64');
}

async function picture(path: string, parts: string[], width: number, height = width): Promise<void> {
  writeFileSync(output(`${path}.jpg`), await render(parts, width, height, 0.84));
}

/**
 * `time` runs from 0 up to but not including 1, so a loop doesn't show its first picture twice:
 * with 12 frames the last one is at 11/12. The JPEGs are simply joined, since ffmpeg's
 * `image2pipe` input splits them again.
 */
async function frames(count: number, drawing: Drawing, width: number, height: number): Promise<Buffer> {
  const rendered = [];
  for (let frame = 0; frame < count; frame++)
    rendered.push(await render(drawing(frame / count), width, height, 0.96));
  return Buffer.concat(rendered);
}

/**
 * Options are split on single spaces and no shell is involved, so quotes group nothing here and a
 * value can't contain a space. Relative inputs are read from `FILES_DIR`, an existing output is
 * overwritten, and a failing ffmpeg throws and ends the run.
 */
function ffmpeg(options: string, path: string, input?: NodeJS.ArrayBufferView): void {
  execFileSync('ffmpeg', ['-y', '-v', 'error', ...options.split(' '), output(path)], {
    input,
    cwd: FILES_DIR,
  });
}

/**
 * Groups run in the order written. `clips` reads the MP3s that `sounds` writes, so it must stay
 * after it, and asking for `clips` alone needs those files in place.
 */
const GROUPS: Record<string, () => Promise<void>> = {
  async people() {
    for (const name of namesOf(LOOKS)) await picture(`avatars/${name}`, portrait(LOOKS[name]), 400);
    await picture('defaults/avatar', BLANK_PORTRAIT, 400);
    await picture('defaults/cover', [band(0, 1000, '#dfe5ee', '#c3ccdb')], 1200, 500);
  },
  async photos() {
    for (const name of namesOf(PHOTOS)) {
      const [width, height] = SHAPES[PHOTOS[name]];
      await picture(`photos/${name}`, SCENES[name](0), width, height);
    }
    writeFileSync(output('drawing.svg'), toSvg(SCENES.sailing(0), 400, 400));
  },
  async market() {
    for (const name of namesOf(PRODUCTS)) await picture(`products/${name}`, productShot(name), 800);
    for (const name of namesOf(STORES)) {
      await picture(`stores/${name}-logo`, storeLogo(name), 320);
      await picture(`stores/${name}-banner`, storeBanner(name), 1200, 480);
    }
  },
  async sounds() {
    for (const [index, name] of namesOf(TRACKS).entries()) {
      await picture(
        `music/${name}`,
        trackCover(SCENES[cycle(COVER_SCENES, index)](0), TRACKS[name].title),
        400,
      );
      // The raw format has no header, so the sample type and rate are stated here and must match
      // `playTrack`. The fade starts at 28 s of 30.
      ffmpeg(
        `-f f32le -ar ${SAMPLE_RATE} -i - -af afade=out:st=${TRACK_DURATION_MS / 1000 - 2}:d=2 -b:a 48k`,
        `music/${name}.mp3`,
        playTrack(name),
      );
    }
    // Tabs stand in for the spaces, on which `ffmpeg` would split the sentence.
    const words = 'Hi. I am on my way. Save me a seat by the window.'.replaceAll(' ', '\t');
    // `apad` adds silence without end, so `-t` is what stops the file at 5 s.
    ffmpeg(
      `-f lavfi -i flite=voice=slt:text='${words}' -af apad -t ${VOICE_NOTE_DURATION_MS / 1000} -b:a 40k -movflags +faststart`,
      'voice-note.m4a',
    );
  },
  async gifs() {
    for (const [index, name] of namesOf(GIFS).entries()) {
      const input = await frames(GIF_FRAMES, (time) => reaction(GIFS[name], index, time), GIF_SIZE, GIF_SIZE);
      // The frames are split in two: one copy yields a palette of up to 12 colours, and the other
      // is mapped onto it without dithering. Twelve frames at 12 a second make a loop of one
      // second.
      ffmpeg(
        `-f image2pipe -c:v mjpeg -r ${GIF_FRAMES} -i - -vf split[a][b];[a]palettegen=12[p];[b][p]paletteuse=dither=none`,
        `gifs/${name}.gif`,
        input,
      );
    }
  },
  async document() {
    const days = [
      'Friday: train to Varenna, dinner by the lake.',
      'Saturday: ridge walk, picnic at the top.',
      'Sunday: slow breakfast, ferry home.',
    ];
    await page.setContent(
      `<body style="font:18px/1.6 sans-serif;margin:48px"><h1>Weekend plan</h1>${toSvg(SCENES['alpine-lake'](0), 600, 400)}<p>${days.join('<p>')}`,
    );
    await page.pdf({ path: output('weekend-plan.pdf') });
  },
  async clips() {
    const seconds = CLIP.durationMs / 1000;
    for (const name of namesOf(CLIPS)) {
      await picture(`clips/${name}`, SCENES[name](0), CLIP.width, CLIP.height);
      const input = await frames(seconds * FRAMES_PER_SECOND, SCENES[name], CLIP.width, CLIP.height);
      // `-g 40` allows at most 40 frames between keyframes, which is 2 s at 20 a second. The
      // stream below is cut without re-encoding, so its 2 s segments depend on those keyframes.
      const video = '-vf scale=out_range=tv,format=yuv420p -c:v libx264 -crf 27 -g 40 -movflags +faststart';
      ffmpeg(
        `-f image2pipe -c:v mjpeg -r ${FRAMES_PER_SECOND} -i - -i music/${CLIPS[name]}.mp3 -t ${seconds} ${video} -c:a aac -b:a 48k`,
        `clips/${name}.mp4`,
        input,
      );
    }
    // Comes after the loop because it reads the finished sailing clip.
    ffmpeg(
      '-i clips/sailing.mp4 -c copy -hls_time 2 -hls_playlist_type vod -hls_segment_type fmp4',
      'stream/sailing.m3u8',
    );
  },
};

const asked = process.argv.slice(2);
for (const [name, make] of Object.entries(GROUPS)) {
  if (asked.length === 0 || asked.includes(name)) await make();
}
await browser.close();
