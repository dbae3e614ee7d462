import { isSafeLink } from './isSafeLink';

test.each([
  ['https://example.com/?next=javascript:void', true],
  ['market://details?id=com.example', true],
  ['mailto:help@example.com', true],
  ['javascript:alert(1)', false],
  [' JavaScript:alert(1)', false],
  ['java\nscript:alert(1)', false],
  ['data:text/html,<script>', false],
])('%j', (url, safe) => {
  expect(isSafeLink(url)).toBe(safe);
});
