import FontAwesome from '@expo/vector-icons/FontAwesome';
import Ionicons from '@expo/vector-icons/Ionicons';

/** Fetches the icon fonts ahead of the first screen. A glyph without its font keeps no place. */
export const loadIconFonts = () => Promise.all([Ionicons.loadFont(), FontAwesome.loadFont()]);
