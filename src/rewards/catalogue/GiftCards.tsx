import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Colors } from '../../account/Colors';
import { ArrayHelper } from '../../lib/ArrayHelper';
import { Dimensions } from '../../ui/Dimensions';
import { GrowingRows } from '../../ui/GrowingRows';
import { Icon } from '../../ui/Icon';
import { SearchBar } from '../../ui/SearchBar';
import { Text } from '../../ui/Text';
import { Card } from './Card';
import { GiftCardsSkeleton } from './GiftCardsSkeleton';
import { MerchantNote } from './MerchantNote';
import { PrizeRow } from './PrizeRow';
import { PrizesHeader } from './PrizesHeader';
import { findCards, useGiftCards } from './useGiftCards';

const typingPause = 400;

/** All gift cards with a search, for a page that scrolls. */
export function GiftCards() {
  const { cards, hasFailed, refresh } = useGiftCards();
  const [query, setQuery] = useState('');
  const found = findCards(cards ?? [], query);
  const search = (text: string) => {
    setQuery(text);
    if (hasFailed) refresh();
  };

  return (
    <Card style={styles.card} testID="GiftCards">
      <PrizesHeader />
      <Search onSearch={search} />
      {!cards && !hasFailed ? (
        <GiftCardsSkeleton />
      ) : found.length ? (
        <GrowingRows
          items={ArrayHelper.pairArray(found)}
          renderRow={(pair) => <PrizeRow items={pair} />}
        />
      ) : (
        <View style={styles.empty}>
          <Icon spec="pika|creditcar" size={50} color={Colors.disabledGray} />
          <Text style={styles.message}>
            {cards && query
              ? 'No matches found'
              : 'No giftcards available at this time. Check back later!'}
          </Text>
        </View>
      )}
      <MerchantNote />
    </Card>
  );
}

/**
 * The cards follow a moment after the last letter: they are not drawn for each one, and stay where they
 * are when the field loses the focus to a press on one of them.
 */
function Search({ onSearch }: { onSearch: (text: string) => void }) {
  const [text, setText] = useState('');
  const waiting = useRef<ReturnType<typeof setTimeout>>(undefined);
  const search = (typed: string, delay = 0) => {
    clearTimeout(waiting.current);
    waiting.current = setTimeout(onSearch, delay, typed.trim());
  };
  const type = (typed: string) => {
    setText(typed);
    search(typed, typingPause);
  };
  return (
    <SearchBar
      value={text}
      placeholder="Search Gift Cards"
      showIcon={!text}
      width={Dimensions.SCREEN_WIDTH - 60}
      containerStyle={styles.search}
      onChangeText={type}
      onSubmitEditing={() => search(text)}
    />
  );
}

const styles = StyleSheet.create({
  card: { overflow: 'hidden' },
  search: { marginBottom: 20 },
  empty: { height: 200, alignItems: 'center', justifyContent: 'center', padding: 30, rowGap: 10 },
  message: { color: Colors.gray6, fontSize: 16, textAlign: 'center' },
});
