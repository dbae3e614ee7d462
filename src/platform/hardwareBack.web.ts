import type { HardwareBack } from './hardwareBack';

/** The simulated phone has no such button. */
export const hardwareBack: HardwareBack = { onPress: () => () => {} };
