import { platformName } from '../../platform/platformName';
import { withoutNullItems } from './withoutNullItems';

// The escapes of two line separators, which Android's JavaScript engine can't read.
const separatorEscapes = /\\u202[89]/g;

export const JSONHelper = {
  /** Parses a response or a stored value. */
  parse: (text: string): unknown => withoutNullItems(JSON.parse(JSONHelper.clean_string(text))),

  stringify: (value: unknown): string => JSON.stringify(value, JSONHelper.replacer),
  replacer: (_key: string, value: unknown) => JSONHelper.clean_string(value),

  clean_string: <Value>(value: Value): Value =>
    typeof value === 'string' && platformName === 'android'
      ? (value.replace(separatorEscapes, '') as Value)
      : value,
};
