import { useEffect } from 'react';

interface Swipe {
  strip: HTMLElement;
  x: number;
  scrollLeft: number;
  isMoving: boolean;
  /** The speed in points per millisecond, and the time of its measurement. */
  speed: number;
  at: number;
}

/** Lets a mouse swipe horizontal lists, like a finger. */
export function useMouseSwipe() {
  useEffect(() => {
    let swipe: Swipe | undefined;

    const press = (event: PointerEvent) => {
      const strip =
        event.pointerType === 'mouse' && event.button === 0 && stripAround(event.target);
      if (!strip) return;
      const { scrollLeft } = strip;
      swipe = {
        strip,
        x: event.clientX,
        scrollLeft,
        isMoving: false,
        speed: 0,
        at: event.timeStamp,
      };
    };
    const move = (event: PointerEvent) => {
      if (!swipe) return;
      const distance = event.clientX - swipe.x;
      if (!swipe.isMoving && Math.abs(distance) < 6) return;
      const { strip } = swipe;
      if (!swipe.isMoving) {
        swipe.isMoving = true;
        strip.style.scrollSnapType = 'none';
        getSelection()?.removeAllRanges();
      }
      const before = strip.scrollLeft;
      strip.scrollLeft = swipe.scrollLeft - distance;
      swipe.speed = (strip.scrollLeft - before) / Math.max(event.timeStamp - swipe.at, 1);
      swipe.at = event.timeStamp;
    };
    const release = (event: PointerEvent) => {
      const ended = swipe;
      swipe = undefined;
      if (!ended?.isMoving) return;
      const { strip, scrollLeft, speed, at } = ended;
      // The end of a swipe must not count as a click.
      addEventListener('click', swallow, { capture: true, once: true });
      setTimeout(() => removeEventListener('click', swallow, { capture: true }));

      const isFlung = event.timeStamp - at < 50;
      const left = restingPosition(strip, scrollLeft, isFlung ? speed : 0);
      // `scrollTo` can't be used, because scroll views replace it by their own method.
      strip.scroll({ left, behavior: 'smooth' });
      setTimeout(() => {
        strip.style.scrollSnapType = '';
      }, 500);
    };

    const listeners = { pointerdown: press, pointermove: move, pointerup: release };
    for (const [name, listener] of Object.entries(listeners)) {
      addEventListener(name, listener as EventListener, { capture: true });
    }
    addEventListener('dragstart', preventDrag);
    return () => {
      for (const [name, listener] of Object.entries(listeners)) {
        removeEventListener(name, listener as EventListener, { capture: true });
      }
      removeEventListener('dragstart', preventDrag);
    };
  }, []);
}

const preventDrag = (event: Event) => event.preventDefault();

function swallow(event: Event) {
  event.stopPropagation();
  event.preventDefault();
}

function stripAround(target: EventTarget | null) {
  // In text fields, the mouse selects text.
  let element = target instanceof HTMLElement && !target.matches('input, textarea') ? target : null;
  while (element && !(element.scrollWidth > element.clientWidth && isScrollable(element))) {
    element = element.parentElement;
  }
  return element;
}

const isScrollable = (element: HTMLElement) =>
  ['auto', 'scroll'].includes(getComputedStyle(element).overflowX);

/** Returns where the list comes to rest. A list that snaps moves by one item at most. */
function restingPosition(strip: HTMLElement, before: number, speed: number) {
  const goal = strip.scrollLeft + speed * 250;
  const items = [...(strip.firstElementChild?.children ?? [])] as HTMLElement[];
  const [nearest = goal] = items
    .filter((item) => getComputedStyle(item).scrollSnapAlign !== 'none')
    .map((item) => item.offsetLeft + (item.offsetWidth - strip.clientWidth) / 2)
    .filter((place) => Math.abs(place - before) < 1.5 * (items[0]?.offsetWidth ?? 0))
    .sort((a, b) => Math.abs(a - goal) - Math.abs(b - goal));
  return nearest;
}
