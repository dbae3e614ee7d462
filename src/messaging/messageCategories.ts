import { Lib } from '../lib/Lib';
import { pathSegment } from '../lib/server/pathSegment';
import { listOf } from '../lib/server/response';
import type { MessageCategory } from './MessageModel';

/** A top-level category with its sub-categories. */
export interface CategoryGroup {
  parent?: MessageCategory | null;
  children?: MessageCategory[] | null;
}

/** The member's subscriptions to kinds of messages. */
export const messageCategories = {
  index: async () =>
    listOf(await Lib.Message.remote.get<CategoryGroup[]>('/categories/opt_out_list')),

  optIn: (category_id?: number) => Lib.Message.remote.post('/categories/opt_in', { category_id }),

  optOut: (id?: number) => Lib.Message.remote.post(`/categories/${pathSegment(id)}/opt_out`),
};
