import { fireEvent, screen } from '@testing-library/react-native';

/** Presses the button of that name. */
export const press = (name: string | RegExp) => fireEvent.press(screen.getByRole('button', { name }));
