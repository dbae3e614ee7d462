/*
 * Lists menu rows that put the app's modals on screen with sample or made-up content. A row made
 * by preview holds a render function; the press runs it and hands the element to
 * Lib.Modals.component, so these rows read no samples while the module loads. The row for existing
 * apps tracking renders nothing here and starts the request of Lib.Orbexa.Network instead. The
 * data for activities, installed apps and found usage comes from the samples through sampleOf, and
 * the other texts and numbers are written into the rows.
 */
import type { ReactElement } from 'react';
import { Assets } from '../../account/Assets';
import { Colors } from '../../account/Colors';
import { Lib } from '../../lib/Lib';
import { ActivityModel } from '../../lib/records/ActivityModel';
import { InstalledAppModel } from '../../lib/records/InstalledAppModel';
import { CheersModal } from '../../messaging/CheersModal';
import { ActivityDetailsModal } from '../../offers/activities/ActivityDetailsModal';
import { ActivityModal } from '../../offers/activities/ActivityModal';
import type { FoundUsage } from '../../offers/activities/AppUsageFound';
import { UsageAccessModal } from '../../offers/activities/UsageAccessModal';
import { PointPotential } from '../../offers/PointPotential';
import { PlayActionBonusModal } from '../../onboarding/feed/PlayActionBonusModal';
import { TestAppTransitionModal } from '../../onboarding/setup/TestAppTransitionModal';
import { AppTrackingTransparencyModal } from '../../partners/tracking/AppTrackingTransparencyModal';
import { PrizeModal } from '../../rewards/points/PrizeModal';
import { DescriptionModal } from '../../ui/DescriptionModal';
import { OptionsModal } from '../../ui/OptionsModal';
import {
  SampleActivities,
  SampleChallengeGroup,
  SampleInstalledApps,
  SampleUsageFound,
} from '../samples/sampleActivities';
import { sampleOf } from '../samples/sampleOf';
import type { MenuItem } from './MenuSection';

/** Opens the app's modals without their usual occasion. Their buttons really work. */
export const modalPreviews: MenuItem[] = [
  preview('Activity Modal', () => {
    // An empty list of challenges leaves challenge undefined. The fallback object on the next line
    // then lets title take its default, and spreading undefined adds nothing, so the modal would
    // get app_title as its only challenge field.
    const [challenge] = sampleOf(SampleChallengeGroup).offer_challenges;
    // Without the fallback object, destructuring an undefined challenge would throw before the
    // modal appears.
    const { challenge_title: title = '' } = challenge ?? {};
    return (
      <ActivityModal title={title} challenge={{ ...challenge, app_title: "Ceasar's Slots" }} />
    );
  }),
  preview('Activity Details Modal', () => (
    <ActivityDetailsModal
      activity={new ActivityModel({ ...sampleActivity(), total_count: 0, total_cap: 1 })}
      installedApp={new InstalledAppModel(sampleOf<object[]>(SampleInstalledApps)[0])}
    />
  )),
  preview('App Tracking Transparency Modal', () => <AppTrackingTransparencyModal />),
  preview('Cheers Modal', () => (
    <CheersModal
      message={{
        name: 'Cheers',
        id: 123,
        title: 'Your friend just sent you a cheer!',
        body: "You're doing great! Just a few steps left until your first 45,000 points or your first $5 gift card! Keep it up!",
      }}
    />
  )),
  preview('Description Modal', () => (
    <DescriptionModal
      icon={Assets.activityStarIcon('goal')}
      title={PointPotential.display('goal')}
      body={PointPotential.description('goal')}
      iconType="star"
      activityType="goal"
    />
  )),
  {
    title: 'Existing Apps Tracking Modal',
    // This goes through the real request, so what appears depends on the state of the network
    // module and not on sample props.
    onPress: () => Lib.Orbexa.Network.requestExistingAppPermission(),
  },
  preview('Options Modal', () => (
    <OptionsModal
      title="Approval Needed"
      subtitle="To properly award you points, we need to record which apps you install. We won’t do it without your approval first."
      disclaimer="No approval....No rewards 😞"
      options={[
        { text: 'No Thanks', buttonType: 'gray', theme: 'decline', onPress: ignore },
        {
          text: 'Approve',
          buttonType: Colors.programButtonType(),
          theme: 'primary',
          onPress: ignore,
        },
      ]}
      isSmall
    />
  )),
  preview('Points Modal', () => (
    <Lib.PointsModal points={1200} title="Nice Job!" subtitle="You got some points." />
  )),
  preview('Prize Modal', () => (
    <PrizeModal
      title="You won!"
      subtitle="Congrats and stuff!"
      ribbonText="Some Ribbon Text"
      image={Lib.Prize.image()}
      options={[
        { title: 'Confirm now', theme: 'primary' },
        { title: 'Confirm later', theme: 'secondary' },
      ]}
    />
  )),
  preview('Tracked Activity Modal', () => (
    <PlayActionBonusModal pab={new ActivityModel(sampleActivity())} hasPassed />
  )),
  preview('Test App Transition Modal', () => <TestAppTransitionModal bonusPoints={10_000} />),
  preview('Usage Access Modal', () => <UsageAccessModal />),
  preview('Usage Found Modal', () => (
    <Lib.AppUsageFound usage={sampleOf<object[]>(SampleUsageFound) as FoundUsage[]} />
  )),
];

/**
 * A function declaration is needed here: the array above calls preview while the module is still
 * loading, when a const defined at this place could not be used yet.
 */
function preview(title: string, render: () => ReactElement): MenuItem {
  // render() runs on each press, so a modal that is opened twice gets a new element with newly
  // read props both times.
  return { title, onPress: () => Lib.Modals.component(render()) };
}

/**
 * Both buttons of the Options Modal need a handler, and this one does nothing. As a const it may
 * stand below the list, because it is read only on a press.
 */
const ignore = () => {};
/**
 * Takes the first sample activity on each call. The details preview overrides total_count and
 * total_cap in an object of its own, so the tracked preview still shows the values of the sample.
 */
const sampleActivity = () => sampleOf(SampleActivities)[0];
