/*
 * Checks both sides of the limit: 20 free places pass without a question, while 19 refuse and ask.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { type Question, setDialogs } from '../../core/registry/dialogs';
import { GG } from '../../core/registry/GG';
import { BagFullTipsPanel } from './BagFullTipsPanel';

test('a bag without room leads to the smelter', () => {
  const asked: Question[] = [];
  const open = vi.fn();
  let room = 20;
  setDialogs({ ask: (question) => asked.push(question) });
  onTestFinished(() => setDialogs());
  Object.assign(GG, { UserBag: { getSurplusCount: () => room }, ViewManager: { open } });
  expect([BagFullTipsPanel.Open(), asked]).toEqual([true, []]);
  room = 19;
  expect(BagFullTipsPanel.Open()).toBe(false);
  // The fake dialog only records the question, so the test has to confirm it by hand.
  asked[0]!.onConfirm!();
  expect(open).toHaveBeenCalledWith('SmeltEquipPanel');
});
