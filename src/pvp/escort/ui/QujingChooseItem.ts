import { MoneyConst } from '../../../core/money/MoneyConst';
import { GG } from '../../../core/registry/GG';
import { Component } from '../../../engine/ui/Component';
import { row } from '../../../engine/ui/Group';
import { image, label } from '../../../engine/ui/parts';
import { part, skin, skinned } from '../../../engine/ui/skin';
import { pictures } from '../../../engine/ui/theme';
import { whole } from '../../../ui/framework/skinParts';
import { ItemBase } from '../../../ui/widgets/item/ItemBase';
import { itemBaseNotName } from '../../../ui/widgets/item/itemVariants';
import type { ConvoyKind } from '../tables';

const small = { scaleX: 0.84, scaleY: 0.84 } as const;

const QujingChooseItemSkin = skin(
  'QujingChooseItemSkin',
  { width: 616, height: 104 },
  image({ source: pictures.row, ...whole }),
  image('imgChosen', { source: pictures.rowChosen, visible: false, ...whole }),
  image('imgIcon', { x: 20, width: 84, height: 84, verticalCenter: 0 }),
  label('lbName', { look: 'heading', x: 128, verticalCenter: 0, wordWrap: false }),
  row({ right: 20, verticalCenter: 0, gap: 12 }, itemBaseNotName('reward0', small), itemBaseNotName('reward1', small)),
);

/** A quality of convoys: what they bring, and whether the player's is one of them. */
export class QujingChooseItem extends skinned(Component, QujingChooseItemSkin) {
  private _quality = 0;

  SetItemData({ quality, name, icon, reward, expval }: ConvoyKind): void {
    this._quality = quality;
    const { Baseexp = 0 } = GG.Config.EscortExpConfig[GG.actorModel.level] ?? {};
    this.reward0.data = reward[0];
    this.reward1.data = { type: 0, id: MoneyConst.exp, count: Math.floor(Baseexp * expval) };
    this.lbName.text = name;
    this.lbName.textColor = ItemBase.GetHSGradeColor(quality - 1);
    this.imgIcon.source = icon;
  }

  SetChooseState(quality: number): void {
    this.imgChosen.visible = quality === this._quality;
  }
}

export const qujingChooseItem = part(QujingChooseItem);
