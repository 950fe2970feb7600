/*
 * Draws one profession in the list of the experience pool and asks the model to raise its level.
 * The data is only the configured row; whether the profession is active, its level and the
 * experience for the next one are read through the getters. An inactive profession shows just a
 * note, an active one shows either the cost with its button or the mark for the top level.
 */
import { GG } from '../../../core/registry/GG';
import { StringUtils } from '../../../core/text/StringUtils';
import { TextFlowMaker } from '../../../core/text/TextFlowMaker';
import { group } from '../../../engine/ui/Group';
import { image, label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { whole } from '../../../ui/framework/skinParts';
import { Color } from '../../../ui/widgets/Color';
import { dottedButton } from '../../../ui/widgets/small/dottedButtons';
import { expForNext } from '../classChangeRules';
import type { ProfessionRow } from '../tables';

const ZhuanZhiUpgradeItemSkin = skin(
  'ZhuanZhiUpgradeItemSkin',
  { width: 592, height: 110 },
  image('imgBg', whole),
  group(
    'gpOpen',
    whole,
    image('imgName', { x: 24, y: 16 }),
    label('lbLevel', { look: 'heading', x: 28, y: 70, wordWrap: false }),
    group(
      'gpCost',
      whole,
      label('lbCost', { x: 150, verticalCenter: 0, wordWrap: false }),
      dottedButton('btnUp', { label: '升级', minWidth: 0, width: 146, right: 20, verticalCenter: 0 }),
    ),
    label('lbTop', { text: '已满级', look: 'heading', right: 60, verticalCenter: 0, wordWrap: false }),
  ),
  label('gpClose', { text: '未激活', look: 'note', horizontalCenter: 0, verticalCenter: 0, wordWrap: false }),
);

/** A profession, and what its next level takes from the pool. */
export class ZhuanZhiUpgradeItem extends skinned(ItemRenderer<ProfessionRow>, ZhuanZhiUpgradeItemSkin) {
  protected override addEvents(): void {
    this.AddClick(this.btnUp, this._rise);
  }

  protected override dataChanged(): void {
    const { namepic, namepic1 } = this.data;
    const info = this._info;
    const isAct = info?.isAct ?? false;
    const needed = this._needed;
    this.gpOpen.visible = isAct;
    this.gpClose.visible = !isAct;
    this.imgBg.source = isAct ? namepic1 : 'ui_zz_jyc_weikaiqi';
    this.imgName.source = namepic;
    this.lbLevel.text = `Lv.${info?.curLevel ?? 0}`;
    // An undefined cost means that there is no next level, so the cost group gives way to lbTop.
    // The return below then leaves the cost text untouched, which does no harm while its group is
    // hidden.
    this.gpCost.visible = needed !== undefined;
    this.lbTop.visible = needed === undefined;
    if (needed === undefined) return;
    // The exact amount is enough: a pool of 500 pays for a cost of 500, which turns the number
    // green and shows the red point.
    const isEnough = GG.ZhuanZhiModel.curExpBallValue >= needed;
    const cost = StringUtils.addColor(needed, isEnough ? Color.GreenColor : Color.OrangeColor);
    this.lbCost.textFlow = TextFlowMaker.generateTextFlow(`消耗${cost}经验`);
    this.btnUp.redPoint.visible = isEnough;
  }

  private get _info() {
    return GG.ZhuanZhiModel.GetZhuanZhiInfo(this.data.id);
  }

  /**
   * A profession without info counts as level 0, so a cost may be worked out for it although
   * gpOpen hides the result.
   */
  private get _needed(): number | undefined {
    return expForNext(GG.Config.zyExpConfig, this._info?.curLevel ?? 0);
  }

  private _rise(): void {
    // The cost and the pool are read again at the tap, as either may have changed since the draw.
    // The test matches the one behind the red point.
    const needed = this._needed;
    if (needed === undefined) return;
    if (GG.ZhuanZhiModel.curExpBallValue < needed) GG.UserTips.InfoTip('经验不足!');
    else GG.ZhuanZhiModel.SendLevel(this.data.id);
  }
}
