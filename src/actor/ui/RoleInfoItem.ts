import { itemPicture } from '../../assets/itemPicture';
import { ResDataPath } from '../../assets/ResDataPath';
import { GG } from '../../core/registry/GG';
import { image, label } from '../../engine/ui/parts';
import { skin, skinned } from '../../engine/ui/skin';
import { ItemRenderer } from '../../ui/framework/ItemRenderer';
import { redPoint } from '../../ui/framework/skinParts';
import type { WindowName } from '../../ui/framework/windows';

/** A way from the role page to a window. */
export interface RoleInfoEntry {
  icon: string;
  name: string;
  redPoint: boolean;
  win: WindowName;
}

const cards: readonly [item: number, win: WindowName][] = [
  [8051, 'ChangedRoleNamePanel'],
  [8052, 'ChangedRoleSexPanel'],
];

/** The cards that change the role itself, as far as the player has them. */
export function cardEntries(): RoleInfoEntry[] {
  const held = cards.filter(([item]) => GG.UserBag.GetCount(item));
  return held.map(([item, win]) => ({
    icon: itemPicture(item),
    name: GG.GetItem(item)?.name ?? '',
    redPoint: false,
    win,
  }));
}

const cardQuality = 4;

const RoleInfoItemSkin = skin(
  'RoleInfoItemSkin',
  { width: 88, height: 96 },
  image({ source: ResDataPath.GetItemQualityName(cardQuality), width: 68, height: 68, horizontalCenter: 0, top: 0 }),
  image('iconDisplay', { width: 54, height: 54, horizontalCenter: 0, top: 7 }),
  label('labelDisplay', { look: 'number', horizontalCenter: 0, bottom: 2, wordWrap: false }),
  redPoint({ right: 6, top: -4 }),
);

export class RoleInfoItem extends skinned(ItemRenderer<RoleInfoEntry>, RoleInfoItemSkin) {
  protected override dataChanged(): void {
    this.iconDisplay.source = this.data.icon;
    this.labelDisplay.text = this.data.name;
    this.redPoint.visible = this.data.redPoint;
  }
}
