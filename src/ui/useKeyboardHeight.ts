import { useEffect, useState } from 'react';
import { Keyboard } from 'react-native';

/** Returns the height that the phone's keyboard covers. In browsers it is 0, as they resize the window. */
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
