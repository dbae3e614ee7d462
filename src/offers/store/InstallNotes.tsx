import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Theme } from '../../account/Theme';
import { Lib } from '../../lib/Lib';
import type { Offer } from '../../lib/records/OfferModel';
import { toPoints } from '../../lib/records/points';
import { Collapsible } from '../../ui/Collapsible';
import { FontAwesome } from '../../ui/icons/FontAwesome';
import { Text } from '../../ui/Text';
import { OfferPointsDetail } from '../OfferPointsDetail';

interface Props {
  offer: Offer;
  /** Also explains how it works and describes the app. */
  isFull: boolean;
}

/** Notes that a member should read before an install. */
export function InstallNotes({ offer, isFull }: Props) {
  const { Network } = Lib.Orbexa;
  const { campaign_type } = offer;
  const sub = { color: Theme.text('sub') };
  const canShowPoints = Network.canShowPoints(offer);
  const isThreeDays = campaign_type === 'use_3_days';
  const isExplained = isFull && canShowPoints && Boolean(campaign_type) && !isThreeDays;
  const isNew = Lib.Member.age() <= 7 && toPoints(Lib.Member.current.redemption_count) < 1;

  return (
    <View style={styles.column}>
      {canShowPoints && isThreeDays && (
        <Text style={[styles.small, sub]}>Points reflect 3 day usage for new users only.</Text>
      )}
      {campaign_type === 'ongoing_usage' && Network.hasReachedRewardedInstallLimit() && (
        <View style={styles.row}>
          <FontAwesome name="lock" size={16} color={sub.color} />
          <Text style={[styles.limit, sub]}>
            Max {Network.DAILY_REWARDED_INSTALL_LIMIT} new installs per day
          </Text>
        </View>
      )}
      {isExplained && isNew && <HowThisWorks />}
      <Text style={[styles.small, sub]}>New Customers Only. Points require sponsor approval. </Text>
      {isFull && <Description offer={offer} />}
      {isExplained && (
        <OfferPointsDetail
          title="Where Your Points Come From"
          point_potential={offer.point_potential}
        />
      )}
    </View>
  );
}

function HowThisWorks() {
  const store = Lib.Build.isIOS() ? 'App Store' : 'Play Store';
  const steps = [
    'Click the button above to start the install',
    `Once at the ${store}, install the app`,
    `Open and play for ${Lib.Orbexa.Network.targetSessionDurationString()} minutes`,
    'Come back here for points',
  ];
  const color = Theme.text();
  return (
    <View style={styles.steps}>
      <Text role="heading" style={[styles.heading, { color }]}>
        HOW THIS WORKS
      </Text>
      {steps.map((step, index) => (
        <Text key={step} style={[styles.step, { color }]}>
          {index + 1}. {step}
        </Text>
      ))}
    </View>
  );
}

function Description({ offer }: { offer: Offer }) {
  const [isCollapsed, setCollapsed] = useState(true);
  const { display_title, display_description } = offer;
  if (!display_description) return null;
  const isLong = display_description.length > 200;
  const text = (
    <Text style={[styles.description, { color: Theme.text('sub') }]}>{display_description}</Text>
  );
  return (
    <View style={styles.about}>
      <Text role="heading" style={[styles.title, { color: Theme.text() }]}>
        {display_title}
      </Text>
      {isLong ? (
        <Collapsible collapsed={isCollapsed} collapsedHeight={120}>
          {text}
        </Collapsible>
      ) : (
        text
      )}
      {isLong && (
        <Text
          style={[styles.toggle, { color: Theme.text() }]}
          onPress={() => setCollapsed(!isCollapsed)}
        >
          {isCollapsed ? 'SEE MORE' : 'LESS'}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  column: { alignSelf: 'stretch', alignItems: 'center', paddingHorizontal: 30 },
  small: { marginTop: 10, fontSize: 12, textAlign: 'center' },
  row: { flexDirection: 'row', alignItems: 'center', marginTop: 10 },
  limit: { marginLeft: 6, fontSize: 14, fontWeight: 'bold' },
  steps: { alignSelf: 'stretch', marginTop: 20, marginBottom: 10 },
  heading: { marginBottom: 6, fontSize: 16, fontWeight: 'bold', letterSpacing: 1 },
  step: { fontSize: 16, lineHeight: 26 },
  about: { alignSelf: 'stretch', marginTop: 30 },
  title: { marginBottom: 8, fontSize: 20, fontWeight: 'bold' },
  // At this line height, exactly five lines fit into the collapsed area.
  description: { fontSize: 15, lineHeight: 24 },
  toggle: { alignSelf: 'center', padding: 12, fontSize: 14, fontWeight: 'bold', letterSpacing: 1 },
});
