/*
 * Page on which a piece of the bag is picked and handed to a preview of its rebirth. The choice
 * travels by message: a tap on the frame opens the chooser, whose row dispatches
 * HERO_BEREBORN_CHOOSE with the piece, and the page stores and draws it. The rebirth is not
 * requested here, but from the preview, which gets the piece and the price. HERO_BEREBORN then
 * empties the page for the next choice.
 */
import { MessageDef } from '../../../../core/events/MessageDef';
import { MoneyConst } from '../../../../core/money/MoneyConst';
import { GG } from '../../../../core/registry/GG';
import { column, group, row } from '../../../../engine/ui/Group';
import { image, label } from '../../../../engine/ui/parts';
import { skinned } from '../../../../engine/ui/skin';
import type { ItemData } from '../../../../shared/items/ItemData';
import { BaseView } from '../../../../ui/framework/BaseView';
import { inMiddle } from '../../../../ui/framework/growing';
import { pageSkin } from '../../../../ui/framework/pageSkin';
import { generalStarLevel } from '../../../../ui/widgets/heads/GeneralStarLevel';
import { ItemBase } from '../../../../ui/widgets/item/ItemBase';
import { itemIcon } from '../../../../ui/widgets/item/ItemIcon';
import { priceIcon } from '../../../../ui/widgets/price/PriceIcon';
import { dottedButton } from '../../../../ui/widgets/small/dottedButtons';
import { panel } from '../../../../ui/widgets/small/panel';
import { shownLevels } from '../../rebirth';
import type { EquipmentHost } from './EquipmentHost';

const HeroEquipBerebornSkin = pageSkin(
  'HeroEquipBerebornSkin',
  ...inMiddle(
    0,
    1000,
    panel(
      { x: 60, y: 70, width: 600, height: 480 },
      group(
        'btnPiece',
        { width: 190, height: 190, horizontalCenter: 0, y: 60, touchEnabled: true, touchChildren: false },
        image({ source: 'ui_beibao_di', left: 0, right: 0, top: 0, bottom: 0 }),
        image('imgAdd', { source: 'ui_tyzy_jiahao', width: 70, height: 70, horizontalCenter: 0, verticalCenter: 0 }),
        itemIcon('pieceIcon', { horizontalCenter: 0, verticalCenter: 0, scaleX: 1.9, scaleY: 1.9 }),
      ),
      column(
        'gpPiece',
        { gap: 12, align: 'center', horizontalCenter: 0, y: 280 },
        label('labName', { look: 'title', wordWrap: false }),
        row({ gap: 40 }, label('labStrengthen', { wordWrap: false }), label('labRefine', { wordWrap: false })),
        generalStarLevel('stars'),
      ),
      label('labHint', { text: '点击选择需要重生的装备', look: 'note', horizontalCenter: 0, y: 300 }),
    ),
    label({ text: '重生返还强化、精炼、升星所耗的材料', look: 'note', horizontalCenter: 0, y: 590 }),
    priceIcon('price', { horizontalCenter: 0, y: 650 }),
    dottedButton('btnRebirth', { label: '重生', width: 260, height: 70, horizontalCenter: 0, y: 716 }),
  ),
);

/** Turns a piece of the bag back into what was spent on it. */
export class HeroEquipBereborn extends skinned(BaseView, HeroEquipBerebornSkin) {
  static override ICON = 'wj_zbcs';
  static override NAME = '重生';
  static override TITLE = '装备重生';

  declare readonly mContext: EquipmentHost;
  /**
   * The chosen piece. While it is undefined the page shows the plus sign and the hint, and the
   * button only gives a tip.
   */
  private _piece: ItemData | undefined;

  override OnOpen(): void {
    this.observe(MessageDef.HERO_BEREBORN_CHOOSE, this._choose);
    // Wrapped in a function of its own, so that whatever the message may carry is dropped and
    // cannot be taken for a chosen piece.
    this.observe(MessageDef.HERO_BEREBORN, () => this._choose(undefined));
    this.AddClick(this.btnPiece, () => GG.ViewManager.open('HeroEquipBerebornChoose'));
    this.AddClick(this.btnRebirth, this._preview);
    // Each opening begins without a piece, so a choice from an earlier visit, which may have left
    // the bag since, is not shown again.
    this._choose(undefined);
  }

  UpdateContent(): void {
    const { _piece: piece } = this;
    // Plus sign and hint are the exact opposite of icon and texts below: one pair shows at a time,
    // since they share the same room in the panel.
    this.imgAdd.visible = this.labHint.visible = !piece;
    this.pieceIcon.visible = this.gpPiece.visible = piece !== undefined;
    this.price.type = MoneyConst.yuanbao;
    this.price.price = this._needed;
    this.price.setMyCount(GG.actorModel.GetNum(MoneyConst.yuanbao));
    // Price and places are brought up to date even with nothing chosen, which is why the way out
    // for an empty page comes only after them.
    this.mContext.showPlaces?.();
    if (!piece) return;
    const { strengthen, refine, star } = shownLevels(piece.attrs);
    this.pieceIcon.setData(piece.itemConfig);
    this.labName.text = piece.itemConfig.name;
    ItemBase.SetColor(this.labName, piece.itemConfig.quality);
    this.labStrengthen.text = `强化 ${strengthen}级`;
    this.labRefine.text = `精炼 ${refine}阶`;
    this.stars.StarLv = star;
  }

  private get _needed(): number {
    // Without the config the price counts as 0.
    return GG.Config.workoutBaseConfig?.berborn ?? 0;
  }

  private _choose(piece: ItemData | undefined): void {
    // Stored before UpdateContent is followed, because that takes the piece from this field and
    // not as an argument.
    this._piece = piece;
    this.follow(this.UpdateContent);
  }

  private _preview(): void {
    // The price goes along, so the preview shows and checks the same amount that stands on this
    // page.
    if (this._piece) GG.ViewManager.open('HeroEquipBerebornReward', this._piece, this._needed);
    else GG.UserTips.InfoTip('请选择需要重生的装备');
  }
}
