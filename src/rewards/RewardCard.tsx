import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Colors } from '../account/Colors';
import { Lib } from '../lib/Lib';
import { Image } from '../ui/Image';
import { ModalCard } from '../ui/ModalCard';
import { ProgressCircle } from '../ui/ProgressCircle';
import { Ribbon } from '../ui/Ribbon';
import { Text } from '../ui/Text';

interface Props {
  closeTestID: string;
  testID: string;
  title: string;
  subtitle: string;
  /** Picture in the middle of the ring. Default: the chosen prize. */
  image?: string;
  /** Percentage of the ring that is filled. */
  progress: number;
  /** Stands at the upper right of the ring. */
  badge?: ReactNode;
  /** Stands across the ring. */
  ribbon?: ReactNode;
  /** Stands between the texts and the ring. */
  details?: ReactNode;
  children?: ReactNode;
}

/** A card that announces points and prizes. It shows a picture in a ring. */
export const RewardCard = ({
  closeTestID,
  testID,
  title,
  subtitle,
  image,
  progress,
  badge,
  ribbon,
  details,
  children,
}: Props) => (
  <ModalCard closeTestID={closeTestID} testID={testID} style={styles.card}>
    <Image
      source={{ uri: Lib.Program.current.mobile_app_icon }}
      style={styles.icon}
      imageStyle={styles.rounded}
    />
    <Text role="heading" style={styles.title}>
      {title}
    </Text>
    <Text style={styles.subtitle}>{subtitle}</Text>
    {details}
    <View>
      <ProgressCircle
        size={200}
        value={progress}
        maxValue={100}
        barWidth={10}
        barColor={[Colors.secondary()]}
        rimColor="#dfdfdf"
        image={image}
      />
      {badge}
    </View>
    {ribbon && (
      <View style={styles.ribbon}>
        <Ribbon background={Colors.offWhite} color={Colors.primary()}>
          <Text style={styles.ribbonText}>{ribbon}</Text>
        </Ribbon>
      </View>
    )}
    {children}
  </ModalCard>
);

const styles = StyleSheet.create({
  card: { paddingTop: 15, paddingBottom: 20 },
  icon: { alignSelf: 'flex-start', width: 40, height: 40 },
  rounded: { borderRadius: 8 },
  title: { color: Colors.gray, fontSize: 20, textAlign: 'center' },
  subtitle: {
    marginBottom: 15,
    color: Colors.gray6,
    fontSize: 14,
    fontStyle: 'italic',
    textAlign: 'center',
  },
  // The ring has empty space for labels below it, so the ribbon moves up to its lower half.
  ribbon: { width: '100%', marginTop: -110 },
  ribbonText: { color: Colors.offWhite, fontSize: 20, textAlign: 'center' },
});
