/*
 * Shows the five guild skills on a carousel above a row of buttons, compares the selected skill's
 * attributes at its level and at the next, and sends the request to learn. Two positions are kept
 * apart: nSelectIndex is the skill on display, which a tap can change, while _lesson and _next
 * concern the skill to be learnt. _turnToNext and _turnTo set the selection and hand _show to
 * follow; _show fills the page from GG.GangModel and the tables. _rest puts the three carousel
 * groups at their places, also at the end of a turn.
 */
import { TitleValueItem } from '../../../actor/ui/TitleValueItem';
import { ItemConfig } from '../../../config/ItemConfig';
import type { Attribute } from '../../../core/attr/AttributeData';
import { MessageDef } from '../../../core/events/MessageDef';
import { GG } from '../../../core/registry/GG';
import { Tween } from '../../../engine/time/tween';
import { group, row } from '../../../engine/ui/Group';
import { list } from '../../../engine/ui/List';
import { image, label } from '../../../engine/ui/parts';
import { skinned } from '../../../engine/ui/skin';
import { TagType } from '../../../redpoint/constants/TagType';
import { BaseView } from '../../../ui/framework/BaseView';
import { inMiddle } from '../../../ui/framework/growing';
import { pageSkin } from '../../../ui/framework/pageSkin';
import { WindowBgType } from '../../../ui/framework/WindowBgType';
import { powerLabel } from '../../../ui/widgets/attr/PowerLabel';
import { consumeLabel } from '../../../ui/widgets/price/ConsumeLabel';
import { dottedButton } from '../../../ui/widgets/small/dottedButtons';
import { panel } from '../../../ui/widgets/small/panel';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import { GangConst } from '../../GangConst';
import { nextInTurn } from '../../GangSkillInfo';
import { gangSkillButton } from './GangSkillButton';

interface Skill {
  posId: number;
  level: number;
}

/** Where the icons of the carousel stand: the skill before, the selected one, and the one after. */
const places = [
  { x: 5, y: 56, scaleX: 0.7, scaleY: 0.7, alpha: 0.6 },
  { x: 191, y: 20, scaleX: 1, scaleY: 1, alpha: 1 },
  { x: 446, y: 56, scaleX: 0.7, scaleY: 0.7, alpha: 0.6 },
] as const;
/**
 * Shared by the three tweens, because the end of G3's alone calls _rest, which removes the others.
 */
const turnTime = 500;

/**
 * Centres the icon in its ring: 44 + 170 + 44 = 258.
 */
const sign = { x: 44, y: 44, width: 170, height: 170 } as const;
const ring = () => image({ source: 'ui_lmjn_huan', width: 258, height: 258 });
const title = { look: 'heading', size: 22, wordWrap: false } as const;

/**
 * The states swap list1 and lbFull, which share the panel of the next level; _show chooses the
 * state.
 */
const GangSkillListSkin = pageSkin(
  'GangSkillListSkin',
  ...inMiddle(
    0,
    385,
    group(
      { x: 35, y: 26, width: 640, height: 290, touchEnabled: false },
      group('G1', places[0], ring(), image('skillIcon0', sign)),
      group('G3', places[2], ring(), image('skillIcon1', sign)),
      group('G2', places[1], ring(), image('skillIcon', sign)),
    ),
    row(
      { gap: 14, align: 'center', horizontalCenter: 0, y: 328 },
      label('SkillName', { look: 'title', wordWrap: false }),
      label('lvMax_label', { look: 'heading', wordWrap: false }),
    ),
    panel(
      { x: 12, y: 392, width: 696, height: 168 },
      row(
        { gap: 8, horizontalCenter: 0, y: 16 },
        gangSkillButton('g0'),
        gangSkillButton('g1'),
        gangSkillButton('g2'),
        gangSkillButton('g3'),
        gangSkillButton('g4'),
      ),
    ),
    powerLabel('powerLabel', { horizontalCenter: 0, y: 584 }),
    panel(
      { x: 12, y: 656, width: 340, height: 156 },
      label({ ...title, text: '当前等级', horizontalCenter: 0, y: 16 }),
      list('list0', { itemRenderer: TitleValueItem, gap: 4, x: 40, y: 56 }),
      label('lbNone', { text: '尚未学习', look: 'note', horizontalCenter: 0, y: 76, wordWrap: false }),
    ),
    image('arrow', { source: 'ui_jiantou_you', width: 36, height: 36, horizontalCenter: 0, y: 716 }),
    panel(
      { x: 368, y: 656, width: 340, height: 156 },
      label({ ...title, text: '下一等级', horizontalCenter: 0, y: 16 }),
      list('list1', { itemRenderer: TitleValueItem, gap: 4, x: 40, y: 56 }),
      label('lbFull', { text: '已达联盟技能上限', look: 'note', horizontalCenter: 0, y: 76, wordWrap: false }),
    ),
    row(
      'cost',
      { gap: 10, align: 'center', horizontalCenter: 0, y: 838 },
      label('lbNext', { look: 'note', wordWrap: false }),
      consumeLabel('price', { mIsImg: true, ShowCost: false }),
    ),
    dottedButton('btnUp', { label: '学习', horizontalCenter: 0, y: 902, width: 240, height: 76 }),
  ),
).withStates({
  normal: { lbFull: { visible: false } },
  full: { list1: { visible: false } },
});

