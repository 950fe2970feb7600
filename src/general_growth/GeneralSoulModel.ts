import { rowsOf, type Table } from '../config/tables';
import { BaseSystem } from '../core/registry/BaseSystem';
import { GG } from '../core/registry/GG';

export interface GeneralSoulRow {
  /** Avatar in battles, and its scale. */
  actionid: number;
  scale: number;
}

export interface GeneralSoulStarRow {
  id: number;
  skill: number;
}

declare module '../config/tables' {
  interface ConfigTables {
    jianghunListConfig: Table<GeneralSoulRow>;
    /** By soul, then by star. */
    jianghunStarConfig: Table<Table<GeneralSoulStarRow>>;
  }
}

/** What someone turns into who uses the skill of a soul. */
export interface SoulAvatar {
  actionId: number;
  scaleRate: number;
}

/** A soul that the player has activated. */
export interface GeneralSoulInfo {
  readonly id: number;
}

/** Souls of the generals. */
export class GeneralSoulModel extends BaseSystem {
  readonly mGeneralSoulMap = new Map<number, GeneralSoulInfo>();
  private _avatars: Map<number, SoulAvatar> | undefined;

  HasGeneralSoulById(id: number): boolean {
    return this.mGeneralSoulMap.has(id);
  }

  /** Nothing for a skill that no soul gives. */
  GetAvatarInfo(skillId: number): SoulAvatar | undefined {
    this._avatars ??= this._collectAvatars();
    return this._avatars.get(skillId);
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
