import { RefreshControl as NativeControl, type RefreshControlProps } from 'react-native';
import { Colors } from '../account/Colors';
import { Theme } from '../account/Theme';

/** The pull-to-refresh indicator of lists and pages, in the edition's colours. */
export const RefreshControl = (props: RefreshControlProps) => (
  <NativeControl
    tintColor={Theme.contrastColor()}
    progressBackgroundColor={Theme.contrastColor()}
    colors={[Colors.offWhite]}
    {...props}
  />
);
