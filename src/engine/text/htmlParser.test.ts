/*
 * Feeds markup to parseHtml and compares the whole list of runs, text and style together. A table
 * covers tags, entities and stray brackets, and two further tests cover link targets and the time
 * that broken input takes.
 */
import { expect, test } from 'vitest';
import { parseHtml } from './htmlParser';

test.each([
  ['a<br/>b<br>c\nd', [{ text: 'a\nb\nc\nd' }]],
  ["<font color='#ff0000' size=20>x</font>y", [{ text: 'x', style: { color: 0xff0000, size: 20 } }, { text: 'y' }]],
  ["<font color = '0x27a02a'>x</font>", [{ text: 'x', style: { color: 0x27a02a } }]],
  ['<font color="255">x</font>', [{ text: 'x', style: { color: 255 } }]],
  [
    `<font color="1">a<u><a href="event:7">b</a></u>c</font>`,
    [
      { text: 'a', style: { color: 1 } },
      { text: 'b', style: { color: 1, underline: true, href: 'event:7' } },
      { text: 'c', style: { color: 1 } },
    ],
  ],
  ['&lt;b&gt; &amp;lt; &#65;&#x4e2d; &nope; &#0; &', [{ text: '<b> &lt; A中 &nope; &#0; &' }]],
  ['a < b, 1<2 <3', [{ text: 'a < b, 1<2 <3' }]],
  // A closing tag ends what was left open inside it; one without its opening changes nothing.
  ['</u><font color="1"><u>a</font>b', [{ text: 'a', style: { color: 1, underline: true } }, { text: 'b' }]],
])('reads %s', (text, runs) => {
  expect(parseHtml(text)).toEqual(runs);
});

test('keeps addresses out that would leave the client', () => {
  // Only the address is dropped, since it does not begin with "event:". The tag still opens a
  // style, so the run carries an empty one.
  expect(parseHtml(`<a href="javascript:alert(1)">x</a>`)).toEqual([{ text: 'x', style: {} }]);
});

test('reads long broken markup in a moment', () => {
  // Processor time, which the other work of the machine does not lengthen.
  const start = process.cpuUsage();
  // Repeating "<u>" leaves 20000 tags open at once.
  for (const piece of ['<a ', '<a "', '<a \'" ', '<u>', '&#', '<a x="y"']) parseHtml(piece.repeat(20000));
  // cpuUsage counts microseconds, so the limit is one second for all pieces together.
  expect(process.cpuUsage(start).user / 1000).toBeLessThan(1000);
});
