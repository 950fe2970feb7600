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
  column('Win', { align: 'center' }, label({ text: '首领已被击败', look: 'title' })),
  column('Faild', { align: 'center' }, label({ text: '首领已逃走', look: 'title' })),
  label({ text: '累计伤害', look: 'heading' }),
  label('hurtLabel', { look: 'title', size: 44 }),
);

/** The end of the battle against the world boss, for everyone. */
export class WorldFinalResultPanel extends skinned(ResultBasePanel, WorldBossFinalResultSkin) {
  override OnOpen(_value?: unknown, close?: () => void, isWin = false): void {
    this.closeOnTap();
    this.Win.visible = this.Win.includeInLayout = isWin;
    this.Faild.visible = this.Faild.includeInLayout = !isWin;
    this.hurtLabel.text = CommonUtils.overLength(GG.BossModel.MyDamage);
    this.begin(close, 5);
  }
}
