import type { Sproto } from '../../../net/schema';
import { GangBossRankItemPanel } from '../../../shared/ranks/GangBossRankItemPanel';
import { RankPage } from '../../../shared/ranks/RankPage';

/** Somebody's damage, to the last point. */
export class HurtBossRecordItem extends GangBossRankItemPanel {
  protected override valueText(): string {
    return String(this.data.injure ?? 0);
  }
}

/** The page that tells who has hurt a boss how much, and the player's own place. */
export abstract class DamageRecordPage extends RankPage {
  static override NAME = '排行';
  static override TITLE = '伤害记录';

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.list.itemRenderer = HurtBossRecordItem;
  }

  protected showRecord(damages: readonly Sproto['boss_damage'][], rank: number): void {
    this.showRanks(damages);
    this.showOwn('我的排名', rank > 0 ? `第${rank}名` : '未上榜');
  }
}
