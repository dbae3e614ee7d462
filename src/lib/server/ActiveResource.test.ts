import { ActiveResource } from './ActiveResource';
import { RemoteService } from './RemoteService';

const remote = new RemoteService('https://example.com');

class Gift extends ActiveResource {
  static override remote = remote;
  static override base_route = '/gifts';
  id?: number;
  name?: string;
  get label() {
    return '';
  }
}

const response = (verb: 'get' | 'put', body: unknown, failed = false) =>
  jest.spyOn(remote, verb).mockResolvedValue({ body, failed });

test('attributes become properties, but never replace those of the class', () => {
  const gift = new Gift({ id: 1, name: 'Card', get: 2, label: 3, attributes: 4 });
  expect([gift.id, gift.name, gift.label]).toEqual([1, 'Card', '']);
  expect([gift.attr('get'), gift.attr('label'), gift.attr('attributes')]).toEqual([2, 3, 4]);
  expect(gift.get).toBeInstanceOf(Function);
  gift.set('name', 'Other card');
  expect([gift.name, gift.attr('name')]).toEqual(['Other card', 'Other card']);
});

test.each([
  ['a list', [{ id: 1 }, { id: 2 }], [1, 2]],
  ['a record', { error: 'Gift is not found' }, [undefined]],
  ['nothing', null, []],
])('a response with %s becomes a list of models', async (_name, body, ids) => {
  response('get', body);
  const { body: gifts } = await Gift.all();
  expect(gifts?.map(({ id }) => id)).toEqual(ids);
  expect(gifts?.every((gift) => gift instanceof Gift)).toBe(true);
});

test('a failed request changes nothing', async () => {
  const gift = new Gift({ id: 1, name: 'Card' });
  response('get', { id: 0, name: 'Server error' }, true);
  expect((await gift.reload()).failed).toBe(true);
  expect(gift.name).toBe('Card');

  const put = response('put', { error: 'Card is sold out' }, true);
  const saved = await gift.save();
  expect(put).toHaveBeenCalledWith('/gifts/1', { id: 1, name: 'Card' });
  expect([saved.failed, saved.body?.attr('error')]).toEqual([true, 'Card is sold out']);

  put.mockClear();
  expect((await Gift.update({})).failed).toBe(true);
  expect(put).not.toHaveBeenCalled();
});
