/*
 * Checks how records take over attributes and how replies become records. `reply` makes the shared
 * `remote` answer at once, so the callbacks have already run when the next expectation is checked.
 */
import { ActiveResource } from './ActiveResource';
import { RemoteService } from './RemoteService';

const remote = new RemoteService('https://example.com');

class Gift extends ActiveResource {
  static override remote = remote;
  static override base_route = '/gifts';
  /**
   * An initial value here would be set after the base constructor and overwrite what it copied
   * from the attributes.
   */
  id?: number;
  name?: string;
  /**
   * There is no setter, so copying an attribute `label` onto the gift would throw; it is only
   * readable through `attr`.
   */
  get label() {
    return '';
  }
}

/** Answers the next requests; get and put take the same arguments. */
const reply = (verb: 'get' | 'put', body: unknown, failed = false) =>
  jest
    .spyOn(remote, verb as 'get')
    .mockImplementation((_path, _params, onReply) => onReply?.(body, { failed }));

test('attributes are properties, but never in the place of what the class has', () => {
  const gift = new Gift({ id: 1, name: 'Card', get: 2, label: 3, attributes: 4 });
  expect([gift.id, gift.name, gift.label]).toEqual([1, 'Card', '']);
  expect([gift.attr('get'), gift.attr('label'), gift.attr('attributes')]).toEqual([2, 3, 4]);
  expect(gift.get).toBeInstanceOf(Function);
  gift.set('name', 'Other card');
  expect([gift.name, gift.attr('name')]).toEqual(['Other card', 'Other card']);
});

// The values of a reply become the records: the error object holds one text, which gives one gift
// without an id, and null gives an empty list.
test.each([
  ['a list', [{ id: 1 }, { id: 2 }], [1, 2]],
  ['a record', { error: 'Gift is not found' }, [undefined]],
  ['nothing', null, []],
])('a reply that is %s gives a list of records of that very class', (_name, body, ids) => {
  reply('get', body);
  const onGifts = jest.fn();
  Gift.all(onGifts);
  const [gifts] = onGifts.mock.lastCall;
  expect(gifts.map((gift: Gift) => gift.id)).toEqual(ids);
  expect(gifts.every((gift: unknown) => gift instanceof Gift)).toBe(true);
});

test('a failed request changes and saves nothing', () => {
  const gift = new Gift({ id: 1, name: 'Card' });
  reply('get', { id: 0, name: 'Server error' }, true);
  gift.reload();
  expect(gift.name).toBe('Card');

  const saved = jest.fn();
  // This reply has an id, so only the failure flag keeps `save` from calling back.
  const put = reply('put', { id: 1 }, true);
  gift.save(saved);
  expect(put).toHaveBeenCalledWith('/gifts/1', { id: 1, name: 'Card' }, expect.anything());
  expect(saved).not.toHaveBeenCalled();
  // Forgets the request of `save`, so that the last check counts only what `update` sends.
  put.mockClear();
  Gift.update({}, saved);
  expect(put).not.toHaveBeenCalled();
});
