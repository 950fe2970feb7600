import type { Container } from '../../engine/display/Container';
import { TopShowItem } from './price/TopShowItem';

export class TopShowItemsUtil {
  /** Fills a currency bar with one entry for each item. */
  static SetItems(entries: readonly { type: number; id: number }[], container: Container | undefined): void {
    if (!container) return;
    container.removeChildren();
    for (const entry of entries) {
      const item = new TopShowItem();
      item.data = entry;
      container.addChild(item);
    }
  }
}
