import { GG } from '../../../core/registry/GG';
import { GeneralSkillIconItem, type SkillIcon } from '../../../shared/general/GeneralSkillIconItem';
import { ZhuanZhiConst } from '../ZhuanZhiConst';

/** A skill that grows with its profession; without a profession one that the player may look forward to. */
export interface ProfessionSkill extends SkillIcon {
  skillLv: number;
  profession?: number;
}

/** A tap tells what the skill does and when it rises. */
export class ZhuanZhiSkillItem extends GeneralSkillIconItem {
  protected override addEvents(): void {
    super.addEvents();
    this.AddClick(this, this._describe);
  }

  protected override dataChanged(): void {
    super.dataChanged();
    this.SetLabLvVisible((this.data as ProfessionSkill).skillLv > 0);
  }

  private _describe(): void {
    const { skillId, skillLv, profession } = this.data as ProfessionSkill;
    const title = '转职技能';
    if (!profession) {
      GG.ViewManager.open('GeneralSoulSkillTipsPanel', title, skillId);
      return;
    }
    const level = ZhuanZhiConst.GetSkillLv(profession, this.itemIndex, skillLv);
    const isActive = skillLv > 0;
    const condition = isActive ? `升级条件 : 职业达到${level}级后自动升级` : `解锁条件 : 职业达到${level}级后自动激活`;
    GG.ViewManager.open('GeneralSoulSkillTipsPanel', title, skillId, true, isActive, level < 0 ? '' : condition);
  }
}
