import { FightType } from '../../battle/constants/FightType';
import { label } from '../../engine/ui/parts';
import { skinned } from '../../engine/ui/skin';
import { ResultBasePanel } from './ResultBasePanel';
import { resultSkin } from './resultSkin';

const forPoints: readonly (FightType | undefined)[] = [FightType.NightPk, FightType.NightBoss];

const WorldBossResultSkin = resultSkin(
  'WorldBossResultSkin',
  'ui_js_zhandoujieshu',
  label('lb', { text: '本次造成伤害', look: 'heading' }),
  label('hurtLabel', { look: 'title', size: 44 }),
);

/** What the player has dealt to a boss whom many fight, or the points for it. */
export class WorldResultPanel extends skinned(ResultBasePanel, WorldBossResultSkin) {
  override OnOpen(value = 0, close?: () => void, kind?: FightType): void {
    this.AddClick(this.clsoeBg, this.CloseSelf);
    this.lb.text = forPoints.includes(kind) ? '本次获得积分' : '本次造成伤害';
    this.hurtLabel.text = String(Math.abs(value));
    this.begin(close, 5, true);
  }
}
