const levels = ['verbose', 'debug', 'info', 'warn', 'error'] as const;
type Level = (typeof levels)[number];

/** The `debugging` section of the configuration document. */
export interface DebugSettings {
  /** Which tags are written. `unregistered` is for all tags that are not listed. */
  log?: Record<string, boolean>;
}

let switches = new Map<string, boolean>();
let debug = false;
let level: Level | undefined;

/** The logger. A tag names the source, such as "account:member". Release builds write nothing. */
export const Debug = {
  ready: false,

  init(section?: DebugSettings) {
    switches = new Map(Object.entries(section?.log ?? {}));
    Debug.ready = true;
  },

  setDebug(flag: unknown) {
    if (typeof flag === 'boolean') debug = flag;
  },

  setLogLevel(name: unknown) {
    if (isLevel(name)) level = name;
  },

  getLogLevel(): Level {
    return level ?? (debug ? 'debug' : 'info');
  },

  verbose: (tag: string, ...values: unknown[]) => write('verbose', tag, values),
  log: (tag: string, ...values: unknown[]) => write('debug', tag, values),
  info: (tag: string, ...values: unknown[]) => write('info', tag, values),
  warn: (tag: string, ...values: unknown[]) => write('warn', tag, values),
  error: (tag: string, ...values: unknown[]) => write('error', tag, values),
};

function isLevel(name: unknown): name is Level {
  return levels.includes(name as Level);
}

function write(at: Level, tag: string, values: unknown[]) {
  if (!__DEV__ || !passes(at, tag)) return;
  const print = at === 'verbose' ? 'debug' : at === 'debug' ? 'log' : at;
  // biome-ignore lint/suspicious/noConsole: the one place that writes the log
  console[print](`[${tag}]`, ...values);
}

function passes(at: Level, tag: string) {
  if (!Debug.ready) return true;
  if (levels.indexOf(at) < levels.indexOf(Debug.getLogLevel())) return false;
  const key = tag.split(':', 1)[0] ?? tag;
  // Only lower-case keys switch a tag on; a key with capitals can only switch it off.
  if (!switches.size || switches.get(key.toLowerCase())) return true;
  return !switches.has(key) && switches.get('unregistered') === true;
}
