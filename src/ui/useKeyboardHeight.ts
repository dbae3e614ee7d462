import { useEffect, useState } from 'react';
import { Keyboard } from 'react-native';

/** How much of the window the phone's keyboard covers. A browser makes room by itself. */
export function useKeyboardHeight() {
  const [height, setHeight] = useState(0);
  useEffect(() => {
    const opening = Keyboard.addListener('keyboardDidShow', ({ endCoordinates }) =>
      setHeight(endCoordinates.height),
    );
    const closing = Keyboard.addListener('keyboardDidHide', () => setHeight(0));
    return () => {
      opening.remove();
      closing.remove();
    };
  }, []);
  return height;
}
