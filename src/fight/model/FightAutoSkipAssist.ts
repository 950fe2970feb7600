import { FightType } from '../../battle/constants/FightType';
import { currentFight } from '../../battle/models/currentFight';
import { compactField } from '../../config/compact';
import { Deblocking } from '../../core/deblocking/Deblocking';
import { DeblockingType } from '../../core/deblocking/DeblockingType';
import { autoChallenges } from '../../core/funcopen/autoChallenges';
import { GG } from '../../core/registry/GG';
import { clock } from '../../engine/time/clock';

const WAIT = 1500;

/** The power from which on a battle may be skipped; 0 for never. */
export function skipPower(type: FightType, instance: number): number {
  if (type === FightType.FBoss) return GG.HangMapModel.getSkipPower();
  if (type === FightType.BookTower) return GG.bookTowerModel.getJumpTower();
  if (type === FightType.ZhuanZhiTower) return GG.ZhuanZhiTowerModel.getJumpTower();
  const { InstanceConfig, InstanceConfig_keys } = GG.Config;
  return compactField(InstanceConfig, InstanceConfig_keys, instance, 'jbutton') ?? 0;
}

export function CheckAutoSkip(): boolean {
  const { fbId, fbType } = currentFight;
  if (!Deblocking.IsDeblocking(DeblockingType.TYPE_2133) || !autoChallenges.get(fbType)) return false;
  const power = skipPower(fbType, fbId);
  return power > 0 && power <= GG.actorModel.power;
}

/** A player who lets battles of a kind go on by themselves, and is strong enough, need not watch them. */
export class FightAutoSkipAssist {
  private _timer: number | undefined;

  constructor(private readonly _skip: () => void) {}

  start(): void {
    this.stop();
    this._timer = clock.after(WAIT, () => {
      if (CheckAutoSkip()) this._skip();
    });
  }

  stop(): void {
    clock.cancel(this._timer);
    this._timer = undefined;
  }
}
