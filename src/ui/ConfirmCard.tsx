import { Colors } from '../account/Colors';
import { Lib } from '../lib/Lib';
import { Button } from './Button';
import { DialogCard } from './DialogCard';

interface Props {
  headline?: string;
  text?: string;
  confirmText?: string;
  cancelText?: string;
  confirmCallback?: () => void;
  cancelCallback?: () => void;
}

export function ConfirmCard({
  headline,
  text,
  confirmText,
  cancelText,
  confirmCallback,
  cancelCallback,
}: Props) {
  const answer = (callback?: () => void) => () => {
    Lib.Modals.close();
    callback?.();
  };
  const buttonProps = { style: { width: 260 }, textShadow: false };

  return (
    <DialogCard headline={headline} text={text}>
      <Button
        text={confirmText || 'OK'}
        buttonType={Colors.programButtonType()}
        onPress={answer(confirmCallback)}
        {...buttonProps}
      />
      <Button text={cancelText || 'Cancel'} onPress={answer(cancelCallback)} {...buttonProps} />
    </DialogCard>
  );
}
