/*
 * Checks the wording and grain of robbery records, with a name full of markup characters that must
 * come out unchanged.
 */
import { expect, test } from 'vitest';
import { TextFlowMaker } from '../../core/text/TextFlowMaker';
import { grainText, recordText } from './ui/CropsRecordPanel';

test.each([
  [1, true, '您抢夺玩家 <b>|C:1&T:a,大获全胜', '+100'],
  [1, false, '您抢夺玩家 <b>|C:1&T:a,不幸落败', '100'],
  [2, true, '您受到玩家 <b>|C:1&T:a 的抢夺,大获全胜', '+100'],
  [2, false, '您受到玩家 <b>|C:1&T:a 的抢夺,不幸落败', '-100'],
])('a robbery of kind %i, won: %s, is told with the name as it is written', (robtype, win, text, grain) => {
  const record = { robtype, win, name: '<b>|C:1&T:a', score: 100 };
  // The text may be split into several runs, so they are joined before comparing.
  const shown = TextFlowMaker.generateTextFlow(recordText(record)).map((run) => run.text);
  expect([shown.join(''), grainText(record)]).toEqual([text, grain]);
});
