/**
 * In a window that is wider than a phone, the app runs in a phone drawn on the page: a window of its
 * own, so that everything in it measures the phone's screen and not the browser's. The rest of this
 * page is read as mere text, because the app must start in the phone only.
 */
if (window === window.top && window.innerWidth > 560) {
  const address = location.href;
  history.replaceState(null, '', address.replace(/([?&])member=\w+&?/, '$1'));
  document.write(`
    <title>Phone</title>
    <style>
      body {
        margin: 0;
        min-height: 100vh;
        display: flex;
        justify-content: center;
        background: radial-gradient(circle at 30% 20%, #eef2f7, #c9d3e0);
        font: 14px system-ui, sans-serif;
      }
      main {
        display: flex;
        flex-direction: column;
        align-items: center;
        justify-content: center;
        gap: 14px;
        padding: 0 32px;
      }
      .phone {
        display: flex;
        flex-direction: column;
        width: 412px;
        height: min(890px, calc(100vh - 84px));
        padding: 0 11px 11px;
        border-radius: 46px;
        background: #14171c;
        box-shadow: 0 0 0 2px #2c323b, 0 24px 60px rgb(20 30 50 / 35%);
      }
      .status {
        display: flex;
        justify-content: space-between;
        padding: 11px 26px 8px;
        color: #dfe5ee;
        font-weight: 600;
        font-size: 13px;
      }
      iframe { border: 0; background: #fff; }
      .phone iframe { flex: 1; width: 100%; border-radius: 10px 10px 35px 35px; }
      iframe[name="panel"] { flex: 1; max-width: 900px; height: 100vh; }
      nav { display: flex; gap: 22px; }
      a { color: #3c4a5d; text-decoration: none; }
      a:hover { text-decoration: underline; }
    </style>
    <main>
      <div class="phone">
        <div class="status"><span id="time"></span><span>5G</span></div>
        <iframe name="app" title="The app" allow="clipboard-write; fullscreen"
          src="${address.replaceAll('"', '&quot;')}"></iframe>
      </div>
      <nav>
        <a href="/?member=new">New member</a>
        <a href="/?member=settled">Settled member</a>
        <a href="/sandbox" target="panel">Drive the servers</a>
      </nav>
    </main>
    <iframe name="panel" title="The servers" hidden></iframe>
    <plaintext hidden>`);

  const [panel] = document.getElementsByName('panel');
  document.querySelector('[target=panel]')?.addEventListener('click', () => {
    panel?.removeAttribute('hidden');
  });
  showTime();
  setInterval(showTime, 1000);
}

/** The phone has a clock of its own. */
function showTime(): void {
  const app = window.frames[0] as (Window & typeof globalThis) | undefined;
  const now = new (app?.Date ?? Date)();
  const time = document.getElementById('time');
  if (time) time.textContent = now.toLocaleTimeString([], { hour: 'numeric', minute: '2-digit' });
}
