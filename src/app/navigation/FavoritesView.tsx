import { type SetStateAction, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { Colors } from '../../account/Colors';
import { dispatch, setFeatures } from '../../lib/actions';
import { type FeatureModel, featuresByWeight } from '../../lib/edition/FeatureModel';
import { offerwallFlag } from '../../lib/edition/offerwallFlag';
import { TabbableFeatures } from '../../lib/edition/TabbableFeatures';
import { Lib } from '../../lib/Lib';
import { limit } from '../../lib/limit';
import { Button } from '../../ui/Button';
import { DraggableList } from '../../ui/DraggableList';
import { Ion } from '../../ui/icons/Ion';
import { RERiri } from '../../ui/icons/RERiri';
import { Text } from '../../ui/Text';
import { getFeatures } from '../state/selectors';

const favorites = 3;
const rowHeight = 50;

/** The member sorts the features. The first three get a tab. */
export function FavoritesView() {
  const stored = useSelector(getFeatures);
  const member = Lib.Member.current;
  // The member changes this order, so records that arrive later don't replace it.
  const [source] = useState(() => (stored.length ? stored : featuresByWeight(member.features)));
  const [slugs, setSlugs] = useState(() => offeredSlugs(source));
  const [isChanged, setChanged] = useState(false);

  const arrange = (order: SetStateAction<string[]>) => {
    setSlugs(order);
    setChanged(true);
  };
  // A double press would also choose the row that moves to this place.
  const [choose] = useState(() =>
    limit(300, 'first', (slug: string) =>
      arrange((order) => [slug, ...order.filter((other) => other !== slug)]),
    ),
  );

  return (
    <View style={styles.page}>
      <DraggableList
        data={slugs}
        keyOf={(slug) => `draggable-item-${slug}`}
        rowHeight={rowHeight}
        onMoveEnd={arrange}
        renderRow={({ item: slug, index, drag, isDragged }) => {
          const label = TabbableFeatures.get(slug);
          const isFavorite = index < favorites;
          return (
            <Pressable
              // Rows can be dragged only by touch. Screen readers and keyboards use the heart.
              accessible={false}
              tabIndex={-1}
              style={[styles.row, { backgroundColor: isDragged ? Colors.aqua : Colors.offWhite }]}
              onLongPress={drag}
            >
              <Pressable
                role="button"
                aria-label={isFavorite ? `${label} is a favorite` : `Make ${label} a favorite`}
                disabled={isFavorite}
                hitSlop={10}
                onPress={() => choose(slug)}
              >
                <RERiri name={isFavorite ? 'heart' : 'emptyhea'} size={25} color={Colors.v2Pink} />
              </Pressable>
              <Text style={styles.label}>{label}</Text>
              <Ion name="md-menu" size={25} color={Colors.lightGray} />
            </Pressable>
          );
        }}
      />
      {isChanged ? (
        <Button
          text="Save"
          buttonType="blue"
          style={styles.save}
          onPress={() => save(source, slugs)}
        />
      ) : (
        <Text style={styles.hint}>Click on the hearts to turn your top 3 favorites into tabs</Text>
      )}
    </View>
  );
}

/** Returns the features that can become tabs: favourites first, each group in the member's order. */
function offeredSlugs(features: readonly FeatureModel[]): string[] {
  const positionOf = ({ position = Number.MAX_SAFE_INTEGER }: FeatureModel) => position;
  const offered = features
    .filter(({ slug }) => slug && TabbableFeatures.has(slug) && isOffered(slug))
    .sort((a, b) => positionOf(a) - positionOf(b));
  return [
    ...offered.filter(({ favorite }) => favorite),
    ...offered.filter(({ favorite }) => !favorite),
  ].map(({ slug = '' }) => slug);
}

function isOffered(slug: string) {
  const { Build, CheckPoints, Feature, Member, Program } = Lib;
  switch (slug) {
    case 'extended_play':
      return !Build.isIOS() && offerwallFlag() === 'visible';
    case 'featured_prize':
      return Program.is('track-perks');
    case 'news':
    case 'trivia':
      return Feature.isAvailable(slug);
    case 'app_battle':
      return (
        Feature.isAvailable('app_battle') &&
        (CheckPoints.has_redeemed() || CheckPoints.has_ordered_sticker() || Member.age() > 7)
      );
    case 'my_favorites':
    case 'schedules':
      return Feature.isAvailable('rosters');
    default:
      return true;
  }
}

/** Saves the shown features in the member's order. The others follow in the order that they had. */
function save(source: readonly FeatureModel[], slugs: readonly string[]) {
  const chosen = new Set(slugs.slice(0, favorites));
  const indexOf = (slug = '') => (slugs.includes(slug) ? slugs.indexOf(slug) : slugs.length);
  const ordered = [...source].sort((a, b) => indexOf(a.slug) - indexOf(b.slug));

  for (const { slug = '', favorite } of source) {
    if (chosen.has(slug)) Lib.Mentorix.add(slug);
    else if (favorite) Lib.Mentorix.remove(slug);
  }
  Lib.Mentorix.saveOrder(ordered.map(({ slug = '' }) => slug));
  dispatch(
    setFeatures(
      ordered.map((feature, index) => ({
        ...feature,
        favorite: chosen.has(feature.slug ?? ''),
        position: index + 1,
      })),
    ),
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#fff' },
  row: { height: rowHeight, flexDirection: 'row', alignItems: 'center', paddingHorizontal: 16 },
  label: { flex: 1, marginLeft: 14, fontSize: 18, fontWeight: 'bold' },
  save: { marginHorizontal: 16, marginBottom: 16 },
  hint: { fontSize: 13, textAlign: 'center', padding: 12 },
});
