import { ItemConfig } from '../../../config/ItemConfig';
import type { RewardEntry } from '../../../core/helpers/Util';
import { GG } from '../../../core/registry/GG';
import { grid } from '../../../engine/ui/Group';
import { progressBar } from '../../../engine/ui/ProgressBar';
import { skinned } from '../../../engine/ui/skin';
import { TagType } from '../../../redpoint/constants/TagType';
import { sum } from '../../../shared/growth/attributeSums';
import { stepBox } from '../../../shared/growth/StepBox';
import { inMiddle } from '../../../ui/framework/growing';
import { pageSkin } from '../../../ui/framework/pageSkin';
import { panel } from '../../../ui/widgets/small/panel';
import type { GeneralSoulInfo } from '../GeneralSoulInfo';
import type { GeneralSoulRow } from '../tables';
import { soulFigure } from './SoulFigure';
import { GrownSoulPage, SoulPage } from './SoulPage';

const GeneralSoulUpStarSkin = pageSkin(
  'GeneralSoulUpStarSkin',
  ...inMiddle(
    200,
    680,
    soulFigure('figure', { y: 234 }),
    panel(
      { x: 12, y: 686, width: 696, height: 130 },
      grid('gpCurrent', { columns: 2, horizontalGap: 36, verticalGap: 8, horizontalCenter: 0, y: 22 }),
    ),
    progressBar('bar', { width: 560, height: 32, horizontalCenter: 0, y: 854 }),
    stepBox('step', { x: 12, y: 926, text: '升星' }),
  ),
);

/** Stars of a soul. */
export class GeneralSoulUpStarPanel extends skinned(GrownSoulPage, GeneralSoulUpStarSkin) {
  static override NAME = '升星';
  static override TAG = TagType.GeneralSoulUpStar;

  override OnOpen(): void {
    this.btns = [this.step.btnUp];
    super.OnOpen();
  }

  override GetCost(): readonly RewardEntry[] {
    return this.soul?.GetUpStarCost() ?? [];
  }

  override SendAdvance(): void {
    GG.GeneralSoulModel.SendUpStar(SoulPage.soul);
  }

  protected override showGrown(row: GeneralSoulRow, soul: GeneralSoulInfo): void {
    const isMax = soul.IsMaxUpStarLevel();
    const { exp = 0, proexp = 0 } = soul.GetUpStarConfig() ?? {};
    const others = sum(row.atter, soul.GetUpLevelAttrs());
    const now = sum(others, soul.GetUpStarAttrs());
    const power = ItemConfig.CalcAttrScoreValue(now);
    this.figure.show(row, `${row.name} 强化+${soul.castLv}`, power, soul.starLv);
    const next = isMax ? [] : sum(others, soul.GetUpStarAttrs(true));
    this.SetGroupAttrs(this.gpCurrent, { curAttrs: now, nextAttrs: next });
    this.bar.visible = !isMax;
    this.bar.maximum = proexp;
    this.bar.value = exp * soul.starExp;
    this.step.show(isMax ? undefined : soul.GetUpStarCost()?.slice(0, 1));
  }
}
