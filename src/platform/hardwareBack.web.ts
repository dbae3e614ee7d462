import type { HardwareBack } from './hardwareBack';

/** The simulated phone has no back button. */
export const hardwareBack: HardwareBack = { onPress: () => () => {} };
