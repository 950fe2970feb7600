import type { Group } from '../../engine/ui/Group';
import { reuseLines } from './attr/reuseLines';
import { TopShowItem } from './price/TopShowItem';

export class TopShowItemsUtil {
  /** Fills a currency bar with one entry for each item. */
  static SetItems(entries: readonly { type: number; id: number }[], container: Group | undefined): void {
    if (!container) return;
    reuseLines(container, entries.length, TopShowItem).forEach((item, index) => {
      item.data = entries[index];
    });
  }
}
