/*
 * Loads one fixed promotion through useServerData and draws it across the screen width. While
 * there is no promotion, an empty View stands in, so neither loading nor a failure shows here.
 */
import { View } from 'react-native';
import { BasePromo } from '../../feeds/content/BasePromo';
import { loadPromo, type PromoRecord } from '../../feeds/content/promos';
import { useServerData } from '../../lib/server/useServerData';
import { Dimensions } from '../../ui/Dimensions';

declare module '../../lib/server/useServerData' {
  interface ServerData {
    promo: PromoRecord;
  }
}

const invitation = 14;

/** Shows the promotion for invitations. */
export function RecruitFriends() {
  const { data: promo } = useServerData(['promo', invitation], () => loadPromo(invitation));
  return promo ? <BasePromo data={promo} style={{ width: Dimensions.SCREEN_WIDTH }} /> : <View />;
}
