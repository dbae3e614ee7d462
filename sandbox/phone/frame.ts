/**
 * In a window that is wider than a phone, the page shows a phone. Its screen is the body of the page, and code
 * that reads the window's size gets the size of the screen. The app only reads it once, so the width stays the
 * same until the page is reloaded.
 */
const width = Math.min(412, window.innerWidth);
const wide = window.matchMedia('(min-width: 561px)');
const bezel = 12;
const surroundings = 110;

const frame = `
  html > nav { display: none; }
  @media ${wide.media} {
    html:root {
      box-sizing: border-box;
      width: ${width}px;
      height: var(--screen-height);
      margin: 32px auto 0;
      overflow: auto;
      background: radial-gradient(circle at 30% 20%, #eef2f7, #c9d3e0) fixed;
    }
    html:root > body {
      position: relative;
      height: 100%;
      margin: 0;
      /* Keeps elements with a fixed position inside the screen. */
      transform: translateZ(0);
      overflow: hidden;
      border-radius: 32px;
      box-shadow: 0 0 0 ${bezel}px #14171c, 0 0 0 ${bezel + 2}px #2c323b, 0 24px 60px rgb(20 30 50 / 35%);
    }
    html > nav {
      display: flex;
      justify-content: center;
      gap: 16px;
      margin-top: 28px;
      font: 14px system-ui, sans-serif;
      white-space: nowrap;
    }
    html > nav a { color: #3c4a5d; text-decoration: none; }
    html > nav a:hover { text-decoration: underline; }
    html:root:has(> iframe) { margin-left: 32px; }
    html > iframe {
      position: fixed;
      inset: 0 0 0 auto;
      width: calc(100vw - ${width + 64}px);
      height: 100%;
      border: 0;
      box-shadow: 0 0 24px rgb(20 30 50 / 20%);
    }
  }`;

const links = `
  <a href="/?member=new">New member</a>
  <a href="/?member=settled">Settled member</a>
  <a href="/?member=years">Five years</a>
  <a href="/sandbox" target="sandbox">Control the servers</a>`;

/** Whether the window has room for the controls beside the phone. */
const roomy = window.matchMedia('(min-width: 1000px)');
const PANEL = 'panel';

const size = {
  width: sideOf('innerWidth', () => width),
  height: sideOf('innerHeight', (height) => Math.min(860, height - surroundings)),
};
const viewport = Object.assign(new EventTarget(), { scale: 1 });
Object.defineProperties(viewport, size);
Object.defineProperties(window, {
  visualViewport: { get: () => viewport },
  innerWidth: size.width,
  innerHeight: size.height,
});

const page = document.documentElement;
const resize = () => page.style.setProperty('--screen-height', `${window.innerHeight}px`);
resize();
window.addEventListener('resize', () => {
  resize();
  viewport.dispatchEvent(new Event('resize'));
});

const style = document.createElement('style');
style.textContent = frame;
document.head.append(style);
document.addEventListener('DOMContentLoaded', () => {
  const nav = document.createElement('nav');
  nav.innerHTML = links;
  page.append(nav);
  nav.querySelector('a[target]')?.addEventListener('click', (event) => {
    if (!roomy.matches) return;
    event.preventDefault();
    sessionStorage.setItem(PANEL, sessionStorage.getItem(PANEL) ? '' : 'open');
    showPanel();
  });
  showPanel();
});
roomy.addEventListener('change', showPanel);

/** The width or height of the phone's screen, or of the window if no phone is shown. */
function sideOf(side: 'innerWidth' | 'innerHeight', ofScreen: (length: number) => number) {
  const read = Object.getOwnPropertyDescriptor(window, side)?.get;
  return {
    get() {
      const length = read?.call(window);
      return wide.matches ? ofScreen(length) : length;
    },
  };
}

/** Opens or closes the controls beside the phone. They stay open after a reload. */
function showPanel() {
  document.querySelector('html > iframe')?.remove();
  if (!roomy.matches || !sessionStorage.getItem(PANEL)) return;
  const panel = document.createElement('iframe');
  panel.src = '/sandbox';
  document.documentElement.append(panel);
}
