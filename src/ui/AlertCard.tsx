import { Lib } from '../lib/Lib';
import { Button } from './Button';
import { DialogCard } from './DialogCard';

interface Props {
  headline?: string;
  text?: string;
  buttonText?: string;
  confirmCallback?: () => void;
}

export function AlertCard({ headline, text, buttonText, confirmCallback }: Props) {
  return (
    <DialogCard headline={headline} text={text}>
      <Button
        text={buttonText || 'OK'}
        style={{ width: 260 }}
        testID="Alert Button"
        onPress={() => {
          Lib.Modals.close();
          confirmCallback?.();
        }}
      />
    </DialogCard>
  );
}
