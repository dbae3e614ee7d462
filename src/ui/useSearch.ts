import { useRef, useState } from 'react';

const typingPause = 400;

/**
 * Keeps the text of a `SearchBar`: `<SearchBar {...useSearch(find)} />`. `find` hears of it a moment after
 * the last letter. So a list is not drawn for each one, and nothing in it moves under a press that takes
 * the focus from the field.
 */
export function useSearch(find: (text: string) => void) {
  const [value, setValue] = useState('');
  const waiting = useRef<ReturnType<typeof setTimeout>>(undefined);
  return {
    value,
    onChangeText(text: string) {
      setValue(text);
      clearTimeout(waiting.current);
      waiting.current = setTimeout(find, typingPause, text.trim());
    },
    onSubmitEditing() {
      clearTimeout(waiting.current);
      find(value.trim());
    },
  };
}
