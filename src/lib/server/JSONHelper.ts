import { platformName } from '../../platform/platformName';
import { withoutGaps } from './withoutGaps';

// Android's script engine cannot read these two when they stand in a text as escapes.
const separatorEscapes = /\\u202[89]/g;

export const JSONHelper = {
  /** Reads what a server has sent or what an earlier run has stored. */
  parse: (text: string): unknown => withoutGaps(JSON.parse(JSONHelper.clean_string(text))),

  stringify: (value: unknown): string => JSON.stringify(value, JSONHelper.replacer),
  replacer: (_key: string, value: unknown) => JSONHelper.clean_string(value),

  clean_string: <Value>(value: Value): Value =>
    typeof value === 'string' && platformName === 'android'
      ? (value.replace(separatorEscapes, '') as Value)
      : value,
};
