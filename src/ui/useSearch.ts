import { useRef, useState } from 'react';

const typingPause = 400;

/**
 * Keeps the text of a `SearchBar`: `<SearchBar {...useSearch(find)} />`. `find` is called a moment after the
 * last letter. So the list isn't rendered for each letter, and doesn't move while the member presses a row.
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
