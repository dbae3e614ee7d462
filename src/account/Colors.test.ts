import { Colors } from './Colors';
import { palette } from './palette';

const luminance = (color: string) => {
  const { r, g, b } = Colors.hexToRgb(color) ?? { r: 0, g: 0, b: 0 };
  const [red = 0, green = 0, blue = 0] = [r, g, b].map((value) =>
    value > 10 ? ((value / 255 + 0.055) / 1.055) ** 2.4 : value / 255 / 12.92,
  );
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue;
};

test('text can be read on a background of any colour', () => {
  const unreadable = Object.values(palette)
    .filter((color) => Colors.hexToRgb(color))
    .filter((color) => {
      const background = Colors.readableBackground(color);
      const [dark = 0, light = 0] = [background, Colors.textOn(background)]
        .map(luminance)
        .sort((a, b) => a - b);
      return (light + 0.05) / (dark + 0.05) < 4.5;
    });
  expect(unreadable).toEqual([]);
});
