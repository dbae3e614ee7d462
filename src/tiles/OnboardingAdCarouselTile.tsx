/*
 * Decides from the member's 'onboarding_challenge' feature whether to offer a grid of apps and a
 * button to 'more_apps', or to leave an empty tile. Without that feature nothing is offered; with
 * it, isAboutSomethingElse can still veto.
 */
import { Lib } from '../lib/Lib';
import { isRecord } from '../lib/records/isRecord';
import type { FeatureEntry } from '../lib/records/memberRecords';
import { OfferGrid } from '../offers/browsing/OfferGrid';
import { AwesomeButton } from '../ui/AwesomeButton';
import { Dimensions } from '../ui/Dimensions';
import { HomeFeedEmptyTile } from '../ui/tiles/HomeFeedEmptyTile';
import { PlainTile } from '../ui/tiles/PlainTile';

/** Offers apps to new members whose current step is about apps. */
export function OnboardingAdCarouselTile() {
  const challenge = Lib.Member.current.features?.find(
    ({ slug }) => slug === 'onboarding_challenge',
  );
  if (!challenge || isAboutSomethingElse(challenge)) return <HomeFeedEmptyTile />;
  return (
    <PlainTile
      icon="d20"
      title="Install More Apps"
      subtitle="Install up to 5 new apps each day & then use them for at least 3 days"
      testID="OnboardingAdCarouselTileView"
    >
      <OfferGrid
        limit={9}
        tile_size={Dimensions.SCREEN_WIDTH / 4}
        fill_location="onboarding_carousel_ad"
        width={Dimensions.SCREEN_WIDTH - 70}
      />
      <AwesomeButton
        text="Install More Apps"
        containerStyle={{ marginTop: 20 }}
        onPress={() => Lib.Router.goto('more_apps', { source: 'onboarding_ad_carousel_tile' })}
      />
    </PlainTile>
  );
}

function isAboutSomethingElse({ data }: FeatureEntry) {
  // Data that is not a record gives false and a record without a type gives undefined. Neither is
  // a string, so there is no veto and the offers show. With { type: 'invite' } the veto holds
  // until the member is on the final step.
  const type = isRecord(data) && data.type;
  return (
    typeof type === 'string' &&
    !/orbexa_challenge_list|app_usage/.test(type) &&
    !Lib.Member.isOnFinalStep()
  );
}
