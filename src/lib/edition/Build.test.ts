import { Build } from './Build';

test('values have upper-case names, and do not include the hosts', () => {
  Build.init({ Program_id: 'gleam-play', use_local_sevrin: true, remotes: {}, local_remotes: {} });
  expect(Build.values).toEqual({ PROGRAM_ID: 'gleam-play', USE_LOCAL_SEVRIN: true });
  expect(Build.get('DEVICE_ID')).toBe('test-device');
});

test.each([
  [true, 'http://localhost'],
  [false, 'https://api.example.com'],
])('the host of a service: local %s', (local, host) => {
  Build.init({
    use_local_sevrin: local,
    remotes: { sevrin: { api: 'https://api.example.com', other: 'https://other.example.com' } },
    local_remotes: { sevrin: { api: 'http://localhost' } },
  });
  expect(Build.remote('sevrin', 'api')).toBe(host);
  expect(Build.remote('sevrin', 'other')).toBe('https://other.example.com');
  expect(Build.remote('orbexa', 'api')).toBeNull();
});
