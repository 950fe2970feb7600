import { ItemType } from '../../src/items/constants/itemKinds';
import type { SignName } from '../pictures/kinds';
import type { Sample } from '../types';

export type Items = Sample<'ItemConfig'>;
export type Item = Items[string];

/** A row of the item table with its key. What is not told is an ordinary material with a picture of its own. */
export const row = (id: number, name: string, quality: number, desc: string, more: Item = {}): [number, Item] => [
  id,
  { id, name, quality, desc, icon: String(id), type: ItemType.MATERIAL, level: 0, ...more },
];

/** Numbers of the picture colours that fit the qualities. */
const colors = [7, 1, 2, 3, 4, 0, 6, 5];

/** The name of a picture: a thing or symbol in the colour of a quality. */
export const pictureOf = (thing: SignName, quality: number): string => `${thing}_${colors[quality]}`;
