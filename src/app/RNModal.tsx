import { type ReactNode, useState } from 'react';
import { Modal } from 'react-native';
import { Colors } from '../account/Colors';
import { Lib } from '../lib/Lib';
import { useHandle } from '../lib/rendering/useHandle';
import { platformName } from '../platform/platformName';
import { Boundary } from '../ui/Boundary';
import { DidNotLoad } from '../ui/DidNotLoad';
import { ModalGround } from '../ui/ModalGround';
import { Overlay } from '../ui/Overlay';
import { useKeyboardHeight } from '../ui/useKeyboardHeight';

interface ModalHost {
  showModal(content: ReactNode): void;
  closeModal(): void;
  /** True from the very call of `showModal` on. */
  visible(): boolean;
}

declare module '../lib/handles' {
  interface Handles {
    rnModal?: ModalHost;
  }
}

// An iPhone opens no window while the last one still fades: what a press there leads to would never show.
const animation = platformName === 'ios' ? 'none' : 'fade';

/** The one modal window of the app. What is shown in it takes the place of what was there. */
export function RNModal() {
  const [isVisible, setIsVisible] = useState(false);
  const paddingBottom = useKeyboardHeight();
  const [{ number, content }, setShown] = useState<{ number: number; content?: ReactNode }>({
    number: 0,
  });

  const [host] = useState<ModalHost>(() => {
    // Callers ask in the same breath in which they have opened it, before anything is drawn.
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
      // Android's back button leaves it open: its content says how it ends.
      onRequestClose={() => {}}
    >
      {/* The same component shown twice starts anew. While it fades, presses end at its ground. */}
      <ModalGround
        key={number}
        pointerEvents={isVisible ? undefined : 'box-only'}
        style={{ paddingBottom }}
      >
        <Boundary instead={(retry) => <BrokenModal onRetry={retry} />}>{content}</Boundary>
      </ModalGround>
    </Modal>
  );
}

/** What broke took its own cross along: the frame brings one. */
const BrokenModal = ({ onRetry }: { onRetry: () => void }) => (
  <Overlay
    isFramed
    component={<DidNotLoad what="This" textColor={Colors.gray6} onRetry={onRetry} />}
    onCloseCallback={Lib.Modals.onClose}
  />
);
