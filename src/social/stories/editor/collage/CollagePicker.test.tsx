/*
 * Checks that access to photos can be widened from the collage sheet, first by way of the phone's
 * settings and then by a new request. The steps build on each other, since they change one fake
 * device under one mounted sheet.
 */
import { screen } from '@testing-library/react-native';
import { noop } from 'es-toolkit';
import type { Asset } from 'expo-media-library/legacy';

import { device } from '@/testing/device';
import { press } from '@/testing/press';
import { renderCoverable } from '@/testing/renderCoverable';

import { CollagePicker } from './CollagePicker';

const addPhoto = (id: string) =>
  device.pickers.library.push({ id, uri: `file:///${id}.jpg`, filename: `${id}.jpg` } as Asset);
/**
 * `some` is the answer for hand-picked photos and follows `all` unless given, so `answer('denied',
 * 'granted')` makes the access limited.
 */
const answer = (all: 'granted' | 'denied' | 'never_ask_again', some = all) => {
  for (const name of ['READ_MEDIA_IMAGES', 'READ_MEDIA_VIDEO']) device.permissions.set(name, all);
  device.permissions.set('READ_MEDIA_VISUAL_USER_SELECTED', some);
};

test('whoever has allowed some photos, or none, can allow more from where they are missing', async () => {
  addPhoto('pier');
  answer('never_ask_again');
  const { cover, uncover } = await renderCoverable(() => (
    <CollagePicker visible onClose={noop} onDone={noop} />
  ));
  await screen.findByText('Allow photo access to see your gallery.');
  await press('Allow access');
  expect(device.links.opened).toEqual(['app-settings:']);

  answer('denied', 'granted');
  // Covering and uncovering the screen plays the return from the settings, which is what reloads
  // the list here.
  await cover();
  await uncover();
  await screen.findByRole('button', { name: 'Photo 1' });
  answer('granted');
  addPhoto('quay');
  await press('Allow access');
  await screen.findByRole('button', { name: 'Photo 2' });
  // With full access the list is no longer limited, so its footer button has to go.
  expect(screen.queryByText('Allow access')).toBeNull();
});
