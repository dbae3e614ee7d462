/**
 * In a window that is wider than a phone, the app runs in a phone drawn on the page: a window of
 * its own, so that everything in it measures the phone's screen and not the browser's.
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
          flex-direction: column;
          align-items: center;
          justify-content: center;
          gap: 18px;
          background: radial-gradient(circle at 30% 20%, #eef2f7, #c9d3e0);
          font: 14px system-ui, sans-serif;
        }
        .phone {
          width: 412px;
          height: min(860px, calc(100vh - 96px));
          padding: 12px;
          border-radius: 44px;
          background: #14171c;
          box-shadow: 0 0 0 2px #2c323b, 0 24px 60px rgb(20 30 50 / 35%);
        }
        iframe {
          width: 100%;
          height: 100%;
          border: 0;
          border-radius: 32px;
          background: #fff;
        }
        nav { display: flex; gap: 22px; }
        a { color: #3c4a5d; text-decoration: none; }
        a:hover { text-decoration: underline; }
      </style>
      <div class="phone">
        <iframe title="The app" src="${address.replaceAll('"', '&quot;')}" allow="clipboard-write; fullscreen"></iframe>
      </div>
      <nav>
        <a href="/?member=new">New member</a>
        <a href="/?member=settled">Settled member</a>
        <a href="/sandbox" target="sandbox">Drive the servers</a>
      </nav>
      <plaintext hidden>`);
}
