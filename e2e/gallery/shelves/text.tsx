import { View } from 'react-native';
import { Styles } from '../../../src/ui/Styles';
import { Text } from '../../../src/ui/Text';
import { TextField } from '../../../src/ui/TextField';
import type { Shelf } from '../Shelf';

export const text: Shelf = {
  text: () => (
    <View style={{ backgroundColor: '#fff', padding: 15, borderRadius: 10 }}>
      <Text>The quick brown fox jumps over the lazy dog. 1,250 points</Text>
      <Text style={Styles.text.bold}>Bold: the quick brown fox jumps</Text>
      <Text style={Styles.text.h1}>Heading one</Text>
      <Text style={Styles.text.h2}>Heading two</Text>
      <Text style={Styles.text.h3}>Heading three</Text>
      <Text style={Styles.text.title}>Title</Text>
      <Text numberOfLines={1}>
        One line only, and everything that does not fit in it is cut off at its end
      </Text>
      <View style={[Styles.text.points, { alignSelf: 'flex-start' }]}>
        <Text style={Styles.text.pointsText}>1,250</Text>
      </View>
    </View>
  ),
  'text field, empty': () => <TextField label="FIRST NAME" />,
  'text field, focused': () => <TextField label="LAST NAME" autoFocus />,
  'text field, filled': () => <TextField label="EMAIL ADDRESS" defaultValue="sam@example.com" />,
  'text field, error': () => (
    <TextField label="ZIP" defaultValue="123" error="5 digits (- 4 digits optional)" />
  ),
  'text field, centred, help': () => (
    <TextField
      label="YOUR PHONE NUMBER"
      defaultValue="(602) 555-0100"
      help="(No VoIP numbers allowed)"
      style={{ textAlign: 'center' }}
    />
  ),
  'text field, hidden': () => <TextField label="Password" defaultValue="secret" secureTextEntry />,
};
