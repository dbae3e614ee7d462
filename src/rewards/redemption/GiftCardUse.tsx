/*
 * Shows up to three sections, each only if its value is there, so a card with just a code gets no
 * empty headings. Links from the address and from the instructions both open through
 * `openWebLink`. The mask sits on the outer view, so a new section with card data belongs inside
 * it.
 */
import { StyleSheet, View } from 'react-native';
import { Colors } from '../../account/Colors';
import { Lib } from '../../lib/Lib';
import { clipboard } from '../../platform/clipboard';
import { replayClass } from '../../platform/sessionReplay';
import { AwesomeButton } from '../../ui/AwesomeButton';
import { HTMLView } from '../../ui/HTMLView';
import { Text } from '../../ui/Text';
import { openWebLink } from '../openWebLink';

interface Props {
  code?: string | null;
  /** Web page of the card. */
  url?: string | null;
  /** HTML */
  instructions?: string | null;
}

/** The code, link and instructions of a claimed gift card. Screen recordings leave them out. */
export const GiftCardUse = ({ code, url, instructions }: Props) => (
  <View {...replayClass('fs-mask')}>
    {code && (
      <>
        <Text role="heading" style={styles.heading}>
          Claim Code
        </Text>
        <Text selectable style={styles.code}>
          {code}
        </Text>
        <AwesomeButton text="Copy Claim Code" onPress={() => copyCode(code)} />
      </>
    )}
    {url && (
      <>
        <Text role="heading" style={styles.heading}>
          Redemption URL
        </Text>
        <Text role="link" style={styles.link} onPress={() => openWebLink(url)}>
          {url}
        </Text>
      </>
    )}
    {instructions && (
      <>
        <Text role="heading" style={styles.heading}>
          Instructions
        </Text>
        <HTMLView
          value={instructions}
          textStyle={styles.instructions}
          onLinkPress={(address) => openWebLink(address)}
        />
      </>
    )}
  </View>
);

/**
 * Handles a failed copy itself, so the button can call it without waiting for its promise.
 */
async function copyCode(code: string) {
  try {
    // The wait matters: the message of success comes only after the copy is done, and a rejected
    // promise reaches the `catch`.
    await clipboard.copy(code);
    Lib.Modals.text(`${code} has been copied to your clipboard so you can paste it.`);
  } catch {
    // Selecting by hand works because the code's text is `selectable`.
    Lib.Modals.text('Your code could not be copied. Please press it long to select it.');
  }
}

const styles = StyleSheet.create({
  heading: { marginTop: 20, marginBottom: 8, fontSize: 16, fontWeight: 'bold' },
  code: {
    padding: 14,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: Colors.gray6,
    borderRadius: 10,
    fontSize: 18,
    fontWeight: 'bold',
    letterSpacing: 1,
    textAlign: 'center',
  },
  link: {
    padding: 14,
    borderWidth: 1,
    borderColor: Colors.lightGray,
    borderRadius: 10,
    color: Colors.darkBlue,
    fontSize: 14,
    lineHeight: 20,
  },
  instructions: { color: Colors.gray6, fontSize: 14, lineHeight: 20 },
});
