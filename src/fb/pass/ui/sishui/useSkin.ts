import { Component } from '../../../../engine/ui/Component';
import { label } from '../../../../engine/ui/parts';
import { part, type SkinNode, skin, skinned } from '../../../../engine/ui/skin';
import { popupSkin } from '../../../../ui/framework/PopupView';
import { itemIcon } from '../../../../ui/widgets/item/ItemIcon';
import { panel } from '../../../../ui/widgets/small/panel';
import { yesNoButtons } from '../../../../ui/widgets/small/yesNoButtons';

const UsedThingSkin = skin(
  'UsedThingSkin',
  { width: 500, height: 134 },
  panel({ left: 0, right: 0, top: 0, bottom: 0 }),
  itemIcon('icon', { x: 22, verticalCenter: 0 }),
  label('lbName', { look: 'heading', x: 134, y: 24, wordWrap: false }),
  label('lbText', { x: 134, y: 64, width: 344, lineSpacing: 6 }),
);

/** Something that is no item of the bag, with its name and what it does. */
class UsedThing extends skinned(Component, UsedThingSkin) {
  show(name: string, text: string, icon: string, quality: number): void {
    this.lbName.text = name;
    this.lbText.text = text;
    this.icon.setItemImg(icon);
    this.icon.SetQuality(quality);
  }
}

const usedThing = part(UsedThing);

/** The skin of a popup that asks whether to use something. More parts come before its buttons. */
export const useSkin = <C extends SkinNode[]>(name: string, ...more: C) =>
  popupSkin(name, { title: '使用道具', width: 564 }, usedThing('thing'), ...more, yesNoButtons);
