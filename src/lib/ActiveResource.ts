// biome-ignore-all lint/complexity/noThisInStatic: operations belong to the class they are called on
import { pathSegment } from './path';
import type { OnError, OnReply, RestClient } from './RestClient';
import type { Outcome } from './reply';

type Attributes = Record<string, unknown>;
type OnRecord<Model> = (record: Model, outcome: Outcome) => void;
type OnList<Model> = (records: Model[], outcome: Outcome) => void;

/** A class of records as its operations need it: `Gift.all` gives gifts. */
interface ModelClass<Model> {
  new (attributes: object | null): Model;
  remote: RestClient;
  base_route: string;
}

/**
 * A record of a collection on a server:
 *
 *   class Gift extends ActiveResource {
 *     static override remote = Remote;
 *     static override base_route = '/api/v1/giftcards';
 *     name?: string;
 *   }
 *   Gift.find(7, (gift) => show(gift.name));
 *
 * The reply to a failed request makes a record too: its attributes then tell what went wrong.
 */
export class ActiveResource {
  static remote: RestClient;
  static base_route: string;

  /** As the server sent them. Each is also a property, unless the class itself has its name. */
  attributes: Attributes | null;

  constructor(attributes: object | null) {
    this.attributes = attributes as Attributes | null;
    copyOnto(this, attributes);
  }

  attr<Value = unknown>(name: string): Value | undefined {
    return this.attributes?.[name] as Value | undefined;
  }

  set(name: string, value: unknown) {
    this.attributes = Object.assign(this.attributes ?? {}, { [name]: value });
    copyOnto(this, { [name]: value });
  }

  /** Reads the record again, into this very object. */
  reload(callback?: OnRecord<this>) {
    const { remote, base_route } = classOf(this);
    remote.get<Attributes>(recordPath(base_route, this.attr('id')), {}, (reply, outcome) => {
      if (!outcome.failed) {
        this.attributes = Object.assign(this.attributes ?? {}, reply);
        copyOnto(this, reply);
      }
      callback?.(this, outcome);
    });
  }

  get(path: string, params?: object, callback?: OnReply<unknown>) {
    const { remote, base_route } = classOf(this);
    remote.get(base_route + path, params, callback);
  }

  /** Calls back only when the server has saved the record. */
  save(callback?: OnRecord<this>) {
    const model = classOf(this);
    const path = recordPath(model.base_route, this.attr('id'));
    model.remote.put<Attributes>(path, this.attributes ?? {}, (reply, outcome) => {
      if (reply?.id && !outcome.failed) callback?.(new model(reply), outcome);
    });
  }

  static all<Model>(this: ModelClass<Model>, callback?: OnList<Model>, params: object = {}) {
    this.remote.get(this.base_route, params, toList(this, callback));
  }

  static find<Model>(
    this: ModelClass<Model>,
    id: unknown,
    callback?: OnRecord<Model>,
    params: object = {},
  ) {
    this.remote.get(recordPath(this.base_route, id), params, toRecord(this, callback));
  }

  static create<Model>(
    this: ModelClass<Model>,
    attributes: object,
    callback?: OnRecord<Model>,
    onError?: OnError,
  ) {
    this.remote.post(this.base_route, attributes, toRecord(this, callback), onError);
  }

  /** Sends nothing when the attributes have no id. */
  static update<Model>(
    this: ModelClass<Model>,
    attributes: { id?: unknown },
    callback?: OnRecord<Model>,
  ) {
    if (!attributes.id) return;
    const path = recordPath(this.base_route, attributes.id);
    this.remote.put(path, attributes, toRecord(this, callback));
  }

  static destroy(id: unknown, callback?: OnReply<unknown>) {
    this.remote.del(this.base_route, id, {}, callback);
  }

  static get<Model>(
    this: ModelClass<Model>,
    path: string,
    params?: object,
    callback?: OnList<Model>,
  ) {
    this.remote.get(this.base_route + path, params, toList(this, callback));
  }

  static post<Model>(
    this: ModelClass<Model>,
    path: string,
    params?: object,
    callback?: OnList<Model>,
  ) {
    this.remote.post(this.base_route + path, params, toList(this, callback));
  }

  static get_json(path: string, params?: object, callback?: OnReply<unknown>) {
    this.remote.get(this.base_route + path, params, callback);
  }
}

const classOf = <Model extends ActiveResource>(record: Model) =>
  record.constructor as unknown as ModelClass<Model>;

const recordPath = (route: string, id: unknown) => `${route}/${pathSegment(id)}`;

const toRecord =
  <Model>(model: ModelClass<Model>, callback?: OnRecord<Model>): OnReply<object> =>
  (reply, outcome) =>
    callback?.(new model(reply), outcome);

/** One record for each item of a list, or for each value of a record. */
const toList =
  <Model>(model: ModelClass<Model>, callback?: OnList<Model>): OnReply<object> =>
  (reply, outcome) =>
    callback?.(
      Object.values(reply ?? []).map((item) => new model(item)),
      outcome,
    );

function copyOnto(record: ActiveResource, attributes: object | null) {
  // Some replies hold texts where a record should be.
  if (typeof attributes !== 'object') return;
  const itsClass = Object.getPrototypeOf(record);
  for (const [name, value] of Object.entries(attributes ?? {})) {
    if (name !== 'attributes' && !(name in itsClass)) Object.assign(record, { [name]: value });
  }
}
