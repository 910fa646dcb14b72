import { useWindowDimensions } from 'react-native';

const WIDTH = 240;

/** Of a map in a chat. On a narrow phone it keeps inside its bubble. */
export const useCardWidth = () => Math.min(WIDTH, Math.floor(useWindowDimensions().width * 0.67));
