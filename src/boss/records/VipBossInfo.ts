import type { Cost } from '../../core/checks/Checker';
import { GG } from '../../core/registry/GG';

/** A boss for one player, open from a level or a VIP level on. */
export class VipBossInfo {
  id = 0;
  cost: readonly Cost[] = [];
  costgold: readonly Cost[] = [];
  needsuccess = 0;
  /** Tries of a day by VIP level. */
  vipCount: readonly number[] = [];
  levelLimit = 0;
  fbid = 0;
  suredropId = 0;
  dropId = 0;
  bossid = 0;
  uititle = '';
  showItem: readonly Cost[] = [];
  viplvlimit = 0;

  nLeftTime = 0;
  count = 0;
  /** Fights of today. */
  daycount = 0;
  nOpen = 0;

  /** Takes over a row of his table. */
  initLocalData(row: Partial<VipBossInfo>): void {
    Object.assign(this, new VipBossInfo(), row);
    this.nLeftTime = this.vipCount[0] ?? 0;
  }

  updataDataByServer({ count = 0, daycount = 0 }: { count?: number; daycount?: number }): void {
    this.count = count;
    this.daycount = daycount;
  }

  /** 1 once he is open. */
  getOpenTime(): number {
    const { level, vipLv } = GG.actorModel;
    if (level >= this.levelLimit || vipLv >= this.viplvlimit) this.nOpen = 1;
    return this.nOpen;
  }

  getLeftTime(): number {
    this.nLeftTime = (this.vipCount[GG.actorModel.vipLv] ?? 0) - this.daycount;
    return this.nLeftTime;
  }

  /** Whether both levels are reached, and the next VIP level's tries are not used up. */
  isWaiting(): boolean {
    const { level, vipLv } = GG.actorModel;
    const isOpen = level >= this.levelLimit && vipLv >= this.viplvlimit;
    return isOpen && (this.vipCount[vipLv + 1] ?? 0) > this.daycount;
  }
}
