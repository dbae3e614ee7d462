import FontAwesome from '@expo/vector-icons/FontAwesome';
import Ionicons from '@expo/vector-icons/Ionicons';

/** Loads the icon fonts before the first screen. Without its font, an icon takes no space. */
export const loadIconFonts = () => Promise.all([Ionicons.loadFont(), FontAwesome.loadFont()]);
