import { useLayoutEffect } from 'react';
import { handles } from '../../lib/handles';

type Name = 'toolbar' | 'toolbarStar' | 'toolbarDots' | 'bonusStar';
type Handle = (typeof handles)[Name];

const mounted = new Map<Name, Handle[]>();

/**
 * Publishes a part of the toolbar. Every stacked screen has a toolbar of its own: when the one on top
 * goes, the one below takes the handle back.
 */
export function useTopmost<Part extends Name>(
  name: Part,
  handle: NonNullable<(typeof handles)[Part]>,
) {
  useLayoutEffect(() => {
    const publish = (stack: Handle[]) => {
      mounted.set(name, stack);
      Object.assign(handles, { [name]: stack.at(-1) });
    };
    publish([...(mounted.get(name) ?? []), handle]);
    return () => publish((mounted.get(name) ?? []).filter((other) => other !== handle));
  }, [name, handle]);
}
