/*
 * Shows the stage of awakening of a worn piece, its attributes now and at the next stage, and the
 * price, and asks the server for that stage on a tap. What is drawn derives from the piece each
 * time `showPiece` runs; the tap only sends a request and leaves the display as it is.
 */
import { Checker } from '../../../core/checks/Checker';
import { GG } from '../../../core/registry/GG';
import { button } from '../../../engine/ui/Button';
import { column } from '../../../engine/ui/Group';
import { rowList } from '../../../engine/ui/List';
import { image, label } from '../../../engine/ui/parts';
import { skinned } from '../../../engine/ui/skin';
import { sum } from '../../../shared/growth/attributeSums';
import { showSteps } from '../../../shared/items/attributeSteps';
import { popupSkin } from '../../../ui/framework/PopupView';
import { away } from '../../../ui/framework/skinParts';
import { GeneralAttributeUp3 } from '../../../ui/widgets/attr/GeneralAttributeUp';
import { itemIcon } from '../../../ui/widgets/item/ItemIcon';
import { ItemRightCorner } from '../../../ui/widgets/item/itemVariants';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import { awakeCost } from '../pieceSteps';
import { idOf } from '../placeStrength';
import { WornPiecePopup } from './WornPiecePopup';

const GeneralEquipAwakeSkin = popupSkin(
  'GeneralEquipAwakeSkin',
  { title: '觉醒' },
  itemIcon('icon'),
  label('labStage', { look: 'heading' }),
  column('attrs', { gap: 10 }),
  rowList('costs', { itemRenderer: ItemRightCorner, gap: 16 }),
  button('btnAwake', { label: '觉醒', width: 220, height: 70 }),
  image('imgMax', { source: 'ui_tyzy_yimanji', ...away }),
);

/** Awakens a piece. */
export class GeneralEquipAwakePanel extends skinned(WornPiecePopup, GeneralEquipAwakeSkin) {
  override OnOpen(position?: number, slot?: number): void {
    super.OnOpen(position, slot);
    this.AddClick(this.btnAwake, this._awake);
  }

  protected override showPiece(): void {
    super.showPiece();
    const id = idOf(this.piece);
    const { shengjie: stage = 0 } = this.piece.item?.attrs ?? {};
    const stages = GG.Config.herostrengShengjieConfig?.[id];
    const own = GG.HeroEquipModel.GetHeroEquipBaseAttr(id);
    // Undefined at the last stage and for pieces without rows; the comparison then has no second
    // side.
    const next = stages?.[stage + 1];
    // A stage's row replaces the one before it and is not added to it. With 10 of its own, 5 at
    // this stage and 8 at the next, a piece shows 15 and 18.
    showSteps(
      this.attrs,
      sum(own, stages?.[stage]?.strengthenpro),
      next && sum(own, next.strengthenpro),
      GeneralAttributeUp3,
    );
    // The lines exist only once `showSteps` has run, and the cast holds because it was given this
    // same class.
    for (const line of this.attrs.children) (line as GeneralAttributeUp3).imgUp.rotation = 90;
    this.labStage.text = stage ? `觉醒T${stage}` : '未觉醒';
    const cost = awakeCost(GG.Config, this.piece);
    // `awakeCost` turns an empty price into undefined, so the button and the mark for the end
    // never show together.
    this.costs.dataProvider = cost ?? [];
    for (const part of [this.costs, this.btnAwake]) UIHelper.SetVisible(part, cost !== undefined);
    UIHelper.SetVisible(this.imgMax, !cost);
  }

  private _awake(): void {
    // The price is worked out again on the tap, since the bag or the piece may have changed after
    // drawing.
    if (!Checker.Datas(awakeCost(GG.Config, this.piece), true, true)) return;
    GG.HeroEquipModel.SendEquipAwake(this.position, this.slot);
  }
}
