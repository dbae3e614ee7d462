/** How a video that pays has ended. */
interface VideoCallbacks {
  onShow?(): void;
  /** The video was watched to its end. */
  onComplete?(): void;
  /** What it has paid, and which network showed it. */
  onReward?(points: number, details: { adNetwork?: string }): void;
  onDismiss?(): void;
  onError?(): void;
  onClose?(): void;
}

/**
 * Shows videos that pay. No network for them is bound, so nothing shows and nobody is called back: ask
 * `videoAds.isBound` first.
 */
export const AdMediator = {
  show(_placement: string, _callbacks?: VideoCallbacks) {},
};
