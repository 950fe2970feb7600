import { CommonUtils } from '../../core/helpers/CommonUtils';
import { GG } from '../../core/registry/GG';
import { column } from '../../engine/ui/Group';
import { label } from '../../engine/ui/parts';
import { skinned } from '../../engine/ui/skin';
import { ResultBasePanel } from './ResultBasePanel';
import { resultSkin } from './resultSkin';

const WorldBossFinalResultSkin = resultSkin(
  'WorldBossFinalResultSkin',
  'ui_js_zhandoujieshu',
  column('Win', { align: 'center' }, label({ text: '挑战成功', look: 'title' })),
  column('Faild', { align: 'center' }, label({ text: '挑战失败', look: 'title' })),
  label('lbKind', { look: 'heading' }),
  label('hurtLabel', { look: 'title', size: 44 }),
);

/** The end of a battle once the world boss has fallen: the last one against him, or one over his boxes. */
export class WorldFinalResultPanel extends skinned(ResultBasePanel, WorldBossFinalResultSkin) {
  override OnOpen(_damage?: number, close?: () => void, isWin = false): void {
    this.closeOnTap();
    this.Win.visible = this.Win.includeInLayout = isWin;
    this.Faild.visible = this.Faild.includeInLayout = !isWin;
    const { isAfterBoxes } = GG.BoPvPModel;
    this.lbKind.text = isAfterBoxes ? '持有宝箱' : '对首领累计伤害';
    this.hurtLabel.text = CommonUtils.overLength(isAfterBoxes ? GG.BossModel.ownBoxes : GG.BossModel.MyDamage);
    this.begin(close, 5);
  }
}
