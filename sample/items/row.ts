import { ItemType } from '../../src/items/constants/itemKinds';
import { ItemConst } from '../../src/ui/widgets/item/ItemConst';
import type { SignName } from '../pictures/kinds';
import type { Sample } from '../types';

export type Items = Sample<'ItemConfig'>;
export type Item = Items[string];

/** A row of the item table with its key. What is not told is an ordinary material with a picture of its own. */
export function row(id: number, name: string, quality: number, desc: string, more: Item = {}): [number, Item] {
  const { type = ItemType.MATERIAL } = more;
  // Some kinds show their rank on the icon.
  const level = ItemConst.ITEM_SHOW_RANK_TYPE.has(type) ? 1 : 0;
  return [id, { id, name, quality, desc, icon: String(id), type, level, ...more }];
}

/** Numbers of the picture colours that fit the qualities. */
const colors = [7, 1, 2, 3, 4, 0, 6, 5];

/** The name of a picture: a thing or symbol in the colour of a quality. */
export const pictureOf = (thing: SignName, quality: number): string => `${thing}_${colors[quality]}`;
