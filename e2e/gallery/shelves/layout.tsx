/*
 * Headers, ribbons, images, empty states and other building blocks of a screen, each with fixed
 * content. Entries with a fixed height or width do so to give the component a box to fill or to
 * overflow. The HTML sample stands at the end of the module, which works because the entry reads
 * it on render, when the module has finished loading.
 */
import { View } from 'react-native';
import { Colors } from '../../../src/account/Colors';
import { Theme } from '../../../src/account/Theme';
import { ArrowGuide } from '../../../src/ui/ArrowGuide';
import { Avatar } from '../../../src/ui/Avatar';
import { Empty } from '../../../src/ui/Empty';
import { HTMLView } from '../../../src/ui/HTMLView';
import { Image } from '../../../src/ui/Image';
import { Marquee } from '../../../src/ui/Marquee';
import { Ribbon } from '../../../src/ui/Ribbon';
import { RoomHeader } from '../../../src/ui/RoomHeader';
import { Spacer } from '../../../src/ui/Spacer';
import { Text } from '../../../src/ui/Text';
import { Unavailable } from '../../../src/ui/Unavailable';
import type { Shelf } from '../Shelf';

export const layout: Shelf = {
  'room header': () => <RoomHeader title="FIST BUMP" />,
  // The first ribbon has no colour and so shows the default of the component, next to one in gold.
  ribbons: () => (
    <View style={{ backgroundColor: '#fff', borderRadius: 10 }}>
      <Ribbon>
        <Text style={{ color: 'white', fontWeight: 'bold' }}>WINNER OF THE DAY</Text>
      </Ribbon>
      <Ribbon color={Colors.gold}>
        <Text style={{ color: 'white', fontWeight: 'bold' }}>DAILY BONUS</Text>
      </Ribbon>
    </View>
  ),
  spacer: () => <Spacer color={Colors.gold} height={2} vmargin={5} />,
  // The same box is filled from three file names that differ in extension. The file name is a
  // child of the image, and `justifyContent` pushes it to the bottom edge.
  images: () => (
    <View style={{ flexDirection: 'row', gap: 10 }}>
      {['picture.png', 'favicon.ico', 'picture.jpg'].map((file) => (
        <Image
          key={file}
          source={{ uri: `http://gallery.test/${file}` }}
          style={{ width: 100, height: 60, justifyContent: 'flex-end' }}
          imageStyle={{ borderRadius: 10 }}
        >
          <Text style={{ color: 'white', textAlign: 'center' }}>{file}</Text>
        </Image>
      ))}
    </View>
  ),
  avatar: () => <Avatar size={60} />,
  'arrow guide': () => <ArrowGuide show />,
  empty: () => <Empty style={{ height: 150 }} />,
  'empty, icon': () => (
    <Empty icon="fontawesome|calendar" message="No games this week" style={{ height: 150 }} />
  ),
  unavailable: () => (
    <View style={{ height: 320 }}>
      <Unavailable />
    </View>
  ),
  html: () => (
    <View style={{ padding: 15, backgroundColor: '#fff', borderRadius: 10 }}>
      <HTMLView value={html} />
    </View>
  ),
  // At size 24 the 36 characters are much wider than the box of 200, so the text has to overflow.
  // A shorter title or a wider box could leave the marquee nothing to scroll.
  marquee: () => (
    <View style={{ width: 200 }}>
      <Marquee
        text="Castle Builders: The Great Adventure"
        style={{ color: Theme.text(), fontSize: 24, fontWeight: 'bold' }}
      />
    </View>
  ),
};

/**
 * Covers several cases for the parser at once: a heading, a link, nested inline tags, named and
 * numeric entities, a list item without its closing tag, a script element, and text outside any
 * block. The line breaks and the indentation of the template are part of the value too.
 */
const html = `<h3>How to use it</h3><p>Open <a href="https://example.com">the shop&#39;s page</a> and enter
  the <b>claim code</b>. It&nbsp;works <i>once</i>.</p><ul><li>Sign in</li><li>Enter the code<li>Save &amp; enjoy</ul>
  <script>alert(1)</script>No refunds.<br>Ben &amp; Co&#8482;`;
