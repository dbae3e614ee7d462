import type { Permission } from '../../src/platform/permission';
import type { SimulatedPermission } from '../../src/platform/simulatedPhone';
import { formerApps } from '../catalog/formerApps';

interface State {
  deviceId: string;
  advertisingId: string;
  /** Whether apps may read the advertising ID. */
  showsAdvertisingId: boolean;
  installed: string[];
  /** The time in the foreground by day and package name, in milliseconds. */
  usage: Record<string, Record<string, number>>;
  usageAccess: boolean;
  /** Whether this phone records how long apps are used. */
  countsUse: boolean;
  permissions: Record<SimulatedPermission, Permission>;
  /** How far the phone's clock is ahead of the browser's, in milliseconds. */
  ahead: number;
}

const KEY = 'phone';

/** The state of the phone, which survives a reload. */
export const state = openedFor() ?? stored() ?? fresh();
save();

// A browser has one phone for all its tabs. When another tab creates a new one, this page reloads with it, as
// both would write to the same storage.
window.addEventListener('storage', ({ key }) => {
  if (key === null) location.reload();
});

export function save(): void {
  localStorage.setItem(KEY, JSON.stringify(state));
}

/** `?member=` creates a new phone. */
function openedFor(): State | undefined {
  const address = new URL(location.href);
  const kind = address.searchParams.get('member');
  if (!kind) return undefined;
  localStorage.clear();
  address.searchParams.delete('member');
  history.replaceState(null, '', address);
  return fresh(kind);
}

function stored(): State | undefined {
  try {
    const known = JSON.parse(localStorage.getItem(KEY) ?? 'null');
    if (!known?.deviceId) return undefined;
    // A stored phone may be from an earlier version of this page.
    const state = fresh();
    const fits = ([name, value]: [string, unknown]) => {
      const own = state[name as keyof State];
      const isSameKind = typeof value === typeof own && Array.isArray(value) === Array.isArray(own);
      return isSameKind && value !== null;
    };
    return Object.assign(state, Object.fromEntries(Object.entries(known).filter(fits)));
  } catch {
    return undefined;
  }
}

function fresh(kind = 'new'): State {
  const hasYears = kind === 'years';
  const settled = kind === 'settled' || hasYears;
  const answer = settled ? 'granted' : 'denied';
  return {
    // The first word tells the servers what kind of member to create.
    deviceId: `${kind}-${uuid()}`,
    advertisingId: uuid(),
    showsAdvertisingId: true,
    installed: hasYears ? formerApps.map(({ packageName }) => packageName) : [],
    usage: {},
    usageAccess: settled,
    countsUse: true,
    permissions: {
      fine_location: answer,
      coarse_location: answer,
      background_location: answer,
      notifications: answer,
    },
    ahead: 0,
  };
}

/** Browsers only provide `crypto.randomUUID` for localhost and pages with encryption. */
function uuid(): string {
  const digits = [...crypto.getRandomValues(new Uint8Array(16))].map((byte, index) => {
    const value = index === 6 ? (byte & 0x0f) | 0x40 : index === 8 ? (byte & 0x3f) | 0x80 : byte;
    return value.toString(16).padStart(2, '0');
  });
  return digits.join('').replace(/^(.{8})(.{4})(.{4})(.{4})/, '$1-$2-$3-$4-');
}
