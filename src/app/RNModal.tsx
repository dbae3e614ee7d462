import { type ReactNode, useState } from 'react';
import { Modal } from 'react-native';
import { Colors } from '../account/Colors';
import { Lib } from '../lib/Lib';
import { useHandle } from '../lib/rendering/useHandle';
import { platformName } from '../platform/platformName';
import { Boundary } from '../ui/Boundary';
import { DidNotLoad } from '../ui/DidNotLoad';
import { ModalBackdrop } from '../ui/ModalBackdrop';
import { Overlay } from '../ui/Overlay';
import { useKeyboardHeight } from '../ui/useKeyboardHeight';

interface ModalHost {
  showModal(content: ReactNode): void;
  closeModal(): void;
  /** Returns true right after `showModal` was called, even before the modal is rendered. */
  visible(): boolean;
}

declare module '../lib/handles' {
  interface Handles {
    rnModal?: ModalHost;
  }
}

// iPhones can't open a modal while the last one is fading out, so the next one would never show.
const animation = platformName === 'ios' ? 'none' : 'fade';

/** The app's only modal window. New content replaces the old. */
export function RNModal() {
  const [isVisible, setIsVisible] = useState(false);
  const paddingBottom = useKeyboardHeight();
  const [{ number, content }, setShown] = useState<{ number: number; content?: ReactNode }>({
    number: 0,
  });

  const [host] = useState<ModalHost>(() => {
    // Callers may ask right after opening the modal, before React has rendered it.
    let isOpen = false;
    const open = (next: boolean) => {
      isOpen = next;
      setIsVisible(next);
    };
    return {
      showModal(next) {
        setShown((last) => ({ number: last.number + 1, content: next }));
        open(true);
      },
      closeModal: () => open(false),
      visible: () => isOpen,
    };
  });
  useHandle('rnModal', host);

  return (
    <Modal
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      animationType={animation}
      visible={isVisible}
      // Android's back button doesn't close the modal, because its content decides how it ends.
      onRequestClose={() => {}}
    >
      {/* The key remounts a component that is shown twice. While the modal fades, it takes no presses. */}
      <ModalBackdrop
        key={number}
        pointerEvents={isVisible ? undefined : 'box-only'}
        style={{ paddingBottom }}
      >
        <Boundary fallback={(retry) => <BrokenModal onRetry={retry} />}>{content}</Boundary>
      </ModalBackdrop>
    </Modal>
  );
}

/** A broken card has lost its close button, so this one comes in a frame with a new one. */
const BrokenModal = ({ onRetry }: { onRetry: () => void }) => (
  <Overlay
    isFramed
    component={<DidNotLoad what="This" textColor={Colors.gray6} onRetry={onRetry} />}
    onCloseCallback={Lib.Modals.onClose}
  />
);
