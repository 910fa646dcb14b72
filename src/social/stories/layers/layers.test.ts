/*
 * Checks the pure helpers behind story layers: fitting the media, weather display, style steps and
 * mentioned members.
 */
import { containRect } from './canvas';
import { createLayer, mentionedUserIds } from './layerRules';
import { restyle } from './styleCycle';
import { formatTemperature, weatherIcon } from './weather';

// In the first row 600 / 0.5625 exceeds 800, so the height decides: 800 × 0.5625 = 450, and half
// of the spare 150 goes to the left. An aspect of 0 gives the whole area back.
it.each([
  [600, 800, 0.5625, { left: 75, top: 0, width: 450, height: 800 }],
  [400, 800, 2, { left: 0, top: 300, width: 400, height: 200 }],
  [400, 800, 0, { left: 0, top: 0, width: 400, height: 800 }],
])('fits %d × %d at aspect %d', (width, height, aspect, rect) => {
  expect(containRect(width, height, aspect)).toEqual(rect);
});

it.each([
  [0, false, '\u{1F319}'],
  [2, false, '\u2601\uFE0F'],
  [49, true, '\u{1F321}\uFE0F'],
  [61, false, '\u{1F327}\uFE0F'],
  [99, true, '\u26C8\uFE0F'],
])('has an icon for weather code %d (day: %s)', (code, isDay, icon) => {
  expect(weatherIcon(code, isDay)).toBe(icon);
});

// -3 °C is 26.6 °F, shown as 27.
it('rounds Fahrenheit only', () => {
  expect([formatTemperature(-3, 'F'), formatTemperature(21.6)]).toEqual(['27°F', '21.6°C']);
});

// A layer without a unit counts as 'C', so the second step wraps round.
it('steps a layer through the styles of its kind', () => {
  const weather = createLayer({ kind: 'weather', tempC: 21, code: 0, isDay: true });
  expect(restyle(weather)).toMatchObject({ unit: 'F' });
  expect(restyle(restyle(weather))).toMatchObject({ unit: 'C' });
});

it('tags each mentioned member once', () => {
  const layers = ['7', '3', '7'].map((userId) => createLayer({ kind: 'mention', userId, username: 'ann' }));
  expect(mentionedUserIds(layers)).toEqual(['7', '3']);
});
