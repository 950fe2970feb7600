import { GG } from '../../core/registry/GG';
import type { Sproto } from '../../net/schema';
import { FieldBossState } from '../constants/bosses';
import { bossWeight, type IBossInfo } from './bossOrder';

/** A boss whom all players of the server fight. */
export class PublicBossInfo implements IBossInfo {
  hp = 0;
  /** Closed until the server has sent his state. */
  status = FieldBossState.CLOSE;
  /** 1 while he is dead. */
  isKill = 0;
  /** When he comes back, in server seconds. */
  reborntime = 0;
  /** Players who fight him now. */
  fightnum = 0;

  constructor(
    readonly id: number,
    /** The player's level from which on he can be fought. */
    readonly level: number,
  ) {}

  get isDie(): boolean {
    return this.isKill === 1;
  }

  get Weight(): number {
    return bossWeight(this.id, this.level, this.isDie);
  }

  GetConfig() {
    return GG.Config.PublicBossConfig[this.id];
  }

  parser({ id, hp = 0, iskill, reborntime = 0, fightnum = 0 }: Sproto['public_boss_info']): void {
    if (id !== this.id) return;
    Object.assign(this, { hp, reborntime, fightnum, isKill: iskill ? 1 : 0, status: FieldBossState.OPEN });
  }
}
