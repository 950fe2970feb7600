import { ResDataPath } from '../../../assets/ResDataPath';
import { GG } from '../../../core/registry/GG';
import { Component } from '../../../engine/ui/Component';
import { group } from '../../../engine/ui/Group';
import { image, label } from '../../../engine/ui/parts';
import { part, skin, skinned } from '../../../engine/ui/skin';
import { whole } from '../../../ui/framework/skinParts';
import { itemIcon } from '../../../ui/widgets/item/ItemIcon';
import { loopingEffect } from '../../../ui/widgets/small/LoopingEffect';
import { delayOf } from '../bookRules';

const line = { horizontalCenter: 0, wordWrap: false } as const;

const NewDunShuWearItemSkin = skin(
  'NewDunShuWearItemSkin',
  { width: 190, height: 180, touchEnabled: true, touchChildren: false },
  label('lbPosition', { look: 'heading', y: 0, ...line }),
  group(
    'gpBook',
    { width: 90, height: 90, horizontalCenter: 0, y: 44 },
    itemIcon('frame'),
    image('imgBook', { left: 8, right: 8, top: 8, bottom: 8 }),
    image('imgAdd', { source: 'ui_tyzy_jiahao', width: 40, height: 40, horizontalCenter: 0, verticalCenter: 0 }),
    loopingEffect('effect', whole),
  ),
  label('lbDelay', { look: 'note', y: 148, ...line }),
);

/** A slot for a book that goes into battle. */
export class NewDunShuWearItem extends skinned(Component, NewDunShuWearItemSkin) {
  /** 0 for an empty slot. Slots count from 1, and each waits for those before it. */
  SetItemInfo(id: number, slot: number): void {
    const { quality = 0, icon, pic } = GG.Config.newdunshuListConfig[id] ?? {};
    this.frame.SetQuality(quality);
    this.imgAdd.visible = !id;
    this.imgBook.source = icon && ResDataPath.GetItemFullPath(icon);
    this.setPosName(String(slot));
    this.setCd(delayOf(GG.Config.newdunshuBaseConfig, slot));
    this.setShowEff(GG.NewDunShuModel.GetNewDSInfo(id) && pic);
  }

  /** Replaces the slot's number by a text. */
  setPosName(text: string): void {
    this.lbPosition.text = text;
  }

  /** When its skill is used first. */
  setCd(seconds: number): void {
    this.lbDelay.text = `战斗开始${seconds}秒释放`;
  }

  /** Shows an effect around the book, which cannot be removed again. */
  setShowEff(name: string | undefined): void {
    this.effect.show(name);
  }
}

export const newDunShuWearItem = part(NewDunShuWearItem);
