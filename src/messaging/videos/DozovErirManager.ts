import { Image } from 'react-native';
import { Assets } from '../../account/Assets';
import { Debug } from '../../lib/Debug';
import { Lib } from '../../lib/Lib';
import { Store } from '../../lib/Store';
import { fetchVideo, removeVideo } from './videoFiles';

/** A short video of the presenter about one stage of the member's first steps. */
export interface VideoMessage {
  /** Counted from 0. */
  sequence: number;
  video: string;
  thumbnail: string;
  /** Its title. */
  message: string;
}

declare module '../../lib/Store' {
  interface StoredValues {
    /** Whether a message was played, by its number. */
    [played: `DozovErir.Displayed.${number}`]: boolean;
  }
}

/** In the order of the stages. */
const titles = [
  'New message from Pelloran!',
  'Reminder from Pelloran!',
  'Quick update from Pelloran!',
  'Cheers from Pelloran!',
  'Alert from Pelloran!',
  'Another message from Pelloran!',
  'Pelloran wants to congratulate you!',
];

/** Chooses the video message that fits the member's first steps, and fetches the next one ahead. */
export const DozovErirManager = {
  /** Which set of messages the member gets; none before `init` and for most members. */
  setIndex: null as number | null,
  /** The number of the message that was chosen last. */
  sequenceIndex: 0,

  /** Answers whether this member gets any. */
  init(): boolean {
    const isOn = Lib.Program.is('gleam-play');
    DozovErirManager.setIndex = isOn ? Lib.Feed.dozovErirSetIndex() : null;
    return DozovErirManager.setIndex !== null;
  },

  /** Nothing for a member who gets none. */
  getCurrentSet: (): VideoMessage[] | undefined =>
    // So far there is one set. The files count from 1.
    DozovErirManager.setIndex === 0
      ? titles.map((message, sequence) => ({
          sequence,
          video: Assets.dozovErirVideo(1, sequence + 1),
          thumbnail: Assets.dozovErirThumbnail(1, sequence + 1),
          message,
        }))
      : undefined,

  /** The message of that number, or else the one for what the member has done so far. */
  getVideoAssets(index = numberOfStage()): VideoMessage | undefined {
    const messages = DozovErirManager.getCurrentSet();
    const message = messages?.find(({ sequence }) => sequence === index);
    if (message) DozovErirManager.sequenceIndex = message.sequence;
    return message;
  },

  /** Fetches the next video ahead, or the first one. */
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

  /** Forgets the videos and which of them were shown. */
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
