import { useRef, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Theme } from '../account/Theme';
import { Lib } from '../lib/Lib';
import type { VideoPlayerHandle } from '../messaging/videos/DozovErir';
import type { VideoMessage } from '../messaging/videos/DozovErirManager';
import { AwesomeButton } from '../ui/AwesomeButton';
import { Text } from '../ui/Text';
import { ToolPage } from './ToolPage';
import { ToolSection } from './ToolSection';

/** Lists the member's video messages and plays them in the usual player. */
export function DozovErirDevTools() {
  const player = useRef<VideoPlayerHandle>(null);
  const [videoIndex, setVideoIndex] = useState(0);
  const { DozovErir, DozovErirManager } = Lib;
  // After a restart, the manager hasn't loaded its messages yet.
  useState(DozovErirManager.init);
  const messages = DozovErirManager.getCurrentSet() ?? [];

  const play = (index: number) => {
    // A newly chosen message opens by itself once it has loaded.
    if (index === videoIndex) player.current?.expand();
    setVideoIndex(index);
  };
  return (
    <View style={styles.screen}>
      <ToolPage title="PAPER CLIP">
        <ToolSection title="Sequences">
          {messages.map((message, index) => (
            <MessageBlock key={message.video} message={message} onPress={() => play(index)} />
          ))}
          <AwesomeButton text="Delete Cache" onPress={() => DozovErirManager.deleteCache()} />
        </ToolSection>
        <View style={styles.drawerSpace} />
      </ToolPage>
      <DozovErir ref={player} videoIndex={videoIndex} />
    </View>
  );
}

interface BlockProps {
  message: VideoMessage;
  onPress: () => void;
}

function MessageBlock({ message, onPress }: BlockProps) {
  const color = { color: Theme.text() };
  const lines = {
    sequence: message.sequence + 1,
    video: message.video,
    thumbnail: message.thumbnail,
    message: message.message,
  };
  return (
    <Pressable role="button" aria-label={message.message} onPress={onPress} style={styles.block}>
      {Object.entries(lines).map(([label, value]) => (
        <View key={label} style={[styles.line, { borderColor: Theme.text() }]}>
          <Text style={[styles.label, color]}>{`${label}:  `}</Text>
          <Text style={[styles.value, color]}>{value}</Text>
        </View>
      ))}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  block: { alignSelf: 'stretch', marginBottom: 40 },
  line: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingVertical: 6,
    borderBottomWidth: StyleSheet.hairlineWidth,
  },
  label: { fontWeight: 'bold' },
  value: { maxWidth: 235, textAlign: 'right' },
  drawerSpace: { height: 250 },
});
