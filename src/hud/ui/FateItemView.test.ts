import { expect, it } from 'vitest';
import { setTables } from '../../config/testing';
import { noteChange } from '../../core/events/reads';
import { followModel, GG } from '../../core/registry/GG';
import { startUi } from '../../ui/testing';
import { FateItemView } from './FateItemView';

/** Opens the strip over three announcements, of which some are locked and some rewards taken. */
function open(locked: number[], taken: number[]) {
  const ui = startUi();
  const rows = [1, 2, 3].map((index) => ({ index, des1: `功能${index}`, tips: '', pid: index }));
  setTables({ FuncNoticeConfig: Object.fromEntries(rows.map((row) => [row.index, row])) });
  const isOpen = ({ index }: { index: number }) => !locked.includes(index);
  followModel('FuncOpenModel', {
    openFuncList: { getList: () => rows.filter((row) => !isOpen(row)).reverse() },
    isOpen,
    canTake: (row: { index: number }) => isOpen(row) && !taken.includes(row.index),
    mFuncGetRewards: taken,
  });
  const strip = ui.stage.show(new FateItemView());
  strip.DoOpen();
  const shown = () => [strip.upper, strip.lower].find(({ y }) => y === 0)!.labName.text;
  return { ui, strip, shown };
}

it('names what is still locked, one after the other', () => {
  const { ui, strip, shown } = open([2, 3], [1]);
  const names = [0, 1, 2].map(() => {
    const name = shown();
    ui.stage.pass(3020);
    ui.stage.pass(640);
    return name;
  });
  expect(names).toEqual(['功能2', '功能3', '功能2']);
  expect(strip.redPoint.visible).toBe(false);
  strip.DoClose();
});

it('stays with the last one while a reward waits, and hides after that', () => {
  const taken = [1, 2];
  const { ui, strip, shown } = open([], taken);
  expect([strip.visible, shown(), strip.redPoint.visible]).toEqual([true, '功能3', true]);
  taken.push(3);
  noteChange(GG.FuncOpenModel);
  ui.advance(50);
  expect(strip.visible).toBe(false);
});
