/*
 * Keeps the skill levels of the role and a flag that tells whether one of them can be raised. The
 * send methods change nothing here; levels are written when the server answers, into the array
 * that `Role.parser` shares with the role. Both answers, and changes of gold or level, work out
 * the flag again.
 */
import { MessageDef } from '../core/events/MessageDef';
import { BaseSystem } from '../core/registry/BaseSystem';
import { GG } from '../core/registry/GG';
import { C2sProtocol } from '../net/ids/c2s';
import { S2cProtocol } from '../net/ids/s2c';
import type { Sproto } from '../net/schema';
import { skillCost } from './skillCosts';

const highestLevel = 1000;

/** The skills of the role: the normal attack first, then those of its sex. */
export class RoleSkillData extends BaseSystem {
  /** Levels by skill. */
  skillArray: number[] = [1, 1, 1, 1, 1];
  /** The skill that the player looks at. */
  Selected = 0;
  /** Whether one can be raised now. */
  SkillRed = false;

  constructor() {
    super();
    this.regNetMsg(S2cProtocol.sc_skill_upgrade_result, this._raised);
    this.RegNetMsgs(S2cProtocol.sc_skill_all_upgrade_result, this._allRaised);
  }

  protected override Init(): void {
    for (const event of [MessageDef.GOLD_CHANGE, MessageDef.LEVEL_CHANGE]) {
      GG.MessageCenter.addListener(event, this.DoSkillRedPoint, this);
    }
  }

  _SendUpSkill_One(index: number): void {
    this.Rpc(C2sProtocol.cs_skill_upgrade, { index });
  }

  _SendUpSkill_All(): void {
    this.Rpc(C2sProtocol.cs_skill_upgrade_all);
  }

  DoSkillRedPoint(): boolean {
    this.SkillRed = this._canRaiseAny();
    return this.SkillRed;
  }

  /** Skills open in order, so the search ends at the first locked one. */
  private _canRaiseAny(): boolean {
    const { sex, level, gold } = GG.actorModel;
    const openLevels = GG.Config.playerBiographyConfig[sex]?.openlevel ?? [];
    for (const [index, skillLevel] of this.skillArray.entries()) {
      // A skill that has reached the player's level cannot be raised, but it does not end the
      // search.
      if (skillLevel >= level) continue;
      // The normal attack has no entry in the table, so skill 1 reads entry 0. At level 20 with
      // [10, 30], skill 1 is open and skill 2 ends the search.
      if (index && (openLevels[index - 1] ?? 0) > level) return false;
      const cost = skillCost(sex, skillLevel);
      if (cost && gold >= cost.count) return true;
    }
    return false;
  }

  /** The server counts from 1 here. */
  private _raised({ index = 1, level = 0 }: Sproto['sc_skill_upgrade_result_request']): void {
    // An index outside the list, such as 0 from the server, changes nothing.
    if (!(index - 1 in this.skillArray)) return;
    this.skillArray[index - 1] = level;
    GG.MessageCenter.dispatch(MessageDef.PETSKILL_UP_DATE, index - 1);
    GG.UserTips.InfoTip('恭喜，升级成功');
    this.DoSkillRedPoint();
  }

  private _allRaised({ level: levels = [] }: Sproto['sc_skill_all_upgrade_result_request']): void {
    const raised: true[] = [];
    levels.forEach((level, index) => {
      // Read before the level is overwritten. Going from [3, 5, 2] to [4, 5, 3] sets places 0 and
      // 2 and leaves a hole at 1.
      if (level > (this.skillArray[index] ?? 0)) raised[index] = true;
      this.skillArray[index] = level;
    });
    const canGoOn = this.DoSkillRedPoint();
    if ((levels[0] ?? 0) >= highestLevel) GG.UserTips.InfoTip2('恭喜，已满级');
    else if (canGoOn) GG.UserTips.InfoTip2('恭喜，一键升级成功');
    GG.MessageCenter.dispatch(MessageDef.PETSKILL_ALLUP, raised);
  }
}
