import { Util } from './Util';

interface Options {
  requiredFields?: readonly string[];
  /** The form asks for a delivery address. Any birth year is valid there. */
  delivery?: boolean;
}

interface Field {
  whenEmpty: string;
  /** The rules with their messages. The message of the first broken rule is shown. */
  rules: [message: string, isBroken: (text: string, delivery: boolean) => boolean][];
}

const emojis: Field['rules'][number] = ['Emojis not allowed', Util.containsEmojis];

const email = /^[A-Za-z0-9.!#$%&’*+/=?^_{|}~-]+@[A-Za-z0-9-]+(\.[A-Za-z0-9-]+)*$/;

const fields: Record<string, Field | undefined> = {
  first_name: {
    whenEmpty: 'First name required',
    rules: [
      ['Not enough characters', (text) => text.length < 2],
      emojis,
      // The placeholder names of members who have not given theirs.
      ['Invalid entry', (text) => /gleam|lustre|gamer/i.test(text)],
    ],
  },
  last_name: {
    whenEmpty: 'Last name required',
    rules: [
      ['Not enough characters', (text) => text.length < 2],
      emojis,
      ['Invalid entry', (text) => /rewards|^play$/i.test(text)],
    ],
  },
  email: {
    whenEmpty: 'A valid email address is required',
    rules: [
      ['Invalid email format', (text) => !email.test(text)],
      ['A valid email address is required', isMadeUpEmail],
      emojis,
    ],
  },
  address: {
    whenEmpty: 'Mailing address required',
    rules: [emojis, ['General Delivery not allowed', isGeneralDelivery]],
  },
  city: { whenEmpty: 'City required', rules: [emojis] },
  state: {
    whenEmpty: 'State required',
    rules: [['State required', (text) => !/^[A-Z]{2}$/.test(text)]],
  },
  zip: {
    whenEmpty: 'At least 4 digits',
    rules: [['At least 4 digits', (text) => !/^\d{5}([-\s]\d{4})?$/.test(text)]],
  },
  birth_year: {
    whenEmpty: 'Birth year required',
    rules: [
      emojis,
      ['Birth year required', (text, delivery) => !delivery && !/^\d{4}$/.test(text)],
    ],
  },
};

/** Checks the fields in which members type their name and address. */
export class FormValidator {
  readonly requiredFields: readonly string[];
  readonly delivery: boolean;

  constructor({ requiredFields = [], delivery = false }: Options = {}) {
    this.requiredFields = requiredFields;
    this.delivery = delivery;
  }

  /** Returns the message to show under the field, or null if the value is valid. */
  check(name: string, value: unknown): string | null {
    const field = fields[name];
    if (!field) return null;
    if (value == null || value === '') {
      return this.requiredFields.includes(name) ? field.whenEmpty : null;
    }
    const broken = field.rules.find(([, isBroken]) => isBroken(String(value), this.delivery));
    return broken?.[0] ?? null;
  }

  /** Returns the messages of several fields. The record is empty if all are valid. */
  checkAll(names: readonly string[], values: object): Partial<Record<string, string>> {
    const messages = names.map((name) => [name, this.check(name, values[name as never])]);
    return Object.fromEntries(messages.filter(([, message]) => message));
  }
}

/** The placeholder address of accounts without an email address. */
export function isMadeUpEmail(email: string) {
  return /stridefield|kavarirewards/.test(email);
}

/** Prizes can't be sent to a post office for collection. */
export function isGeneralDelivery(address: string) {
  return /general delivery/i.test(address.replaceAll('.', ''));
}
