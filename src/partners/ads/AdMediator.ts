/** The callbacks for the course of a paid video. */
interface VideoCallbacks {
  onShow?(): void;
  /** The video was watched to its end. */
  onComplete?(): void;
  /** Called with the earned points and the network that showed the video. */
  onReward?(points: number, details: { adNetwork?: string }): void;
  onDismiss?(): void;
  onError?(): void;
  onClose?(): void;
}

/**
 * Shows paid videos. This build includes no network for them, so nothing is shown and no callback is called.
 * Check `videoAds.isIncluded` first.
 */
export const AdMediator = {
  show(_placement: string, _callbacks?: VideoCallbacks) {},
};
