import { fireEvent, render, screen } from '@testing-library/react-native';
import { View } from 'react-native';
import { KRDropdown } from './KRDropdown';

const options = ['All', 'Games', 'Surveys'].map((label) => ({ label }));
const [all = { label: '' }] = options;

it('closes other dropdowns when it opens, and reports the chosen option', () => {
  const onSelect = jest.fn();
  render(
    <View>
      <KRDropdown data={options} value={all} onSelect={onSelect} />
      <KRDropdown data={[{ label: 'Newest' }, { label: 'Oldest' }]} value={{ label: 'Newest' }} />
    </View>,
  );
  fireEvent.press(screen.getByText('All'));
  expect(screen.getAllByText('All')).toHaveLength(1);
  expect(screen.getByText('Games')).toBeVisible();

  fireEvent.press(screen.getByText('Newest'));
  expect(screen.queryByText('Games')).toBeNull();
  expect(screen.getByText('Oldest')).toBeVisible();

  fireEvent.press(screen.getByText('All'));
  fireEvent.press(screen.getByText('Surveys'));
  expect(onSelect).toHaveBeenCalledWith({ label: 'Surveys' });
  expect(screen.queryByText('All')).toBeNull();
});
