import { image } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { redPoint } from '../../../ui/framework/skinParts';

const RechargeBtnItemSkin = skin(
  'RechargeBtnItemSkin',
  { width: 88, height: 88 },
  image('icon', { width: 80, height: 80, horizontalCenter: 0, verticalCenter: 0 }),
  redPoint({ right: 0, top: 0 }),
);

interface IconEntry {
  id: number;
  icon: string;
  /** Tells whether something waits behind the icon. */
  cls?: { CheckRedPoint?(id: number): boolean };
}

/** A button of a list that shows nothing but its picture. */
export class RechargeBtnItem extends skinned(ItemRenderer<IconEntry>, RechargeBtnItemSkin) {
  protected override dataChanged(): void {
    const { id, icon, cls } = this.data;
    this.icon.source = icon;
    this.redPoint.visible = cls?.CheckRedPoint?.(id) ?? false;
  }
}

export class FuliBtnItem extends RechargeBtnItem {}
