import { type ReactNode, useRef, useState } from 'react';
import { ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Colors } from '../../account/Colors';
import { Lib } from '../../lib/Lib';
import { TimeHelper } from '../../lib/time/TimeHelper';
import { CheckBox } from '../../ui/CheckBox';
import { ListStatus } from '../../ui/List';
import { Text } from '../../ui/Text';
import type { TermsOfUseRecord } from '../TermsOfUse';
import { useTerms } from '../useTerms';

interface Props {
  /** Color of the texts below the box. */
  color: string;
  boxStyle: StyleProp<ViewStyle>;
  linkStyle?: { textDecorationLine: 'underline' };
  /** Renders the button, once the member has read the terms and ticked the box. */
  renderButton: (agree: () => void, isSending: boolean) => ReactNode;
  /** Runs after the server accepted the agreement. */
  onAgreed: () => void;
}

/** The terms of use. Members can agree after they have scrolled to the end. */
export function TermsForm({ color, boxStyle, linkStyle, renderButton, onAgreed }: Props) {
  const list = useTerms();
  const terms = list.data;
  const [hasReadAll, setHasReadAll] = useState(false);
  const [isTicked, setTicked] = useState(false);
  const [isSending, setSending] = useState(false);
  const box = useRef<ScrollView>(null);
  const scroll = useRef({ height: 0, offset: 0, contentHeight: 0 }).current;

  /** Also called when the size is known: terms that fit into the box can't be scrolled. */
  const updateScroll = (change: Partial<typeof scroll>) => {
    const { height, offset, contentHeight } = Object.assign(scroll, change);
    if (height && contentHeight && height + offset >= contentHeight - 20) setHasReadAll(true);
  };

  const agree = async () => {
    if (!terms || isSending) return;
    setSending(true);
    const isAccepted = await Lib.TermsOfUse.agree(terms);
    setSending(false);
    if (isAccepted) onAgreed();
  };

  if (!terms) {
    return (
      <View style={[styles.box, boxStyle, styles.loading]}>
        <ListStatus
          list={list}
          what="The text"
          textColor={Colors.gray6}
          skeleton={<Text>Loading...</Text>}
        />
      </View>
    );
  }
  return (
    <View>
      <ScrollView
        ref={box}
        nestedScrollEnabled
        style={[styles.box, boxStyle]}
        contentContainerStyle={styles.content}
        scrollEventThrottle={400}
        onLayout={({ nativeEvent }) => updateScroll({ height: nativeEvent.layout.height })}
        onContentSizeChange={(_width, contentHeight) => updateScroll({ contentHeight })}
        onScroll={({ nativeEvent }) => updateScroll({ offset: nativeEvent.contentOffset.y })}
        onScrollEndDrag={({ nativeEvent }) => updateScroll({ offset: nativeEvent.contentOffset.y })}
        onMomentumScrollEnd={({ nativeEvent }) =>
          updateScroll({ offset: nativeEvent.contentOffset.y })
        }
      >
        <Terms {...terms} />
      </ScrollView>
      <View style={styles.below}>
        {hasReadAll ? (
          <View style={styles.agreement}>
            <CheckBox
              label="I have read & agree to these terms & conditions."
              baseColor={color}
              onChange={setTicked}
            />
          </View>
        ) : (
          <>
            <Text style={[styles.note, { color }]}>* You must scroll to the bottom</Text>
            <Text
              style={[styles.link, linkStyle, { color }]}
              onPress={() => box.current?.scrollToEnd({ animated: true })}
            >
              SCROLL TO BOTTOM
            </Text>
          </>
        )}
      </View>
      {isTicked && renderButton(agree, isSending)}
    </View>
  );
}

const Terms = ({ body = '', major_version, minor_version, updated_at }: TermsOfUseRecord) => (
  <>
    <Text style={styles.version}>
      Version {major_version}.{minor_version}
      {updated_at && ` last updated ${TimeHelper.date(new Date(updated_at))}`}
    </Text>
    {body.split('\n').map((line, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: the order of the lines never changes
      <Text key={index} style={styleOf(line)}>
        {line}
      </Text>
    ))}
  </>
);

function styleOf({ length }: string) {
  if (length <= 2) return styles.gap;
  return length <= 40 ? styles.heading : styles.paragraph;
}

const styles = StyleSheet.create({
  box: { flexGrow: 0, borderWidth: 1 },
  loading: { alignItems: 'center', justifyContent: 'center' },
  content: { padding: 10, paddingBottom: 50 },
  version: { fontSize: 12, lineHeight: 20 },
  gap: { height: 12 },
  heading: { fontSize: 14, fontWeight: 'bold', lineHeight: 20 },
  paragraph: { fontSize: 12, lineHeight: 18 },
  below: {
    minHeight: 50,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  agreement: { flex: 1 },
  note: { fontSize: 12 },
  link: { paddingVertical: 15, fontSize: 11, fontWeight: 'bold' },
});
