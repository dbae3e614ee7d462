import {
  ImageBackground,
  type ImageBackgroundProps,
  type ImageURISource,
  View,
} from 'react-native';

interface Props extends Omit<ImageBackgroundProps, 'source'> {
  source?: ImageBackgroundProps['source'];
}

/**
 * A picture whose address comes from a server, with views on it if you like. An address that cannot
 * be a picture's leaves all of it out.
 */
export function Image({ source, ...props }: Props) {
  const address = (source as ImageURISource | undefined)?.uri;
  const isPicture = !address || (/^https?:\/\//.test(address) && !address.endsWith('ico'));
  return isPicture ? <ImageBackground source={source} {...props} /> : <View />;
}
