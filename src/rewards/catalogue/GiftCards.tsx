import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Colors } from '../../account/Colors';
import { ArrayHelper } from '../../lib/ArrayHelper';
import { Dimensions } from '../../ui/Dimensions';
import { Icon } from '../../ui/Icon';
import { Rows } from '../../ui/List';
import { SearchBar } from '../../ui/SearchBar';
import { Text } from '../../ui/Text';
import { useSearch } from '../../ui/useSearch';
import { Card } from './Card';
import { GiftCardsSkeleton } from './GiftCardsSkeleton';
import { MerchantNote } from './MerchantNote';
import { PrizeRow } from './PrizeRow';
import { PrizesHeader } from './PrizesHeader';
import { findCards, useGiftCards } from './useGiftCards';

/** The list of all gift cards, with a search. */
export function GiftCards() {
  const { cards, ...list } = useGiftCards();
  const [query, setQuery] = useState('');
  const found = findCards(cards ?? [], query);
  const search = (text: string) => {
    setQuery(text);
    if (list.hasFailed) list.refresh();
  };

  return (
    <Card style={styles.card} testID="GiftCards">
      <PrizesHeader />
      <Search onSearch={search} />
      <Rows
        list={{ ...list, data: cards && ArrayHelper.pairArray(found) }}
        renderRow={(pair) => <PrizeRow items={pair} />}
        skeleton={<GiftCardsSkeleton />}
        empty={
          <View style={styles.empty}>
            <Icon spec="pika|creditcar" size={50} color={Colors.disabledGray} />
            <Text style={styles.message}>
              {query
                ? 'No matches found'
                : 'No giftcards available at this time. Check back later!'}
            </Text>
          </View>
        }
        textColor={Colors.gray6}
      />
      <MerchantNote />
    </Card>
  );
}

/** A component of its own, so that typing doesn't re-render all the cards. */
function Search({ onSearch }: { onSearch: (text: string) => void }) {
  const field = useSearch(onSearch);
  return (
    <SearchBar
      {...field}
      placeholder="Search Gift Cards"
      showIcon={!field.value}
      width={Dimensions.SCREEN_WIDTH - 60}
      containerStyle={styles.search}
    />
  );
}

const styles = StyleSheet.create({
  card: { overflow: 'hidden' },
  search: { marginBottom: 20 },
  empty: { height: 200, alignItems: 'center', justifyContent: 'center', padding: 30, rowGap: 10 },
  message: { color: Colors.gray6, fontSize: 16, textAlign: 'center' },
});
