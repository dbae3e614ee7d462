// biome-ignore-all lint/complexity/noThisInStatic: operations belong to the class they are called on
import { pathSegment } from './pathSegment';
import type { RestClient } from './RestClient';
import type { ServerResponse } from './response';

type Attributes = Record<string, unknown>;

/** The class on which an operation is called. `Gift.all` returns gifts. */
interface ModelClass<Model> {
  new (attributes: object | null): Model;
  remote: RestClient;
  base_route: string;
}

/**
 * A record of a collection on a server:
 *
 *   class Gift extends ActiveResource {
 *     static override remote = giftService;
 *     static override base_route = '/api/v1/giftcards';
 *     name?: string;
 *   }
 *   const gift = recordWith(await Gift.find(7), 'id');
 *
 * The response of a failed request becomes a record too. Its attributes then describe the error.
 */
export class ActiveResource {
  static remote: RestClient;
  static base_route: string;

  /** The attributes as the server sent them. Each is also a property, unless the class defines its name. */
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

  /** Loads the record again and updates this object. */
  async reload(): Promise<ServerResponse<this>> {
    const { remote, base_route } = classOf(this);
    const response = await remote.get<Attributes>(recordPath(base_route, this.attr('id')));
    if (!response.failed) {
      this.attributes = Object.assign(this.attributes ?? {}, response.body);
      copyOnto(this, response.body);
    }
    return { ...response, body: this };
  }

  get(path: string, params?: object) {
    const { remote, base_route } = classOf(this);
    return remote.get(base_route + path, params);
  }

  /** Returns the record as the server has saved it. */
  async save(): Promise<ServerResponse<this>> {
    const model = classOf(this);
    const path = recordPath(model.base_route, this.attr('id'));
    return toRecord(model, await model.remote.put(path, this.attributes ?? {}));
  }

  static async all<Model>(
    this: ModelClass<Model>,
    params: object = {},
  ): Promise<ServerResponse<Model[]>> {
    return toList(this, await this.remote.get(this.base_route, params));
  }

  static async find<Model>(
    this: ModelClass<Model>,
    id: unknown,
    params: object = {},
  ): Promise<ServerResponse<Model>> {
    return toRecord(this, await this.remote.get(recordPath(this.base_route, id), params));
  }

  static async create<Model>(
    this: ModelClass<Model>,
    attributes: object,
  ): Promise<ServerResponse<Model>> {
    return toRecord(this, await this.remote.post(this.base_route, attributes));
  }

  /** Sends nothing if the attributes have no ID. */
  static async update<Model>(
    this: ModelClass<Model>,
    attributes: { id?: unknown },
  ): Promise<ServerResponse<Model>> {
    if (!attributes.id) return { body: null, failed: true };
    const path = recordPath(this.base_route, attributes.id);
    return toRecord(this, await this.remote.put(path, attributes));
  }

  static destroy(id: unknown) {
    return this.remote.del(this.base_route, id);
  }

  static async get<Model>(
    this: ModelClass<Model>,
    path: string,
    params?: object,
  ): Promise<ServerResponse<Model[]>> {
    return toList(this, await this.remote.get(this.base_route + path, params));
  }

  static async post<Model>(
    this: ModelClass<Model>,
    path: string,
    params?: object,
  ): Promise<ServerResponse<Model[]>> {
    return toList(this, await this.remote.post(this.base_route + path, params));
  }

  static get_json(path: string, params?: object) {
    return this.remote.get(this.base_route + path, params);
  }
}

const classOf = <Model extends ActiveResource>(record: Model) =>
  record.constructor as unknown as ModelClass<Model>;

const recordPath = (route: string, id: unknown) => `${route}/${pathSegment(id)}`;

const toRecord = <Model>(
  model: ModelClass<Model>,
  response: ServerResponse,
): ServerResponse<Model> => ({
  ...response,
  body: new model(response.body as object | null),
});

/** Creates a model for each item of a list, or for each value of a record. */
const toList = <Model>(
  model: ModelClass<Model>,
  response: ServerResponse,
): ServerResponse<Model[]> => ({
  ...response,
  body: Object.values(response.body ?? []).map((item) => new model(item)),
});

function copyOnto(record: ActiveResource, attributes: object | null) {
  // Some responses contain a text instead of a record.
  if (typeof attributes !== 'object') return;
  const itsClass = Object.getPrototypeOf(record);
  for (const [name, value] of Object.entries(attributes ?? {})) {
    if (name !== 'attributes' && !(name in itsClass)) Object.assign(record, { [name]: value });
  }
}
