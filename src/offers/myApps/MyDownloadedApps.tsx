import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { Colors } from '../../account/Colors';
import { Theme } from '../../account/Theme';
import { Lib } from '../../lib/Lib';
import type { InstalledAppModel } from '../../lib/records/InstalledAppModel';
import { Trigger } from '../../lib/Trigger';
import { useViewed } from '../../lib/tracking/useViewed';
import { Button } from '../../ui/Button';
import { Dimensions } from '../../ui/Dimensions';
import { Loader } from '../../ui/Loader';
import { Page } from '../../ui/Page';
import { Text } from '../../ui/Text';
import { AppSection } from './AppSection';
import { LoadingApps } from './LoadingApps';
import { isNoBattle, isPromoMet, promoApps } from './promoApps';

interface Props {
  /** Shows only the apps that the member has to use before the next install. */
  unlock?: boolean;
  /** Shows only the first five apps, which together earn a gift card. */
  promo?: boolean;
  /** Where the member came from. */
  source?: string;
}

declare module '../../lib/Trigger' {
  interface Events {
    /** The member's first five apps were used for two days each. */
    day_2_usage_met: undefined;
  }
}

/** The member's apps, grouped by what there is to do with them. */
export function MyDownloadedApps({ unlock = false, promo = false, source = '' }: Props) {
  const isScreen = !unlock && !promo;
  useViewed(isScreen ? 'my_downloaded_apps_viewed' : undefined, { source });

  const { Install, Network } = Lib.Orbexa;
  const apps = Network.installedApps.filter(isNoBattle);
  const inactive = Network.inactiveApps.filter(isNoBattle);
  if (!apps.length && !inactive.length) {
    const content = Network.hasLists ? (
      nothing()
    ) : (
      <LoadingApps loader={<Loader style={styles.loading} />} />
    );
    return isScreen ? <Page style={styles.middle}>{content}</Page> : content;
  }

  const toUse = apps.filter(Install.usage_required_for);
  if (unlock) return <AppSection apps={toUse} />;
  if (promo) return <Promo apps={promoApps(apps)} />;
  return (
    <Page>
      <AppSection
        title="Unlock New Installs"
        subtitle="Use your trials to unlock new installs"
        icon="ios-lock"
        iconColor={Colors.blue}
        apps={toUse}
      />
      <AppSection
        title="Installing"
        subtitle="You have started installing these"
        icon="ios-download"
        iconColor={Colors.green}
        kind="installing"
        apps={Lib.AppInstall.getStartedAppInstalls().map(({ ad }) => ({ offer: ad }))}
      />
      <AppSection
        title="Like"
        subtitle="My occasional usage apps"
        icon="ios-thumbs-up"
        iconColor={Colors.blue}
        apps={apps.filter(isLiked)}
      />
      <AppSection
        title="Trial"
        subtitle="Complete trial, then decide love, like or pass"
        icon="ios-flask"
        iconColor={Colors.activityPurple}
        apps={apps.filter((app) => !Install.min_usage_met(app))}
      />
      <AppSection
        title="Complete"
        subtitle="No longer available for rewarded usage"
        icon="md-checkmark-circle"
        iconColor={Colors.green}
        kind="complete"
        apps={[...inactive, ...apps.filter(isOver)].sort(newestFirst)}
      />
    </Page>
  );
}

const isLiked = ({ step_count, confirmed_at, bonuses }: InstalledAppModel) =>
  ((step_count ?? 0) >= 3 && Boolean(confirmed_at)) || Boolean(bonuses?.length);

const isOver = ({ step_count, confirmed_at }: InstalledAppModel) =>
  step_count === 3 && !confirmed_at;

const newestFirst = (a: InstalledAppModel, b: InstalledAppModel) =>
  (b.created_at ?? '').localeCompare(a.created_at ?? '');

function Promo({ apps }: { apps: readonly InstalledAppModel[] }) {
  const isMet = isPromoMet(apps);
  useEffect(() => {
    if (isMet) Trigger.fire('day_2_usage_met');
  }, [isMet]);
  return (
    <AppSection
      title="Earn your gift card"
      subtitle="Use these apps for 2 days"
      icon="ios-card"
      iconColor={Colors.red}
      apps={apps}
    />
  );
}

const nothing = () => (
  <View style={styles.nothing}>
    <Text style={[styles.text, { color: Theme.text() }]}>You haven't installed any apps yet</Text>
    <Button
      text="Get"
      lightText="Started"
      buttonType="blue"
      size="small"
      style={styles.button}
      onPress={() => Lib.Router.goto('more_apps', { source: 'my_downloaded_apps' })}
    />
  </View>
);

const styles = StyleSheet.create({
  middle: { justifyContent: 'center' },
  loading: { height: Dimensions.SCREEN_WIDTH / 5 + 60, backgroundColor: 'transparent' },
  nothing: { alignItems: 'center', padding: 30 },
  text: { fontSize: 16, textAlign: 'center' },
  button: { width: 150 },
});
