/*
 * Pins down the numbers a look gives for single colours, which looks leave a picture alone, the
 * layout of the exported cube, the shape check, and the cap on custom looks.
 */
import { range } from 'es-toolkit';

import { type Channels, SEPIA } from './colorMatrix';
import { loadCustomFilters, saveCustomFilter } from './customFilters';
import { FILTER_PRESETS } from './FILTER_PRESETS';
import { DEFAULT_FILTER, type FilterParams, isNeutral } from './FilterParams';
import { applyLook, buildLook, buildLookCube, isNeutralLook, isValidLook } from './Look';

const lookOf = (change: Partial<FilterParams>) => buildLook({ ...DEFAULT_FILTER, ...change });

// The last two rows can be worked by hand. Highlights add 0.3 times the squared luminance, so
// mid-grey gains 0.3 * 0.25 = 0.075. Shadows add 0.3 * (1 - 0) squared to black, and the unknown
// preset adds nothing to that.
it.each<[Partial<FilterParams>, Channels, Channels]>([
  [{ preset: 'milano' }, [0.2, 0.6, 0.9], [0.124481, 0.634732, 0.957822]],
  [{ preset: 'mono' }, [0.2, 0.6, 0.9], [0.543644, 0.543644, 0.543644]],
  [{ highlights: 1 }, [0.5, 0.5, 0.5], [0.575, 0.575, 0.575]],
  [{ preset: 'unknown', shadows: 1 }, [0, 0, 0], [0.3, 0.3, 0.3]],
])('%j turns %j into %j', (params, input, output) => {
  expect(applyLook(lookOf(params), ...input)).toEqual(output.map((value) => expect.closeTo(value, 5)));
});

it('changes the picture with every look but the original, and with none at intensity 0', () => {
  const neutralAt = (intensity: number) =>
    FILTER_PRESETS.map(({ id }) => id).filter((preset) => isNeutralLook(lookOf({ preset, intensity })));
  expect(neutralAt(1)).toEqual(['original']);
  expect(neutralAt(0)).toHaveLength(36);
  expect(isNeutral({ ...DEFAULT_FILTER, intensity: 0 }, SEPIA)).toBe(true);
});

it('writes a cube with red changing fastest', () => {
  const rows = buildLookCube(lookOf({}), 2).split('\n');
  // Three lines come before the colours, then 2 * 2 * 2 = 8 colours, then the empty string after
  // the last line break. Row 4 is thus the second colour, where red alone has moved.
  expect(rows).toHaveLength(12);
  expect([rows[0], rows[4], rows[11]]).toEqual(['LUT_3D_SIZE 2', '1.000000 0.000000 0.000000', '']);
});

it('rejects a look of the wrong shape', () => {
  const look = lookOf({});
  expect([look, null, { ...look, cm: look.cm.slice(1) }, { ...look, split: NaN }].map(isValidLook)).toEqual([
    true,
    false,
    false,
    false,
  ]);
});

it('keeps the twelve newest custom looks, also when saves overlap', async () => {
  // None of the saves waits for another. Each label counts the looks found at that moment, so #13
  // appears only if every save saw the one before it.
  await Promise.all(range(13).map(() => saveCustomFilter(DEFAULT_FILTER)));
  const labels = (await loadCustomFilters()).map(({ label }) => label);
  expect([labels.length, labels[0], labels.at(-1)]).toEqual([12, '#13', '#2']);
});
