/*
 * Checks how HTML from a string becomes visible texts and pressable links. The first table tests
 * the decoding of entities alone; the other tests render the view and look at what a reader would
 * see or press.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { decodeHtml } from './decodeHtml';
import { HTMLView } from './HTMLView';

// Text is decoded only once, so an escaped entity stays readable as such. Unknown names and
// numbers beyond Unicode's range stay as written.
it.each([
  ['Ben &amp; Co&#39;s caf&eacute;&nbsp;&#x2122;', "Ben & Co's café\u00a0™"],
  ['5 &#146;til 9', '5 ’til 9'],
  ['R&D; &unknown; &#99999999;', 'R&D; &unknown; &#99999999;'],
  ['&amp;lt;', '&lt;'],
])('reads %s', (text, decoded) => expect(decodeHtml(text)).toBe(decoded));

it.each([
  ['blanks', '<p> One\n   two </p>\n<p>three</p>', ['One two', 'three']],
  ['elements that nobody closed', '<ul><li>One<li>Two</ul>Three', ['• One', '• Two', 'Three']],
  ['numbers', '<ol><li>One</li>\n<li>Two</li></ol>', ['1. One', '2. Two']],
  ['scripts', 'Safe<script>alert("<b>no</b>")</script><!-- nor > this -->', ['Safe']],
  ['a lone sign', 'a < b', ['a < b']],
  ['cells', '<table><tr><th>Day<th>Points<tr><td>1<td>500</table>', ['Day', 'Points', '1', '500']],
  ['terms', '<dl><dt>XP<dd>Experience</dl>', ['XP', 'Experience']],
  ['nothing', '', []],
])('draws %s', (_, value, texts) => {
  render(<HTMLView value={value} testID="html" />);
  for (const text of texts) expect(screen.getByText(text)).toBeVisible();
  // Joins the texts without a gap, which checks their order and that nothing stands between them.
  expect(screen.getByTestId('html')).toHaveTextContent(texts.join(''));
});

it('opens web addresses only', () => {
  const onLinkPress = jest.fn();
  const links = [
    'https://a.example/?a=1&amp;b=2',
    'www.b.example',
    'javascript:alert(1)',
    'intent:x',
  ];
  const html = links.map((href, index) => `<a href="${href}">link ${index}</a> `).join('');
  // The link surrounds blocks, so its address must be handed down to the texts inside.
  const card = '<a href="https://c.example"><h2>Big news</h2><p>Read on</p></a>';
  render(<HTMLView value={html + card} onLinkPress={onLinkPress} />);
  for (const index of links.keys()) fireEvent.press(screen.getByText(`link ${index}`));
  fireEvent.press(screen.getByText('Read on'));
  // Five links and the card are pressed, but only three calls arrive: the javascript and intent
  // links get no press handler.
  expect(onLinkPress.mock.calls).toEqual([
    ['https://a.example/?a=1&b=2'],
    ['www.b.example'],
    ['https://c.example'],
  ]);
});
