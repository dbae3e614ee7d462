import { Lib } from '../../lib/Lib';
import { SAMPLE_PICTURES } from './sampleData';

/** Returns a copy of a sample that can be changed, with pictures from this build's own server. */
export function sampleOf<Sample extends object>(sample: Sample): Sample {
  const pictures = Lib.Build.get('CONTENT_HOST') ?? SAMPLE_PICTURES;
  return JSON.parse(JSON.stringify(sample).replaceAll(SAMPLE_PICTURES, pictures));
}
