/**
 * In a window that is wider than a phone, the page becomes a phone: its body is the screen, and what
 * asks for the size of the window is told the size of that screen.
 */
const width = 412;
const bezel = 12;
const surroundings = 110;

const frame = `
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
    /* Keeps what is fixed to the window inside the screen. */
    transform: translateZ(0);
    overflow: hidden;
    border-radius: 32px;
    background: #fff;
    box-shadow: 0 0 0 ${bezel}px #14171c, 0 0 0 ${bezel + 2}px #2c323b, 0 24px 60px rgb(20 30 50 / 35%);
  }
  html > nav {
    display: flex;
    justify-content: center;
    gap: 22px;
    margin-top: 28px;
    font: 14px system-ui, sans-serif;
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
  }`;

const links = `
  <a href="/?member=new">New member</a>
  <a href="/?member=settled">Settled member</a>
  <a href="/sandbox" target="sandbox">Drive the servers</a>`;

/** From this width on, the page that drives the servers has room beside the phone. */
const roomy = 1000;
const PANEL = 'panel';

const windowWidth = window.innerWidth;
if (windowWidth > 560) drawPhone();

function drawPhone() {
  const outerHeight = Object.getOwnPropertyDescriptor(window, 'innerHeight')?.get;
  const height = () => Math.min(860, outerHeight?.call(window) - surroundings);
  const viewport = Object.assign(new EventTarget(), { scale: 1 });
  const screen = { width: { get: () => width }, height: { get: height } };
  Object.defineProperties(viewport, screen);
  Object.defineProperties(window, {
    visualViewport: { get: () => viewport },
    innerWidth: screen.width,
    innerHeight: screen.height,
  });

  const page = document.documentElement;
  const resize = () => page.style.setProperty('--screen-height', `${height()}px`);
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
    if (windowWidth < roomy) return;
    nav.querySelector('a[target]')?.addEventListener('click', (event) => {
      event.preventDefault();
      sessionStorage.setItem(PANEL, sessionStorage.getItem(PANEL) ? '' : 'open');
      showPanel();
    });
    showPanel();
  });
}

/** Opens or closes it beside the phone, where it stays over a reload. */
function showPanel() {
  document.querySelector('html > iframe')?.remove();
  if (!sessionStorage.getItem(PANEL)) return;
  const panel = document.createElement('iframe');
  panel.src = '/sandbox';
  document.documentElement.append(panel);
}
