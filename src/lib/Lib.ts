/** Every service by its name. Each subsystem adds its own in its `services.ts`. */
// biome-ignore lint/suspicious/noEmptyInterface: filled by the subsystems
export interface Services {}

type Loaders = Record<string, () => unknown>;

/** The services of a table, with the type that each entry loads. */
export type Loaded<Table extends Loaders> = {
  readonly [Name in keyof Table]: ReturnType<Table[Name]>;
};

/**
 * The index through which any service reaches any other: `Lib.Member.load()`. An entry loads its
 * module when it is first used, so use it inside functions, never while a module loads.
 */
export const Lib = {} as Readonly<Services>;

/** Adds the services of a table to the index. */
export function provide(loaders: Loaders, index: object = Lib) {
  for (const [name, get] of Object.entries(loaders)) {
    Object.defineProperty(index, name, { get, configurable: true, enumerable: true });
  }
}
