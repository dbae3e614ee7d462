import { act, screen } from '@testing-library/react-native';
import { servers } from '../../../test/servers';
import { answered } from '../../../test/services';
import { showScreen } from '../../../test/showScreen';
import { Lib } from '../../lib/Lib';
import { PromoSlider } from './PromoSlider';

const base = (title: string, goto = '') => ({ template: 'base', title, goto });
const promos = [
  base('First'),
  { template: 'winners', data: [] },
  { template: 'testimonials', data: [{ comment: 'Nice' }] },
  base('Sports', 'sports'),
  { template: 'winners', data: [{ name: 'Robin', prize: { short_name: 'a card' } }] },
  base('Sixth'),
];

test.each([
  ['any', false, ['First', 'Nice', '— Anonymous', 'Sports', 'Robin', 'WON a card']],
  ['a college', true, ['First', 'Nice', '— Anonymous', 'Robin', 'WON a card']],
])(
  'promotes the first five in %s edition, without empty ones',
  async (_edition, isCollege, texts) => {
    jest.useFakeTimers();
    jest.spyOn(Lib.Program, 'isCollegeTeam').mockReturnValue(isCollege);
    const path = `/programs/${Lib.Build.get('PROGRAM_ID') ?? ''}/promos/promos.json`;
    servers.answer(`GET ${path}`, { promos });
    await showScreen(<PromoSlider />);
    await act(answered);
    const shown = ['First', 'Nice', '— Anonymous', 'Sports', 'Robin', 'WON a card', 'Sixth'].filter(
      (text) => screen.queryByText(text),
    );
    expect(shown).toEqual(texts);
  },
);
