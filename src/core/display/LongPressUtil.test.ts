/*
 * Plays touches on a stage while the clock is moved by hand, and checks which clicks a registered
 * long press makes and that none follow once it has ended.
 */
import { expect, test } from 'vitest';
import { Container } from '../../engine/display/Container';
import { Stage } from '../../engine/display/Stage';
import { TouchInput } from '../../engine/input/touch';
import { clock } from '../../engine/time/clock';
import { Button } from '../../engine/ui/Button';
import { LongPressUtil } from './LongPressUtil';

// With an interval of 200, repeating starts at 300 ms and clicks at 500 and 700, so 750 ms gives 1
// and 2; the tap then counts from 1 again.
test.each([
  ['a short touch clicks once', 100, false, [1]],
  ['a held touch repeats, and its tap is one more click', 750, false, [1, 2, 1]],
  ['a touch that scrolls what lies below does not click', 750, true, []],
])('%s', (_name, held, isDrag, expected) => {
  const stage = new Stage();
  const button = stage.addChild(new Button());
  const counts: number[] = [];
  LongPressUtil.register(button, (_object, count) => counts.push(count), undefined, 200);
  const input = new TouchInput(stage);
  input.begin(5, 5);
  if (isDrag) input.claim(0, 5, 30);
  clock.advance(held);
  input.end(5, 5);
  clock.advance(1000);
  LongPressUtil.unRegister(button);
  input.begin(5, 5);
  input.end(5, 5);
  expect(counts).toEqual(expected);
  expect(button.countListeners()).toBe(1);
});

test('a held touch ends although its clicks replaced what the finger lies on', () => {
  const stage = new Stage();
  const row = stage.addChild(new Container());
  row.addChild(new Button());
  let clicks = 0;
  const replace = () => {
    clicks++;
    row.removeChildren();
  };
  LongPressUtil.register(row, replace);
  const input = new TouchInput(stage);
  input.begin(5, 5);
  clock.advance(650);
  // The only click came at 600 ms (300 + 300) and removed the button; without this end the next
  // would come at 900.
  input.end(500, 500);
  clock.advance(3000);
  LongPressUtil.unRegister(row);
  expect(clicks).toBe(1);
});
