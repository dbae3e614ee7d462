import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Colors } from '../account/Colors';
import { Theme } from '../account/Theme';
import { Lib } from '../lib/Lib';
import { Util } from '../lib/Util';
import { replayClass } from '../platform/sessionReplay';
import type { BonusRecord } from '../rewards/records';
import { AwesomeButton } from '../ui/AwesomeButton';
import { ConfettiCannon } from '../ui/ConfettiCannon';
import { Dimensions } from '../ui/Dimensions';
import { Image } from '../ui/Image';
import { SVG } from '../ui/icons/SVG';
import { pressOnce } from '../ui/pressOnce';
import { SupportCarousel } from '../ui/SupportCarousel';
import { Text } from '../ui/Text';
import { MessageBonus } from './MessageBonus';
import { MessageFeedback } from './MessageFeedback';
import type { MessageRecord } from './MessageModel';

interface Props {
  message: MessageRecord;
  /** Shown instead of the message's own bonus. */
  bonus?: BonusRecord | null;
  inModal?: boolean;
}

/** Labels of buttons that lead to the help desk. Slides explain how it works. */
const helpActions = ['Open Help Center', 'Contact Support!'];

/**
 * Shows a message with its bonus and action. It ignores a later `message` prop, so give it the id as its key.
 */
export function MessageDetail({ message: given, bonus: other, inModal = false }: Props) {
  const [message] = useState(given);
  const bonus = other ?? message.bonus;
  const width = Dimensions.SCREEN_WIDTH - (inModal ? 40 : 0);

  // biome-ignore lint/correctness/useExhaustiveDependencies: runs once, on mount
  useEffect(() => {
    Lib.Event.track('message_viewed');
    Lib.Message.track_view(message.id);
    // This must be a copy: if the bonus held its own message, the record would be circular.
    if (bonus) Lib.Bonus.set({ ...bonus, message });
  }, []);

  if (message.layout === 'background_image') return <PictureMessage message={message} />;
  const { category, call_to_action } = message;
  const isCheer = message.name === 'Cheers';
  const picture = programPicture(message) ?? addressOf(message.image);
  return (
    <View style={[styles.message, { width }]} testID="MessageDetail">
      {isCheer && <SVG name="clapping" size={width / 3} style={styles.cheer} />}
      {!isCheer && picture !== '' && (
        <Image source={{ uri: picture }} style={{ width, height: width / 2 }} />
      )}
      {bonus && <MessageBonus bonus={bonus} width={width} />}
      <View style={styles.texts} {...replayClass('fs-mask')}>
        <Text role="heading" style={styles.title}>
          {Util.cleanString(message.title)}
        </Text>
        <Text style={styles.body}>{Util.cleanString(message.body)}</Text>
      </View>
      <Embedded message={message} />
      {helpActions.includes(call_to_action ?? '') && (
        <SupportCarousel activeColor={Theme.contrastColor()} inactiveColor={Colors.gray} />
      )}
      <ActionButton message={message} width={width - 60} />
      {bonus && (
        <Text style={styles.limits}>* Bonuses are limited by supply, first come first served.</Text>
      )}
      {category?.can_opt_out && <MessageFeedback category={category} />}
      {isCheer && <ConfettiCannon />}
    </View>
  );
}
MessageDetail.isFramed = true;

/** The full-screen layout: title and text on a picture. */
function PictureMessage({ message }: { message: MessageRecord }) {
  const picture = programPicture(message) ?? addressOf(message.bg_image);
  return (
    <Image
      source={picture ? { uri: picture } : undefined}
      resizeMode="stretch"
      style={styles.picture}
    >
      <View style={styles.note} {...replayClass('fs-mask')}>
        <Text role="heading" style={[styles.title, { color: Colors.green3 }]}>
          {Util.cleanString(message.title)}
        </Text>
        <Text style={styles.body}>{Util.cleanString(message.body)}</Text>
      </View>
      <ActionButton message={message} />
    </Image>
  );
}

function ActionButton({ message, width }: { message: MessageRecord; width?: number }) {
  const { call_to_action, completed_at, goto, next_message } = message;
  const [isPressed, setPressed] = useState(false);
  const isWaiting = isPressed && Boolean(next_message);
  if (!call_to_action || completed_at || (isPressed && !isWaiting)) return null;
  const act = () => {
    // The button stays, so that a member who comes back can press it again.
    setPressed(Boolean(next_message) || !goto);
    Lib.Message.follow(message, () => setPressed(false));
  };
  return (
    <AwesomeButton
      text={call_to_action}
      loading={isWaiting}
      disabled={isWaiting}
      style={{ width }}
      onPress={() => pressOnce(act)}
    />
  );
}

/** The screen that is embedded in a message. It runs the message's action when its task is done. */
function Embedded({ message }: { message: MessageRecord }) {
  const { component, component_params } = message;
  // A message embedded in a message could contain itself.
  if (typeof component !== 'string' || /^(message|$)/.test(component)) return null;
  const params = Lib.Router.getUrlParams(`?${component_params ?? ''}`);
  return (
    <View style={styles.embedded}>
      {Lib.Router.renderRoute({ name: component, params: { ...params, message } })}
    </View>
  );
}

const programPicture = ({
  s3_program_image_name: name,
  s3_program_image_extension: extension,
}: MessageRecord) => (name ? Lib.Program.s3_image(name, extension ?? '') : undefined);

/** Without a picture, the server sends the address of a placeholder: "/images/missing.png". */
function addressOf(picture?: unknown): string {
  const address = typeof picture === 'string' ? picture.trim() : '';
  if (address.includes('missing')) return '';
  if (!address.startsWith('/')) return address;
  const [scheme] = (Lib.Build.get('CONTENT_HOST') ?? '').split('//', 1);
  return address.startsWith('//') ? `${scheme}${address}` : '';
}

const styles = StyleSheet.create({
  message: {
    flexGrow: 1,
    alignItems: 'center',
    paddingBottom: 40,
    backgroundColor: Colors.offWhite,
  },
  cheer: { marginTop: 30 },
  texts: { alignSelf: 'stretch', padding: 20 },
  title: { fontSize: 26, lineHeight: 32, fontWeight: 'bold', textAlign: 'center' },
  body: { marginTop: 10, fontSize: 16, lineHeight: 23, textAlign: 'center' },
  embedded: { alignSelf: 'stretch' },
  limits: { margin: 20, color: Colors.gray6, fontSize: 12, textAlign: 'center' },
  picture: {
    flexGrow: 1,
    alignSelf: 'stretch',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: Dimensions.SCREEN_HEIGHT * 0.7,
    paddingHorizontal: 20,
    paddingVertical: 40,
  },
  // The text must be readable on dark and on light pictures.
  note: {
    alignSelf: 'stretch',
    padding: 20,
    backgroundColor: 'rgba(255, 255, 255, 0.9)',
    borderRadius: 10,
  },
});
