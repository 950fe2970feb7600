/*
 * Supplies the parts of a weekly reward page and fills them from GG.QZDBModel. A skin spreads
 * weekParts, and its view passes itself to showWeek.
 */
import { GG } from '../../../../core/registry/GG';
import type { Label } from '../../../../engine/ui/Label';
import { type List, list } from '../../../../engine/ui/List';
import { label } from '../../../../engine/ui/parts';
import { scroller } from '../../../../engine/ui/Scroller';
import { timeLeft, weekRows } from '../week';
import { QZDBWeekItem } from './QZDBWeekItem';

/** The rewards for what was spent in the week, for the skins of pages in popups. */
export const weekParts = [
  label('consume', { look: 'heading', x: 12, y: 12, wordWrap: false }),
  label('time', { look: 'note', x: 12, y: 50, wordWrap: false }),
  scroller({ x: 12, y: 84, width: 572, height: 616 }, list('list', { itemRenderer: QZDBWeekItem, gap: 8 })),
] as const;

/**
 * These names have to match the ones given to the parts above.
 */
interface WeekParts {
  readonly consume: Label;
  readonly time: Label;
  readonly list: List;
}

/**
 * Keeps nothing between calls, so it has to run again after each change of the model.
 */
export function showWeek({ consume, time, list }: WeekParts): void {
  consume.text = `累计消耗元宝：${GG.QZDBModel.consume}`;
  time.text = timeLeft();
  list.dataProvider = weekRows();
}
