import { fireEvent, render, screen } from '@testing-library/react-native';

import { UIImage } from './UIImage';

const picture = (name: string) => (
  <UIImage label={name} source={{ uri: `https://pictures.example/${name}` }} />
);
const load = () =>
  fireEvent(screen.getByLabelText('seen'), 'load', { nativeEvent: { source: { width: 1, height: 1 } } });

test('a recycled row tries a picture again that had failed, also after one that was just seen', async () => {
  await render(picture('seen'));
  await load();
  await screen.rerender(picture('lost'));
  await fireEvent(screen.getByLabelText('lost'), 'error', { nativeEvent: { error: 'offline' } });
  expect(screen.queryByLabelText('lost')).toBeNull();
  await screen.rerender(picture('seen'));
  await load();
  await screen.rerender(picture('lost'));
  expect(screen.getByLabelText('lost')).toBeOnTheScreen();
});
