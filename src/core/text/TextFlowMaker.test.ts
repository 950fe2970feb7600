/*
 * Feeds markup through the parser and compares the runs that come out: keys with their values,
 * line breaks between segments, links and underlines in the text, and values that are no number. A
 * last test sends escaped names through it, as text and inside a link, and expects them back
 * unchanged.
 */
import { expect, test } from 'vitest';
import { escapeMarkup } from './escapeMarkup';
import { TextFlowMaker } from './TextFlowMaker';

const flow = TextFlowMaker.generateTextFlow;

test.each([
  ['我的排名：|C:0xd53232&T:未上榜|', [{ text: '我的排名：' }, { text: '未上榜', style: { color: 0xd53232 } }]],
  [
    '|S:22&C:0xffffff&T:防沉迷开启|\n|S:20&C:0xffffff&T:累计在线：||',
    [
      { text: '防沉迷开启', style: { size: 22, color: 0xffffff } },
      { text: '\n' },
      { text: '累计在线：', style: { size: 20, color: 0xffffff } },
    ],
  ],
  ['|C:0x46fe3d:&T:0|', [{ text: '0', style: { color: 0x46fe3d } }]],
  ['|C:16711680&U:x', [{ text: 'x', style: { color: 0xff0000 } }]],
  ['C:0xff0000', [{ text: '', style: { color: 0xff0000 } }]],
  ['C:red&T:x', [{ text: 'x', style: {} }]],
  ['VIPS:3', [{ text: '', style: { size: 3 } }]],
  [
    "|C:1&T:<u><a href='event:9'>name</a></u>!|",
    [
      { text: 'name', style: { color: 1, underline: true, href: 'event:9' } },
      { text: '!', style: { color: 1 } },
    ],
  ],
])('turns %s into runs', (markup, runs) => {
  expect(flow(markup)).toEqual(runs);
});

test('answers one shared list for nothing', () => {
  // toBe compares identity, so both answers must be the one frozen EMPTY_TABLE.
  expect(flow('')).toBe(flow(undefined));
});

test('shows names from outside exactly as they were typed', () => {
  const names = ['|C:0xff0000&T:GM|', '<font color="1">x</font>', "'><a href='event:1'>x", 'A&T:B', '&lt;b&gt;&#124;'];
  for (const name of names) {
    // With its ":" escaped, A&T:B cannot start a second T key, which would otherwise leave just B.
    expect(flow(`|C:7&T:${escapeMarkup(name)}|`)).toEqual([{ text: name, style: { color: 7 } }]);
    expect(flow(`<a href='event:${escapeMarkup(name)}'>go</a>`)).toEqual([
      { text: 'go', style: { href: `event:${name}` } },
    ]);
  }
});
