import { Checker } from '../../core/checks/Checker';
import { GG } from '../../core/registry/GG';
import './tables';

/** A soul that the player has activated. */
export class GeneralSoulInfo {
  lv = 0;
  castLv = 0;
  starLv = 0;
  /** Levels by talent, and by stone from 1. */
  readonly mTalentSkills = new Map<number, number>();
  readonly stones = new Map<number, number>();

  constructor(readonly id: number) {}

  private get _row() {
    return GG.Config.jianghunListConfig?.[this.id];
  }

  // Whether the player can pay for the next step

  IsCanUpLevel(): boolean {
    return Checker.Datas(GG.Config.jianghunLvproConfig?.[this.lv]?.cost, false);
  }

  IsCanUpStar(): boolean {
    return Checker.Datas(GG.Config.jianghunStarConfig?.[this.id]?.[this.starLv]?.cost, false);
  }

  IsCanCastSoul(): boolean {
    return Checker.Datas(GG.Config.jianghunZhuhunConfig?.[this.castLv]?.cost, false);
  }

  /** Talents also take points, which come with the level. */
  IsCanUpTalant(): boolean {
    const { Talent: type = 1 } = this._row ?? {};
    const points = this.GetRemainingTalentPoint();
    return Object.values(GG.Config.jianghunTalentConfig ?? {}).some((talent) => {
      if (talent?.type !== type || (talent.prointtalent ?? 0) > points || !this._isUnlocked(talent.pretalent))
        return false;
      const level = this.mTalentSkills.get(talent.id) ?? 0;
      return Checker.Datas(GG.Config.jianghunTalenteffectConfig?.[talent.id]?.[level]?.consume, false);
    });
  }

  GetRemainingTalentPoint(): number {
    const spent = [...this.mTalentSkills.values()].reduce((sum, level) => sum + level, 0);
    return Math.max(0, (GG.Config.jianghunLvproConfig?.[this.lv]?.awaketalent ?? 0) - spent);
  }

  /** Stones grow as far as the stars allow. */
  IsCanUpStone(): boolean {
    const highest = GG.Config.jianghunBaseConfig?.fushiLimit[this.starLv] ?? 0;
    const rows = GG.Config.jianghunFushiConfig?.[this._row?.quality ?? 0] ?? [];
    return rows.some(({ cost }, at) => (this.stones.get(at + 1) ?? 0) < highest && Checker.Datas(cost, false));
  }

  /** One of the talents before it is enough. */
  private _isUnlocked(before: readonly { id: number; value: number }[] | undefined): boolean {
    return !before || before.some(({ id, value }) => (this.mTalentSkills.get(id) ?? 0) >= value);
  }
}
