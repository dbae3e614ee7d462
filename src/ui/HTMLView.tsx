import { Fragment, type ReactNode, useMemo } from 'react';
import {
  Text as NativeText,
  type StyleProp,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { Lib } from '../lib/Lib';
import { type HtmlElement, type HtmlNode, parseHtml } from './parseHtml';
import { Styles } from './Styles';
import { Text } from './Text';

interface Props {
  value?: string | null;
  /** Styles by the names of elements: `{ a: { color: 'red' } }`. */
  stylesheet?: Readonly<Record<string, TextStyle>>;
  /** Called with the address of a pressed link. Without it, the phone opens the link. */
  onLinkPress?: (address: string) => void;
  /** The style of all texts. */
  textStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** Shows simple HTML from a server with native texts. Scripts in it can't run. */
export function HTMLView({
  value,
  stylesheet = Styles.html,
  onLinkPress = (address) => Lib.LinkingHelper.open(address),
  textStyle,
  style,
  testID,
}: Props) {
  const nodes = useMemo(() => parseHtml(value ?? ''), [value]);
  const rendering = {
    onLinkPress,
    styleOf: (name: string) => [defaultStyles[name], stylesheet[name]],
  };
  return (
    <View style={style} testID={testID}>
      <Blocks {...rendering} nodes={nodes} style={textStyle} />
    </View>
  );
}

interface Rendering {
  nodes: readonly HtmlNode[];
  styleOf: (name: string) => StyleProp<TextStyle>;
  onLinkPress: (address: string) => void;
}

interface BlocksProps extends Rendering {
  style: StyleProp<TextStyle>;
  /** The name of the surrounding list element, "ul" or "ol". */
  list?: string;
  /** The bullet or number before the first line. */
  marker?: string;
  /** The address of a link that surrounds whole paragraphs. */
  address?: string;
}

/** Renders inline elements as one text, and block elements below each other. */
function Blocks({ nodes, style, list, marker = '', address, ...rendering }: BlocksProps) {
  const blocks: ReactNode[] = [];
  let line: HtmlNode[] = [];
  let entries = 0;

  const endLine = () => {
    const texts = withoutOuterBlanks(line);
    line = [];
    if (!texts.length) return;
    blocks.push(
      <Text key={blocks.length} style={style} {...linkTo(address, rendering)}>
        {!blocks.length && marker}
        <Inline {...rendering} nodes={texts} />
      </Text>,
    );
  };
  for (const node of nodes) {
    if (typeof node === 'string' || !isBlock(node)) {
      line.push(node);
      continue;
    }
    endLine();
    if (node.name === 'li') entries += 1;
    blocks.push(
      <View key={blocks.length} style={boxes[node.name]}>
        <Blocks
          {...rendering}
          nodes={node.children}
          style={[style, rendering.styleOf(node.name)]}
          list={node.name}
          marker={node.name === 'li' ? (list === 'ol' ? `${entries}. ` : '• ') : marker}
          address={webAddressOf(node) || address}
        />
      </View>,
    );
  }
  endLine();
  return blocks;
}

const Inline = ({ nodes, ...rendering }: Rendering) =>
  nodes.map((node, index) => {
    const key = `${index}`;
    if (typeof node === 'string') return <Fragment key={key}>{node}</Fragment>;
    return (
      <NativeText
        key={key}
        style={rendering.styleOf(node.name)}
        {...linkTo(webAddressOf(node), rendering)}
      >
        <Inline {...rendering} nodes={node.children} />
      </NativeText>
    );
  });

const linkTo = (address = '', { onLinkPress }: Pick<Rendering, 'onLinkPress'>) =>
  address ? { role: 'link' as const, onPress: () => onLinkPress(address) } : {};

/** Returns the address of a link. It adds a missing scheme, and ignores other schemes than those of the web. */
const webAddressOf = ({ href = '' }: HtmlElement) =>
  /^https?:/i.test(href) || !/^[^/?#]*:/.test(href) ? href : '';

const isBlock = (node: HtmlElement): boolean =>
  Object.hasOwn(boxes, node.name) ||
  node.children.some((child) => typeof child !== 'string' && isBlock(child));

function withoutOuterBlanks(line: readonly HtmlNode[]) {
  const isSeen = (node: HtmlNode) => typeof node !== 'string' || node.trim() !== '';
  const first = line.findIndex(isSeen);
  if (first < 0) return [];
  const last = line.findLastIndex(isSeen);
  return line.slice(first, last + 1).map((node, index) => {
    if (typeof node !== 'string') return node;
    const text = index === 0 ? node.trimStart() : node;
    return first + index === last ? text.trimEnd() : text;
  });
}

const paragraph = { marginBottom: 10 };
const heading = { marginTop: 6, marginBottom: 8 };
const indented = { marginBottom: 10, paddingLeft: 12 };

/** The block elements with their margins. */
const boxes: Record<string, ViewStyle> = {
  p: paragraph,
  div: {},
  section: {},
  article: {},
  h1: heading,
  h2: heading,
  h3: heading,
  h4: heading,
  h5: heading,
  h6: heading,
  ul: indented,
  ol: indented,
  li: { marginBottom: 4 },
  blockquote: indented,
  table: paragraph,
  tr: { flexDirection: 'row', columnGap: 12 },
  td: { flex: 1 },
  th: { flex: 1 },
  dt: {},
  dd: { paddingLeft: 12 },
  hr: { height: 1, marginVertical: 10, backgroundColor: '#ccc' },
};

const bold = { fontWeight: 'bold' } as const;
const defaultStyles: Record<string, TextStyle> = {
  b: bold,
  dt: bold,
  strong: bold,
  th: bold,
  i: { fontStyle: 'italic' },
  em: { fontStyle: 'italic' },
  u: { textDecorationLine: 'underline' },
  h1: { ...bold, fontSize: 22 },
  h2: { ...bold, fontSize: 20 },
  h3: { ...bold, fontSize: 18 },
  h4: { ...bold, fontSize: 16 },
  h5: bold,
  h6: bold,
};