/** The skills that the player learns in his guild. A lesson always raises the one that is next in turn. */
export class GangSkillListView extends skinned(BaseView, GangSkillListSkin) {
  static override TITLE = '联盟';
  static override NAME = '技能';
  static override ICON = 'lm_lmjn';
  static override BG = WindowBgType.BG1;
  static override TAG = TagType.GangSkill;

  /**
   * Has to equal the number of buttons in _buttons, since _rest wraps around by it.
   */
  readonly SkillNum = 5;
  nSelectIndex = 0;
  /** Of all skills together. */
  allPower = 0;
  /** The skill that was next in turn when the page last turned to it. */
  private _lesson = -1;
  /**
   * True from _turnTo until _rest. Meanwhile _show must not call _rest, which would remove the
   * running tweens.
   */
  private _isTurning = false;

  override OnOpen(): void {
    this.observe(MessageDef.GANG_SKILL_UP, this._turnToNext);
    this.observe(MessageDef.GANG_SKILL_LEARN_UP, this._learnt);
    this.AddClick(this.btnUp, this._learn);
    this._buttons.forEach((button, index) => {
      this.AddClick(button, () => this._turnTo(index));
    });
    // No position is -1, so _turnToNext selects the next skill and starts _show even if that skill
    // is the same as at the last opening.
    this._lesson = -1;
    this._turnToNext();
    this.follow(this._showLesson);
    // Asked for last, when the observers are in place; the page first shows what the model already
    // holds.
    GG.GangModel.sendGetSkillInfos();
  }

  override OnClose(): void {
    // Removes the tweens of a turn that is still running and clears _isTurning for the next
    // opening.
    this._rest();
  }

  private get _buttons() {
    return [this.g0, this.g1, this.g2, this.g3, this.g4];
  }

  private get _skills(): Skill[] {
    // The index of a button is also the skill's position in the model and the tables. A skill that
    // the model does not hold counts as level 0.
    return this._buttons.map((_, posId) => ({ posId, level: GG.GangModel.mSkillMap.get(posId)?.mLevel ?? 0 }));
  }

  private get _next(): Skill {
    return nextInTurn(this._skills)!;
  }

  /** The level up to which the guild teaches. */
  private get _most(): number {
    // Without a row for the guild's level the limit is 0, so _show chooses 'full' and _learn sends
    // nothing.
    return GG.Config.GuildLevelConfig[GG.GangModel.myGangInfo.mLevel]?.skilllv ?? 0;
  }

  private _turnToNext(): void {
    const { posId } = this._next;
    // As long as the next skill is the same, a selection that the player made by tapping is kept.
    if (posId === this._lesson) return;
    this._lesson = this.nSelectIndex = posId;
    this.follow(this._show);
  }

  private _learnt(): void {
    this._turnToNext();
    // Takes the skill before the new lesson as the one just learnt. With lesson 3 the effect plays
    // on button 2; with lesson 0, at(-1) gives the last button, 4.
    this._buttons.at(this._lesson - 1)!.playLearnt();
  }

