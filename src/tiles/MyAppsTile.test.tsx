import { fireEvent, screen, userEvent } from '@testing-library/react-native';
import { showScreen } from '../../test/showScreen';
import { Theme } from '../account/Theme';
import { Lib } from '../lib/Lib';
import { InstalledAppModel } from '../lib/records/InstalledAppModel';
import { AdTracking } from '../lib/tracking/AdTracking';
import { MyAppsTile } from './MyAppsTile';

const appOf = (id: number, title: string, publisher_name: string | null) =>
  new InstalledAppModel({
    id,
    title,
    publisher_name,
    campaign_type: 'ongoing_usage',
    offer: { id, display_title: title },
  });

test('the search finds apps by title and publisher, and accepts any text', async () => {
  jest.useFakeTimers();
  Lib.Build.init();
  Theme.set();
  Object.assign(AdTracking, { _adId: 'ad', _canTrack: true });
  Lib.Orbexa.Network.installedApps = [
    appOf(1, 'Word Harbor (Free)', 'Quay Games'),
    appOf(2, 'Gem Canyon', null),
  ];
  const goto = jest.spyOn(Lib.Router, 'goto').mockReturnValue();
  await showScreen(<MyAppsTile />);
  const find = (text: string) => {
    fireEvent.changeText(screen.getByTestId('MyApps Search'), text);
    fireEvent(screen.getByTestId('MyApps Search'), 'submitEditing');
    expect(screen.getByText('2 Installed Apps')).toBeTruthy();
    return screen.queryAllByTestId(/^InstalledApp/).map(({ props }) => props.testID);
  };
  expect(find('GEM')).toEqual(['InstalledApp: 2']);
  expect(find('null')).toEqual([]);
  expect(find('(')).toEqual(['InstalledApp: 1']);
  expect(find('quay')).toEqual(['InstalledApp: 1']);

  await userEvent.press(screen.getByLabelText('Word Harbor (Free)'));
  expect(goto).toHaveBeenCalledWith('offers/detail', {
    offer: { id: 1, display_title: 'Word Harbor (Free)' },
  });
  expect(screen.getAllByTestId(/^InstalledApp/)).toHaveLength(2);
});
