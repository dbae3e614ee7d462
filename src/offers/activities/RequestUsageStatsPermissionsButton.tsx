import { useEffect, useRef } from 'react';
import { Lib } from '../../lib/Lib';
import { useTrigger } from '../../lib/rendering/useTrigger';
import { Button } from '../../ui/Button';

interface Props {
  /** The message that it stands in. */
  message: Record<string, unknown>;
}

/** Once the member lets us see the use of apps, the message goes on. */
export function RequestUsageStatsPermissionsButton({ message }: Props) {
  const hasGoneOn = useRef(false);
  const check = async () => {
    if ((await Lib.AppUsage.needPermission()) || hasGoneOn.current) return;
    hasGoneOn.current = true;
    Lib.Message.follow(message);
  };
  useTrigger('App.resume', check, { skipIfFired: true });
  // biome-ignore lint/correctness/useExhaustiveDependencies: when it shows
  useEffect(() => {
    check();
  }, []);
  return (
    <Button
      text="Enable Now"
      buttonType="blue"
      style={{ marginHorizontal: 30 }}
      onPress={Lib.AppUsage.grantPermission}
    />
  );
}
