/** @jest-environment node */
import { draw } from './pictures';

const assets = '/downloads/mobile-app/assets';

// Several addresses name things that are not in the catalog, so the fallbacks are drawn too. The
// last one matches no drawing and contains characters that are special in markup.
test.each([
  ['/orbexa/production/app/5101/icon.jpg'],
  ['/orbexa/production/app/1/screenshot_2.jpg'],
  ['/images/brands/b916708-200w-326ppi.png'],
  ['/images/gear/0.png'],
  ['/teams/nfl-no-such-team.png'],
  ['/players/nhl-player-01c2/action.png'],
  ['/downloads/mobile-app/program/background/my-lustre-perks-splash2.png'],
  [`${assets}/img/icons/gold_no_such_icon.png`],
  [`${assets}/img/nobody/knows & draws <this>.png`],
])('%s is a whole picture, and the same at each time', (address) => {
  // The "s" flag below is needed because gradients contain line breaks.
  const picture = draw(address);
  expect(picture).toMatch(/^<svg .*<\/svg>$/s);
  expect(picture).not.toMatch(/undefined|NaN/);
  expect(draw(address)).toBe(picture);
});
