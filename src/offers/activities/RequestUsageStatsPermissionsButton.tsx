import { useRef } from 'react';
import { Lib } from '../../lib/Lib';
import { useTrigger } from '../../lib/rendering/useTrigger';
import { Button } from '../../ui/Button';

interface Props {
  /** The message in which the button is embedded. */
  message: Record<string, unknown>;
}

/** Asks the member for usage access. Once it is granted, the message continues. */
export function RequestUsageStatsPermissionsButton({ message }: Props) {
  const hasContinued = useRef(false);
  const check = async () => {
    if ((await Lib.AppUsage.needPermission()) || hasContinued.current) return;
    hasContinued.current = true;
    Lib.Message.follow(message);
  };
  useTrigger('App.resume', check, { startNow: true });
  return (
    <Button
      text="Enable Now"
      buttonType="blue"
      style={{ marginHorizontal: 30 }}
      onPress={Lib.AppUsage.grantPermission}
    />
  );
}
