import type { Sproto } from '../net/schema';
import { ItemBaseData } from './ItemBaseData';

/** Something in the bag. */
export class ItemData extends ItemBaseData {
  /** Server seconds; 0 without an end. */
  invalidtime = 0;
  /** From when a paid gift can be opened, in server seconds. */
  beginusetime = 0;

  override parser(record: Sproto['item_data'] | undefined): void {
    super.parser(record);
    this.invalidtime = record?.invalidtime ?? 0;
    this.beginusetime = record?.beginusetime ?? 0;
  }
}
