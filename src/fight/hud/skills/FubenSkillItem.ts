/*
 * Shows one skill as a button with a picture, a mark, a cooldown cover and a shine, and answers
 * whether the skill can be used. dataChanged derives the look from the skill's state;
 * checkAndStep, meant for each frame, redraws the cover and calls dataChanged again when the
 * cooldown ends. checkIsAutoSkill is a separate, stricter test with its own pause. The cover comes
 * from a pool and the shine is a clip kept here, so destroy has to run before the item is dropped.
 */
import { ResDataPath } from '../../../assets/ResDataPath';
import { FightConst } from '../../../battle/constants/FightConst';
import type { JointSkill } from '../../../battle/models/MapModelBase';
import type { ThingSkillInfo } from '../../../battle/skills/ThingSkillInfo';
import { GG } from '../../../core/registry/GG';
import { serverClock } from '../../../core/time/serverClock';
import { clock } from '../../../engine/time/clock';
import { button } from '../../../engine/ui/Button';
import { image } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { whole } from '../../../ui/framework/skinParts';
import { createClip, type UiClip } from '../../../ui/widgets/clips';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import { SkillCDBg } from './SkillCDBg';

/**
 * Half the button's side: the button is 86 wide and, placed at 7, leaves 7 on either side within
 * the 100 wide item.
 */
const RADIUS = 43;
/** Least milliseconds between two automatic uses of one button. */
const AUTO_EVERY = 2500;

const SkillButtonSkin = skin(
  'FightSkillButtonSkin',
  { width: 2 * RADIUS, height: 2 * RADIUS },
  image({ source: 'ui_zd_jinengkuang', left: -6, right: -6, top: -6, bottom: -6 }),
  image('iconDisplay', whole),
).withStates({ down: { iconDisplay: { alpha: 0.8 } } });

const FubenSkillItemSkin = skin(
  'FubenSkillItemSkin',
  { width: 100, height: 100 },
  button('btn', { skinName: SkillButtonSkin.name, x: 7, y: 7 }),
  image('imgTeXing', { width: 34, height: 34, right: 0, top: 0 }),
);

/** The combination that a skill stands first in. */
function traitOf(skillId: number): number {
  const rows = skillId ? Object.values(GG.Config.PetCombinationConfig ?? {}) : [];
  // Just the first entry of a row's skill list counts; -1 stands for no match, which _showTrait
  // takes as no mark.
  return rows.find((row) => row?.skill?.[0] === skillId)?.character ?? -1;
}

/** The button of one skill. */
export class FubenSkillItem extends skinned(ItemRenderer<JointSkill | undefined>, FubenSkillItemSkin) {
  skillInfo: ThingSkillInfo | undefined;
  /** Whether the button shines while the skill is ready. */
  showEff = true;
  /**
   * Minus infinity lets the first check pass the AUTO_EVERY test at once.
   */
  private curCacheTime = -Infinity;
  private cd: SkillCDBg | undefined;
  private eftMc: UiClip | undefined;

  constructor() {
    super();
    this.touchChildren = false;
  }

  override dataChanged(): void {
    const skill = this.data?.skill;
    this.skillInfo = skill;
    if (!skill) {
      this._dropCover();
      return;
    }
    const isCooling = skill.isCoolCD;
    const isDark = isCooling || !skill.unLock;
    this.btn.icon = ResDataPath.GetSkillImgPath(`${skill.getIcon()}${isDark ? '_s' : ''}`);
    // A locked skill that does not cool stays touchable, since a tap on it opens a panel in the
    // view.
    this.touchEnabled = !isCooling;
    this._showTrait(skill.id, isDark);
    if (isCooling) {
      this._cover(skill);
      this._dropShine();
    } else {
      this._dropCover();
      if (skill.unLock && this.showEff) this._shine();
    }
  }

  /** Once a frame. Answers whether the skill can be used. */
  checkAndStep(): boolean {
    if (!this.skillInfo?.unLock) return false;
    if (!this.cd) return true;
    // draw updates the cover and answers false once nothing is left. dataChanged is then what
    // drops the cover; while cd is set, the next frame would come here again.
    if (this.cd.draw()) return false;
    this._play('eff_ui_jinengjieshu');
    this.dataChanged();
    return true;
  }

  /**
   * Whether the skill was ready for long enough to go off by itself. After true it answers false for a while, even if
   * the skill was not used.
   */
  checkIsAutoSkill(): boolean {
    const { skillInfo: skill } = this;
    if (!skill || clock.now - this.curCacheTime < AUTO_EVERY) return false;
    // The skill must have been ready for longer than FightJointTime: last used at 10000 with a
    // cdTime of 8000, it is held back until 18000 + FightJointTime has passed on the server clock.
    if (skill.cd + skill.cdTime + FightConst.FightJointTime >= serverClock.milliseconds) return false;
    this.curCacheTime = clock.now;
    return true;
  }

  btnOnEft(): void {
    this._play('eff_ui_jinengshifang');
  }

  destroy(): void {
    this.data = undefined;
    this._dropCover();
    this._dropShine();
    this.skillInfo = undefined;
  }

  private _showTrait(skillId: number, isDark: boolean): void {
    const type = traitOf(skillId);
    this.imgTeXing.visible = type > 0;
    if (type <= 0) return;
    const marks = GG.Config.petbaseConfig as Readonly<Record<string, string | undefined>> | undefined;
    this.imgTeXing.source = marks?.[`campIcon${type}`] ?? '';
    UIHelper.SetGrayFilter(this.imgTeXing, isDark);
  }

  private _cover(skill: ThingSkillInfo): void {
    // A cover that is there already just gets the new skill, so repeated calls take no second one
    // from the pool.
    this.cd ??= SkillCDBg.create();
    this.cd.updateRadius(RADIUS, skill);
    this.cd.x = this.btn.x;
    this.cd.y = this.btn.y;
    this.addChild(this.cd);
  }

  private _dropCover(): void {
    this.cd?.clean();
    // After clean the cover belongs to the pool and may serve another button, so the reference
    // must go.
    this.cd = undefined;
  }

  private _shine(): void {
    if (this.eftMc) return;
    this.eftMc = this._addClip(false);
    this.eftMc.loadUIEftLoop('eff_ui_bisji');
  }

  private _dropShine(): void {
    this.eftMc?.destory();
    this.eftMc = undefined;
  }

  private _play(effect: string): void {
    this._addClip(true).loadUIEft(effect);
  }

  private _addClip(isFleeting: boolean): UiClip {
    const clip = this.addChild(createClip(isFleeting));
    clip.x = this.btn.x + RADIUS;
    clip.y = this.btn.y + RADIUS;
    return clip;
  }
}
