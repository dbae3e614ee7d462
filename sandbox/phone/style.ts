/**
 * Styles every element that draw puts above the page, inside its own shadow root. The reset on the
 * host stops inherited styles of the app, such as its font and colour, from reaching the content.
 * Pages and the dialog share one layer, where the later element covers the earlier, so a dialog
 * lies above an open page. Notifications use the next layer, the highest that a signed 32-bit
 * z-index allows, and stay on top whatever is added later. The class changed, set by show, stops
 * the rise animation when one page replaces another.
 */
export const css = `
  :host { all: initial; }
  * { box-sizing: border-box; margin: 0; font-family: system-ui, Roboto, sans-serif; }
  main, .dialog { position: fixed; inset: 0; z-index: 2147483646; overflow: auto; color: #1f2328; }
  main { background: #fff; padding: 0 20px 32px; animation: rise .18s ease-out; }
  :host(.changed) main { animation: none; }
  @keyframes rise { from { transform: translateY(24px); opacity: 0; } }
  h1 { font-size: 24px; font-weight: 600; line-height: 1.2; }
  h2 { font-size: 17px; margin: 26px 0 8px; }
  header { display: flex; align-items: center; gap: 12px; height: 56px; color: #5b6470; }
  button { font-size: 15px; font-weight: 600; border: 1px solid #cfd6de; background: none;
    color: #0b6b4f; border-radius: 24px; padding: 12px 22px; cursor: pointer; }
  button.strong { background: #0b7a59; color: #fff; border-color: #0b7a59; }
  button:active { filter: brightness(.92); }
  .wide { width: 100%; }
  .back { border: 0; padding: 8px 12px 8px 0; }
  .back::before { content: '‹ '; }
  .title { display: flex; gap: 18px; align-items: center; margin: 8px 0 20px; }
  .icon { width: 80px; height: 80px; border-radius: 18px; object-fit: cover; flex: none;
    background: linear-gradient(135deg, #4aa3df, #7b5cd6); box-shadow: 0 2px 8px rgb(0 0 0 / 18%); }
  .publisher { color: #0b7a59; font-weight: 500; margin-top: 4px; }
  .facts { display: flex; list-style: none; padding: 0; margin-bottom: 20px; text-align: center;
    font-size: 12px; color: #5b6470; }
  .facts li { flex: 1; }
  .facts li + li { border-left: 1px solid #e3e7ec; }
  .facts b { display: block; font-size: 14px; color: #1f2328; margin-bottom: 3px; }
  .buttons { display: flex; gap: 12px; }
  .buttons button { flex: 1; }
  .screenshots { display: flex; gap: 10px; overflow-x: auto; margin: 24px -20px 0; padding: 0 20px; }
  .screenshot { height: 220px; border-radius: 12px; background: #e8ecf1; flex: none; }
  .description { color: #444c56; line-height: 1.5; white-space: pre-line; font-size: 14px; }
  .app { display: flex; flex-direction: column; align-items: center; justify-content: center; gap: 14px;
    background: linear-gradient(160deg, #1d2b53, #5b3a8e 60%, #c2557a); color: #fff; text-align: center; }
  .app .icon { width: 112px; height: 112px; border-radius: 26px; }
  .app p { margin-bottom: 26px; opacity: .9; }
  .app .strong { background: #fff; border-color: #fff; color: #35265e; }
  .app button { color: #fff; border-color: rgb(255 255 255 / 45%); }
  .settings h1 { margin: 8px 0 18px; }
  .row { display: flex; justify-content: space-between; align-items: center; width: 100%; border: 0;
    border-bottom: 1px solid #e8ecf1; border-radius: 0; color: #1f2328; font-weight: 400; padding: 18px 0; }
  .row i { width: 46px; height: 26px; border-radius: 13px; background: #c3cad3; padding: 3px;
    transition: background .15s; }
  .row i::before { content: ''; display: block; width: 20px; height: 20px; border-radius: 10px;
    background: #fff; transition: transform .15s; }
  .row[aria-checked=true] i { background: #0b7a59; }
  .row[aria-checked=true] i::before { transform: translateX(20px); }
  .notifications { position: fixed; inset: 8px 8px auto; z-index: 2147483647; display: grid; gap: 8px; }
  .notification { display: grid; gap: 3px; width: 100%; padding: 14px 18px; border: 0; border-radius: 22px;
    background: #fff; color: #1f2328; text-align: left; box-shadow: 0 6px 24px rgb(0 0 0 / 30%);
    animation: drop .2s ease-out; }
  @keyframes drop { from { transform: translateY(-24px); opacity: 0; } }
  .notification small { font-weight: 400; color: #5b6470; }
  .notification span { font-weight: 400; line-height: 1.4; white-space: nowrap; overflow: hidden;
    text-overflow: ellipsis; }
  .notification.text span { white-space: normal; }
  .large { width: 100%; max-height: 160px; margin-top: 6px; border-radius: 12px; object-fit: cover; }
  .dialog { display: flex; align-items: flex-end; justify-content: center; background: rgb(0 0 0 / 45%); }
  .dialog div { background: #fff; border-radius: 28px; margin: 16px; padding: 26px 22px 16px; width: 100%;
    text-align: center; display: grid; gap: 10px; animation: rise .18s ease-out; }
  .dialog p { font-size: 18px; line-height: 1.4; margin-bottom: 10px; }
  .dialog button { background: #e7f3ee; border: 0; }
`;
