import type { Permission } from '../../src/platform/permission';
import type { SimulatedPermission } from '../../src/platform/simulatedPhone';
import { formerApps } from '../catalog/formerApps';

interface State {
  deviceId: string;
  advertisingId: string;
  /** Whether apps may read it. */
  showsAdvertisingId: boolean;
  installed: string[];
  /** Milliseconds in the foreground by day and package name. */
  usage: Record<string, Record<string, number>>;
  usageAccess: boolean;
  /** Whether it tells at all how long apps were used. */
  countsUse: boolean;
  permissions: Record<SimulatedPermission, Permission>;
  /** How far the phone's clock is ahead of the browser's, in milliseconds. */
  ahead: number;
}

const KEY = 'phone';

/** What the phone remembers over a reload. */
export const state = openedFor() ?? stored() ?? fresh();
save();

// A browser has one phone. When another tab begins with a new one, this page goes over to it, or the
// two would write into the same memory.
window.addEventListener('storage', ({ key }) => {
  if (key === null) location.reload();
});

export function save(): void {
  localStorage.setItem(KEY, JSON.stringify(state));
}

/** `?member=` begins with a phone of its own, on which nobody has been before. */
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
    // A phone from before may lack what phones have learnt since, or have it in another shape.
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
    // The servers tell by its first word what to know about the member.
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

/** `crypto.randomUUID` is missing where the page comes from another machine without encryption. */
function uuid(): string {
  const digits = [...crypto.getRandomValues(new Uint8Array(16))].map((byte, index) => {
    const value = index === 6 ? (byte & 0x0f) | 0x40 : index === 8 ? (byte & 0x3f) | 0x80 : byte;
    return value.toString(16).padStart(2, '0');
  });
  return digits.join('').replace(/^(.{8})(.{4})(.{4})(.{4})/, '$1-$2-$3-$4-');
}
