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
  label({ text: '对首领累计伤害', look: 'heading' }),
  label('hurtLabel', { look: 'title', size: 44 }),
);

/** The end of a battle once the world boss has fallen: the last one against him, or one over his boxes. */
export class WorldFinalResultPanel extends skinned(ResultBasePanel, WorldBossFinalResultSkin) {
  override OnOpen(_value?: unknown, close?: () => void, isWin = false): void {
    this.closeOnTap();
    this.Win.visible = this.Win.includeInLayout = isWin;
    this.Faild.visible = this.Faild.includeInLayout = !isWin;
    this.hurtLabel.text = CommonUtils.overLength(GG.BossModel.MyDamage);
    this.begin(close, 5);
  }
}
