import { render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';

import { createStore } from '@/lib/createStore';
import * as reader from '@/platform/screenReader';

import { BottomUpList } from './BottomUpList';

it('stands in the order in which it is read aloud', async () => {
  jest.replaceProperty(reader, 'screenReader', createStore(true));
  await render(
    <BottomUpList
      items={[{ id: 'newest' }, { id: 'older' }, { id: 'oldest' }]}
      above={<Text>above</Text>}
      below={<Text>below</Text>}
      renderItem={({ id }, index) => <Text>{`${index} ${id}`}</Text>}
    />,
  );
  const texts = screen.getAllByText(/./).map(({ props }) => props.children);
  expect(texts).toEqual(['above', '2 oldest', '1 older', '0 newest', 'below']);
});
