import { rowsOf } from '../../config/tables';
import { Checker } from '../../core/checks/Checker';
import { MessageDef } from '../../core/events/MessageDef';
import { BaseSystem } from '../../core/registry/BaseSystem';
import { GG } from '../../core/registry/GG';
import type { GeneralSoulInfo } from './GeneralSoulInfo';
import './tables';

/** What someone turns into who uses the skill of a soul. */
export interface SoulAvatar {
  actionId: number;
  scaleRate: number;
}

/** Souls of the generals. */
export class GeneralSoulModel extends BaseSystem {
  readonly mGeneralSoulMap = new Map<number, GeneralSoulInfo>();
  private _avatars: Map<number, SoulAvatar> | undefined;

  HasGeneralSoulById(id: number): boolean {
    return this.mGeneralSoulMap.has(id);
  }

  /** Whether a soul can be activated, or one that is can rise. */
  IsUpLevelPanelRedPoint(): boolean {
    return Object.entries(GG.Config.jianghunListConfig ?? {}).some(
      ([id, row]) => this.mGeneralSoulMap.get(Number(id))?.IsCanUpLevel() ?? Checker.Datas(row?.actreward, false),
    );
  }

  IsUpStarPanelRedPoint(): boolean {
    return this._has((soul) => soul.IsCanUpStar());
  }

  IsUpCastSoulPanelRedPoint(): boolean {
    return this._has((soul) => soul.IsCanCastSoul());
  }

  IsCanTalentPanelRedPoint(): boolean {
    return this._has((soul) => soul.IsCanUpTalant());
  }

  IsCanStonePanelRedPoint(): boolean {
    return this._has((soul) => soul.IsCanUpStone());
  }

  /** Nothing for a skill that no soul gives. */
  GetAvatarInfo(skillId: number): SoulAvatar | undefined {
    this._avatars ??= this._collectAvatars();
    return this._avatars.get(skillId);
  }

  protected override Init(): void {
    const { jianghunListConfig, jianghunLvproConfig, jianghunZhuhunConfig, jianghunStarConfig } = GG.Config;
    const { jianghunTalenteffectConfig } = GG.Config;
    const costs = [
      ...rowsOf(jianghunListConfig).map(({ actreward }) => actreward),
      ...rowsOf(jianghunStarConfig).map((stars) => stars[0]?.cost),
      rowsOf(jianghunLvproConfig)[0]?.cost,
      rowsOf(jianghunZhuhunConfig)[0]?.cost,
      rowsOf(jianghunTalenteffectConfig)[0]?.[0]?.consume,
    ];
    for (const cost of costs) if (cost?.[0]) GG.UserBag.AddListenerItem(cost[0].id, MessageDef.GENERALSOUL_ITEM);
  }

  private _has(isSo: (soul: GeneralSoulInfo) => boolean): boolean {
    return [...this.mGeneralSoulMap.values()].some(isSo);
  }

  private _collectAvatars(): Map<number, SoulAvatar> {
    const avatars = new Map<number, SoulAvatar>();
    const { jianghunListConfig, jianghunStarConfig } = GG.Config;
    for (const { id, skill } of rowsOf(jianghunStarConfig).flatMap((stars) => rowsOf(stars))) {
      const soul = jianghunListConfig[id];
      if (skill && soul) avatars.set(skill, { actionId: soul.actionid, scaleRate: soul.scale });
    }
    return avatars;
  }
}
