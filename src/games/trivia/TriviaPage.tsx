import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { Assets } from '../../account/Assets';
import { Colors } from '../../account/Colors';
import { DidNotLoad } from '../../ui/DidNotLoad';
import { Image } from '../../ui/Image';
import { Loader } from '../../ui/Loader';
import { Page } from '../../ui/Page';
import { Text } from '../../ui/Text';

interface Props extends ComponentProps<typeof Page> {
  picture?: 'bg-trivia-home-g' | 'bg-difficulty-g' | 'bg-question-g';
}

/** A page with the purple background of trivia. */
export const TriviaPage = ({ picture = 'bg-trivia-home-g', ...page }: Props) => (
  <Page
    image={Assets.img(`trivia/${picture}.jpg`)}
    backgroundColor={Colors.triviaPurple}
    {...page}
  />
);

interface LoadingProps {
  hasFailed: boolean;
  begin: () => void;
}

/** Shown while the game is loading or if it didn't load. */
export const LoadingGame = ({ hasFailed, begin }: LoadingProps) => (
  <TriviaPage picture="bg-question-g" style={styles.loading}>
    {hasFailed ? (
      <DidNotLoad what="The game" onRetry={begin} textColor={Colors.offWhite} />
    ) : (
      <Loader style={styles.loader} />
    )}
  </TriviaPage>
);

interface HeaderProps {
  /** A text in normal weight before the title. */
  intro?: string;
  title: string;
  subtitle?: string;
  hasIcon?: boolean;
}

export const TriviaHeader = ({ intro, title, subtitle, hasIcon = false }: HeaderProps) => (
  <View style={styles.header}>
    {hasIcon && (
      <Image source={{ uri: Assets.img('trivia/trivia-icon.png') }} style={styles.icon} />
    )}
    <Text role="heading" style={styles.title}>
      {intro && <Text style={[styles.title, styles.intro]}>{intro} </Text>}
      {title}
    </Text>
    {subtitle && <Text style={styles.subtitle}>{subtitle}</Text>}
  </View>
);

const styles = StyleSheet.create({
  loading: { justifyContent: 'center' },
  loader: { backgroundColor: 'transparent' },
  header: {
    height: 250,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 20,
  },
  icon: { width: 100, height: 100, marginBottom: 10 },
  title: { color: Colors.offWhite, fontSize: 30, fontWeight: 'bold', textAlign: 'center' },
  intro: { fontWeight: 'normal' },
  subtitle: { marginTop: 4, color: Colors.offWhite, fontSize: 16, textAlign: 'center' },
});
