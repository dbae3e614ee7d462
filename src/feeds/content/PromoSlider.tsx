import { type ReactElement, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Colors } from '../../account/Colors';
import { Lib } from '../../lib/Lib';
import { useServerData } from '../../lib/server/useServerData';
import { Carousel } from '../../ui/Carousel';
import { Loader } from '../../ui/Loader';
import { BasePromo } from './BasePromo';
import { EarnedPromo } from './EarnedPromo';
import { NoticePromo } from './NoticePromo';
import { PromoSlide, slideWidth } from './PromoSlide';
import { loadPromos, type PromoEntry, type PromoRecord, type Promos } from './promos';
import { TestimonialPromo } from './TestimonialPromo';

declare module '../../lib/server/useServerData' {
  interface ServerData {
    promos: Promos;
  }
}

/** Two carousels: the promotions of the edition, and notices below them. */
export function PromoSlider() {
  const { data, hasFailed } = useServerData(['promos'], loadPromos, {
    // Other members would take the place of those on the slides.
    refreshOnReturn: false,
  });
  const promos = useMemo(() => data?.promos?.slice(0, shown).flatMap(slideFor) ?? [], [data]);
  const notices = data?.notices?.slice(0, shown) ?? [];
  if (!data) return hasFailed ? null : <Loader style={styles.loader} />;

  const [color, accent] = Lib.Program.colors();
  return (
    <View style={styles.slider}>
      {promos.length > 0 && (
        <Carousel
          itemWidth={slideWidth}
          firstItem={1}
          containerCustomStyle={{ backgroundColor: accent }}
          contentContainerCustomStyle={styles.promos}
        >
          {promos}
        </Carousel>
      )}
      {notices.length > 0 && (
        <Carousel
          itemWidth={slideWidth}
          firstItem={1}
          data={notices}
          renderItem={({ item }) => <NoticePromo data={item} />}
          containerCustomStyle={{ backgroundColor: color }}
          contentContainerCustomStyle={styles.notices}
        />
      )}
    </View>
  );
}

const shown = 5;

/** Returns one slide or none. If a promotion lists several members, the slide shows a random one. */
function slideFor(promo: PromoRecord, key: number): ReactElement[] {
  const { template = '', goto, data } = promo;
  if (goto === 'sports' && Lib.Program.isCollegeTeam()) return [];
  if (template === 'base') return [<BasePromo key={key} data={promo} />];
  const slide = entrySlides.get(template);
  if (!slide) return [<PromoSlide key={key} />];
  const entry = data?.[Math.floor(Math.random() * data.length)];
  return entry ? [<View key={key}>{slide(entry)}</View>] : [];
}

const entrySlides = new Map<string, (entry: PromoEntry) => ReactElement>([
  [
    'winners',
    (entry) => (
      <EarnedPromo entry={entry} heading="WINNER" verb="WON" prizeName={entry.prize?.short_name} />
    ),
  ],
  [
    'recent_redemptions',
    (entry) => (
      <EarnedPromo
        entry={entry}
        heading="REDEMPTION"
        verb="EARNED"
        prizeName={entry.prize?.name || entry.prize?.title}
      />
    ),
  ],
  ['testimonials', (entry) => <TestimonialPromo entry={entry} />],
]);

const styles = StyleSheet.create({
  // The height of both carousels.
  loader: { alignSelf: 'stretch', height: 410, flexGrow: 0 },
  slider: { borderBottomWidth: 1, borderBottomColor: Colors.lightGray },
  promos: { paddingVertical: 20 },
  notices: { paddingVertical: 10 },
});
