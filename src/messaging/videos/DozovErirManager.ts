import { Image } from 'react-native';
import { Assets } from '../../account/Assets';
import { Debug } from '../../lib/Debug';
import { Lib } from '../../lib/Lib';
import { Store } from '../../lib/Store';
import { fetchVideo, removeVideo } from './videoFiles';

/** A short video from the presenter for one stage of the onboarding. */
export interface VideoMessage {
  /** The number of the message, counted from 0. */
  sequence: number;
  video: string;
  thumbnail: string;
  /** The title of the message. */
  message: string;
}

declare module '../../lib/Store' {
  interface StoredValues {
    /** Whether the message with this number was played. */
    [played: `DozovErir.Displayed.${number}`]: boolean;
  }
}

/** The titles in the order of the stages. */
const titles = [
  'New message from Pelloran!',
  'Reminder from Pelloran!',
  'Quick update from Pelloran!',
  'Cheers from Pelloran!',
  'Alert from Pelloran!',
  'Another message from Pelloran!',
  'Pelloran wants to congratulate you!',
];

/** Chooses the video message for the member's onboarding stage, and downloads the next one in advance. */
export const DozovErirManager = {
  /** The member's set of messages. Null before `init`, and for most members. */
  setIndex: null as number | null,
  /** The number of the last chosen message. */
  sequenceIndex: 0,

  /** Returns whether this member gets video messages. */
  init(): boolean {
    const isOn = Lib.Program.is('gleam-play');
    DozovErirManager.setIndex = isOn ? Lib.Feed.dozovErirSetIndex() : null;
    return DozovErirManager.setIndex !== null;
  },

  /** Returns undefined for members without video messages. */
  getCurrentSet: (): VideoMessage[] | undefined =>
    // There is only one set so far. The numbers of its files start at 1.
    DozovErirManager.setIndex === 0
      ? titles.map((message, sequence) => ({
          sequence,
          video: Assets.dozovErirVideo(1, sequence + 1),
          thumbnail: Assets.dozovErirThumbnail(1, sequence + 1),
          message,
        }))
      : undefined,

  /** Returns the message with this number, or else the one for the member's onboarding stage. */
  getVideoAssets(index = numberOfStage()): VideoMessage | undefined {
    const messages = DozovErirManager.getCurrentSet();
    const message = messages?.find(({ sequence }) => sequence === index);
    if (message) DozovErirManager.sequenceIndex = message.sequence;
    return message;
  },

  /** Downloads the next video in advance, or the first one. */
  async cacheNextSequence(isFirst = false): Promise<void> {
    const next = isFirst ? 0 : DozovErirManager.sequenceIndex + 1;
    const message = DozovErirManager.getCurrentSet()?.[next];
    if (!message) return;
    await fetchVideo(message.video);
    await Image.prefetch(message.thumbnail).catch((error) =>
      Debug.log('dozoverir:manager', 'No picture for the next message', error),
    );
  },

  hasPlayed: ({ sequence }: VideoMessage): boolean =>
    Store.get(`DozovErir.Displayed.${sequence}`, false),
  setPlayed: ({ sequence }: VideoMessage) => Store.set(`DozovErir.Displayed.${sequence}`, true),

  /** Deletes the downloaded videos and forgets which messages were shown. */
  async deleteCache(): Promise<void> {
    const messages = DozovErirManager.getCurrentSet() ?? [];
    for (const { sequence } of messages) Store.rm(`DozovErir.Displayed.${sequence}`);
    await Promise.all(messages.map(({ video }) => removeVideo(video)));
  },
};

function numberOfStage(): number | undefined {
  const { Member, Orbexa } = Lib;
  const step = Member.currentOnboardingStep();
  if (step === 1) return Math.min(Orbexa.Network.getInstalledApps().length, 2);
  if (step >= 2 && step <= 4) return step + 1;
  return Member.allOnboardingStepsComplete() ? titles.length - 1 : undefined;
}