  private _show(): void {
    const { _skills: skills, nSelectIndex: selected } = this;
    const { level } = skills[selected]!;
    this._buttons.forEach((button, index) => {
      button.show(index, skills[index]!.level);
      button.img_select.visible = index === selected;
    });
    this.SkillName.text = GG.Config.GuildCommonSkillConfig[1]?.[selected]?.skillname ?? '';
    this.lvMax_label.text = `${level}级`;
    this.list0.dataProvider = attributesOf(selected, level);
    this.list1.dataProvider = attributesOf(selected, level + 1);
    this.lbNone.visible = level < 1;
    // Reaching the limit is enough for 'full': if the guild teaches up to 10, level 9 is 'normal'
    // and level 10 is 'full'.
    this.currentState = level < this._most ? 'normal' : 'full';
    this.allPower = skills.reduce(
      (sum, skill) => sum + ItemConfig.CalcAttrScoreValue(attributesOf(skill.posId, skill.level)),
      0,
    );
    this.powerLabel.text = this.allPower;
    if (!this._isTurning) this._rest();
  }

  private _showLesson(): void {
    const next = this._next;
    // The price belongs to the next lesson, whichever skill is selected. Without a row for its
    // next level the cost is hidden and the label and price keep their old content.
    const step = stepOf(next.posId, next.level + 1);
    UIHelper.ShowRedPoint(this.btnUp, GG.GangModel.CanGangSkillUpgrade());
    UIHelper.SetVisible(this.cost, step !== undefined);
    if (!step) return;
    const { id, count } = step.cost[0]!;
    this.lbNext.text = `学习${step.skillname}：`;
    this.price.SetItem(id, count, GG.actorModel.contrib);
  }

  private _learn(): void {
    const next = this._next;
    const price = stepOf(next.posId, next.level + 1)?.cost[0];
    // If there is no row for the next level, or the row has no cost, the tap ends without a
    // message.
    if (!price) return;
    // The guild's limit is checked before the contribution, so a player who fails both is told
    // about the guild's level. The request names no skill.
    if (next.level >= this._most) GG.UserTips.showTips('提升联盟等级可继续提升');
    else if (GG.actorModel.contrib < price.count) GG.UserTips.showTips('盟贡不足');
    else GG.GangModel.sendLearnGangSkill();
  }

  /** The skill that was tapped comes from the right, the others make room. */
  private _turnTo(index: number): void {
    if (index === this.nSelectIndex) return;
    // Ends a running turn, so that the tweens start from the places. It has to come before
    // skillIcon1 is set, because it writes that icon too.
    this._rest();
    this.skillIcon1.source = GangConst.GetSkillIcon(index) ?? '';
    this.nSelectIndex = index;
    const [left, middle, right] = places;
    this._isTurning = true;
    Tween.get(this.G1).to(right, turnTime);
    Tween.get(this.G2).to(left, turnTime);
    // G3 now stands in the middle with the tapped skill. _rest moves G2 back there with the same
    // icon, so that the next turn starts from the same arrangement.
    Tween.get(this.G3).to(middle, turnTime).call(this._rest, this);
    this.follow(this._show);
  }

  /** All icons stand at their places, the selected one in the middle. */
  private _rest(): void {
    const { nSelectIndex: selected, SkillNum: count } = this;
    this._isTurning = false;
    [this.G1, this.G2, this.G3].forEach((icon, index) => {
      Tween.removeTweens(icon);
      Object.assign(icon, places[index]);
    });
    [this.skillIcon0, this.skillIcon, this.skillIcon1].forEach((icon, index) => {
      // Adding count - 1 instead of subtracting 1 avoids a negative remainder. With skill 0 of 5
      // selected the icons are those of 4, 0 and 1; with skill 4 they are those of 3, 4 and 0.
      icon.source = GangConst.GetSkillIcon((selected + index + count - 1) % count) ?? '';
    });
  }
}

/**
 * The table is indexed by level first and by position second; a missing level or position gives
 * undefined.
 */
const stepOf = (position: number, level: number) => GG.Config.GuildCommonSkillConfig[level]?.[position];

/**
 * A level without a row, such as the one after the last, gives an empty list, so callers need no
 * check.
 */
const attributesOf = (position: number, level: number): readonly Attribute[] =>
  stepOf(position, level)?.attrpower ?? [];
