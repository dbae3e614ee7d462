import { useState } from 'react';
import { Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Colors } from '../account/Colors';
import { Lib } from '../lib/Lib';
import { RERiri } from '../ui/icons/RERiri';
import type { FollowType } from './Subscription';
import { useFollowed } from './useFollowed';

interface Props {
  key_type: FollowType;
  /** The slug of the team or player. */
  slug?: string;
  style?: StyleProp<ViewStyle>;
}

/** Follows or unfollows a team or player. It changes once the server has accepted the request. */
export function Heart({ key_type, slug, style }: Props) {
  const { data: followed } = useFollowed(false);
  const [isResting, setResting] = useState(false);
  if (!slug) return null;

  const isFull = followed?.some(({ key }) => key === slug) ?? false;
  const press = async () => {
    setResting(true);
    await Lib.Subscription[isFull ? 'unsubscribe' : 'subscribe'](key_type, slug);
    setResting(false);
  };
  return (
    <Pressable
      role="checkbox"
      aria-checked={isFull}
      aria-label="Favorite"
      disabled={isResting}
      onPress={press}
      hitSlop={8}
      testID={`${slug}-heart`}
      style={[styles.heart, style]}
    >
      <RERiri
        name={isFull ? 'heart' : 'emptyhea'}
        size={30}
        color={isResting ? Colors.disabledRed : Colors.red}
      />
    </Pressable>
  );
}

const styles = StyleSheet.create({ heart: { padding: 5 } });
