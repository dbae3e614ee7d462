import {
  Children,
  cloneElement,
  isValidElement,
  memo,
  type ReactNode,
  type RefObject,
  useRef,
  useState,
} from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { Sweep } from './Sweep';

interface Props extends ViewProps {
  /** Plain views with the sizes and positions of the future content. Those without children are visible. */
  children: ReactNode;
  /** The time from one side to the other, in milliseconds. */
  speed?: number;
}

/** Shows faint shapes in place of loading content, with a band of light that moves across all of them. */
export const Skeleton = memo(function Skeleton({ children, speed = 1000, ...props }: Props) {
  const area = useRef<View>(null);
  const [width, setWidth] = useState(0);
  const band = width > 0 && <Sweep width={width} speed={speed} color="rgba(255, 255, 255, 0.25)" />;

  const withShapes = (views: ReactNode): ReactNode =>
    Children.map(views, (view) => {
      if (!isValidElement<ViewProps>(view)) return view;
      if (view.props.children) return cloneElement(view, {}, withShapes(view.props.children));
      return (
        <Shape {...view.props} area={area}>
          {band}
        </Shape>
      );
    });

  return (
    <View
      role="progressbar"
      aria-label="Loading"
      {...props}
      ref={area}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
    >
      {withShapes(children)}
    </View>
  );
});

interface ShapeProps extends ViewProps {
  area: RefObject<View | null>;
}

/** A shape, which shows its part of the moving band. */
function Shape({ area, style, children, ...props }: ShapeProps) {
  const shape = useRef<View>(null);
  const [left, setLeft] = useState(0);
  const measure = () => {
    if (area.current) shape.current?.measureLayout(area.current, (x) => setLeft(-x));
  };

  return (
    <View {...props} ref={shape} style={[style, styles.shape]} onLayout={measure}>
      <View style={[styles.band, { left }]}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  // Equally faint on dark and white backgrounds.
  shape: { overflow: 'hidden', backgroundColor: 'rgba(150, 160, 170, 0.25)' },
  band: { position: 'absolute', top: 0, bottom: 0 },
});
