import { Deblocking } from '../../core/deblocking/Deblocking';
import { DeblockingType } from '../../core/deblocking/DeblockingType';
import { autoChallenges } from '../../core/funcopen/autoChallenges';
import { GG } from '../../core/registry/GG';
import { clock } from '../../engine/time/clock';
import { currentFight } from '../../scene/models/currentFight';
import { FightType } from '../model/constants/FightType';

const WAIT = 1500;

/** The power from which on the current battle may be skipped; 0 for never. */
function skipPower(): number {
  const { fbId, fbType } = currentFight;
  if (fbType === FightType.FBoss) return GG.HangMapModel.getSkipPower();
  if (fbType === FightType.BookTower) return GG.bookTowerModel.getJumpTower();
  if (fbType === FightType.ZhuanZhiTower) return GG.ZhuanZhiTowerModel.getJumpTower();
  const { InstanceConfig, InstanceConfig_keys } = GG.Config;
  return Number(InstanceConfig[fbId]?.[InstanceConfig_keys.jbutton] ?? 0);
}

export function CheckAutoSkip(): boolean {
  if (!Deblocking.IsDeblocking(DeblockingType.TYPE_2133) || !autoChallenges.get(currentFight.fbType)) return false;
  const power = skipPower();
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
