import { group } from '../../../engine/ui/Group';
import { rowList } from '../../../engine/ui/List';
import { image, label } from '../../../engine/ui/parts';
import type { SkinNode } from '../../../engine/ui/skin';
import { popupSkin } from '../../../ui/framework/PopupView';
import { ItemBaseNotName } from '../../../ui/widgets/item/itemVariants';

/** Where the button stands, and what takes its place. */
export const actionPlace = { horizontalCenter: 0, verticalCenter: 0 } as const;

/**
 * The skin of a popup that rewards something outside the game: its picture, what is to be done, the rewards, and a
 * place for the button.
 */
export const actionSkin = <C extends SkinNode[]>(
  name: string,
  { title, picture, text }: Record<'title' | 'picture' | 'text', string>,
  ...action: C
) =>
  popupSkin(
    name,
    { title, gap: 20 },
    image({ source: picture, width: 556, height: 190 }),
    label({ text, look: 'body', width: 520, textAlign: 'center', lineSpacing: 6 }),
    rowList('itemList', { itemRenderer: ItemBaseNotName, gap: 12 }),
    group({ width: 520, height: 72 }, ...action),
  );
