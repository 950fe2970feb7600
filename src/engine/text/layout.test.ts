/*
 * Checks where texts break into lines, where their segments stand and when a single line is cut.
 * No measurer is set here, so widths come from the estimate: at size 20 a Chinese character takes
 * 20 and a Latin letter 11.2.
 */
import { expect, test } from 'vitest';
import { layoutLine, layoutText, type TextStyle } from './layout';

const style: TextStyle = {
  size: 20,
  color: 0,
  font: '',
  bold: false,
  stroke: 0,
  strokeColor: 0,
  letterSpacing: 0,
  lineSpacing: 5,
  align: 'left',
};
/**
 * Joins the segments of each line, so that only the breaks count.
 */
const linesOf = (text: string, width?: number) =>
  layoutText([{ text }], style, width).lines.map((line) => line.segments.map((segment) => segment.text).join(''));

// A comma sticks to the character before it: "三，" is 40 wide and does not fit behind the 40 of
// "一二" in a field of 60, so both move down.
test.each([
  ['one line', '攻击力', undefined, ['攻击力']],
  ['all line ends', '一\n二\r\n三\r四', undefined, ['一', '二', '三', '四']],
  ['characters break anywhere', '一二三四五', 60, ['一二三', '四五']],
  ['words stay together', '战力 12345', 90, ['战力 ', '12345']],
  ['a word wider than the field breaks', 'abcdefgh', 30, ['ab', 'cd', 'ef', 'gh']],
  ['a letter of two code units stays whole, however narrow the field', 'a😀b', 5, ['a', '😀', 'b']],
  ['no line begins with a comma', '一二三，四', 60, ['一二', '三，四']],
  ['nothing', '', 50, ['']],
])('breaks lines: %s', (_name, text, width, lines) => {
  expect(linesOf(text, width)).toEqual(lines);
});

test('runs keep their style and stand side by side', () => {
  const { lines, width, height } = layoutText(
    [{ text: '获得' }, { text: '金币', style: { color: 0xff0000, size: 30 } }],
    style,
  );
  expect(lines[0].segments).toMatchObject([
    { text: '获得', x: 0, width: 40, color: 0 },
    { text: '金币', x: 40, width: 60, color: 0xff0000, size: 30 },
  ]);
  // The larger run sets the height: 30 * 1.25 is 37.5, rounded up to 38. Line spacing is not added
  // after the last line.
  expect([width, height]).toEqual([100, 38]);
});

// The whole line is 120 wide and may overrun by 10, so room for 111 is enough. At 95 the dots take
// 11.2 and leave 83.8: four letters fit, and the second run shrinks to its dots.
test.each([
  [120, ['诸葛孔明', '丞相']],
  [111, ['诸葛孔明', '丞相']],
  [95, ['诸葛孔明', '…']],
  [60, ['诸葛…']],
])(
  'a line with room for %i ends with dots where it is too long, unless it is by less than half a letter',
  (room, texts) => {
    const runs = [{ text: '诸葛孔明' }, { text: '丞相', style: { color: 1 } }];
    const [line] = layoutLine(runs, style, room).lines;
    expect(line!.segments.map(({ text }) => text)).toEqual(texts);
  },
);
