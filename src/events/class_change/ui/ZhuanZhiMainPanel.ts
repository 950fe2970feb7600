/*
 * Page that leafs through the three professions and leads on to training, talents and the pool of
 * experience. The number in _shown decides what is displayed: arrows and list change it through
 * _show, and UpdateContent fills the page from the model and the configuration. An active
 * profession shows its level, attributes and grown skills, any other its stars and the skills it
 * promises. The middle button follows the same split: it opens the talents of an active
 * profession, and otherwise begins or continues a training.
 */
import { roleFigure } from '../../../actor/ui/RoleFigure';
import { ask } from '../../../core/registry/dialogs';
import { GG } from '../../../core/registry/GG';
import { GameServer } from '../../../core/time/GameServer';
import type { DisplayObject } from '../../../engine/display/DisplayObject';
import { button } from '../../../engine/ui/Button';
import type { ListItemEvent } from '../../../engine/ui/events';
import { grid, row } from '../../../engine/ui/Group';
import { list, rowList } from '../../../engine/ui/List';
import { image, label } from '../../../engine/ui/parts';
import { skinned } from '../../../engine/ui/skin';
import { BaseView } from '../../../ui/framework/BaseView';
import { inMiddle } from '../../../ui/framework/growing';
import { pageSkin } from '../../../ui/framework/pageSkin';
import { dottedButton } from '../../../ui/widgets/small/dottedButtons';
import { panel } from '../../../ui/widgets/small/panel';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import { openingOf } from '../classChangeRules';
import { ZhuanZhiConst } from '../ZhuanZhiConst';
import type { ZhuanZhiInfo } from '../ZhuanZhiInfo';
import { type Strength, ZhuanZhiAttrItem } from './ZhuanZhiAttrItem';
import { type ProfessionChoice, ZhuanZhiShowSelectItem } from './ZhuanZhiShowSelectItem';
import { type ProfessionSkill, ZhuanZhiSkillItem } from './ZhuanZhiSkillItem';

const ZhuanZhiMainSkin = pageSkin(
  'ZhuanZhiMainSkin',
  ...inMiddle(
    0,
    580,
    image({ source: 'ui_js_zhandi', x: 70, y: 60, width: 480, height: 520 }),
    roleFigure('figure', { x: 310, y: 520 }),
    image('imgIcon', { x: 24, y: 20, width: 96, height: 96 }),
    image('imgName', { x: 132, y: 26 }),
    label('lbLevel', { look: 'heading', x: 136, y: 84, wordWrap: false }),
    button('btnLeft', { skinName: 'LeftButtonSkin', x: 24, y: 280 }),
    button('btnRight', { skinName: 'RightButtonSkin', x: 476, y: 280 }),
    list('professions', { x: 568, y: 40, width: 124, gap: 20, itemRenderer: ZhuanZhiShowSelectItem }),
    panel(
      { x: 12, y: 590, width: 696, height: 96 },
      label('lbText', { left: 24, right: 24, verticalCenter: 0, textAlign: 'center', lineSpacing: 6 }),
    ),
    panel(
      { x: 12, y: 698, width: 696, height: 124 },
      grid('gpAttr', { columns: 3, horizontalGap: 44, horizontalCenter: 0, verticalCenter: 0 }),
      list('stars', { itemRenderer: ZhuanZhiAttrItem, horizontalCenter: 0, verticalCenter: 0 }),
    ),
    panel(
      { x: 12, y: 834, width: 696, height: 138 },
      rowList('skills', { itemRenderer: ZhuanZhiSkillItem, gap: 40, horizontalCenter: 0, verticalCenter: -2 }),
    ),
    row(
      { gap: 20, horizontalCenter: 0, y: 988 },
      dottedButton('btnPool', { label: '经验池', width: 210 }),
      dottedButton('btnTrain', { width: 210 }),
      button('btnEquip', { label: '出 战', skinName: 'BlueButtonSkin', width: 210 }),
    ),
  ),
);

/**
 * Must run from 1 without gaps: the arrows step by one, and a tap on the list takes the index plus
 * one as the profession.
 */
const professions = [1, 2, 3];
/**
 * Matched by index with `star` of the profession's row, so a new order here would put the stars
 * beside the wrong names.
 */
const strengths = ['坦度', '输出', '辅助'];

/** Shows one profession after the other: what it is good at, or what the player has made of it. */
export class ZhuanZhiMainPanel extends skinned(BaseView, ZhuanZhiMainSkin) {
  static override NAME = '研修';
  static override TITLE = '研修';
  static override ICON = 'wj_wjxx';

  /**
   * Counts from 1. The handlers read it at the moment of the tap, so they need not be set again
   * when another profession is shown.
   */
  private _shown = 1;

  override OnOpen(profession = 0): void {
    // An opening without a profession arrives as 0, which is none of them, and falls back to the
    // first.
    this._shown = profession || 1;
    this.AddClick(this.btnLeft, () => this._show(this._shown - 1));
    this.AddClick(this.btnRight, () => this._show(this._shown + 1));
    this.AddItemClick(this.professions, ({ itemIndex }: ListItemEvent) => this._show(itemIndex + 1));
    this.AddClick(this.btnTrain, this._train);
    this.AddClick(this.btnPool, () => GG.ViewManager.open('ZhuanZhiUpgradePanel'));
    this.AddClick(this.btnEquip, () => GG.ZhuanZhiModel.SendSelectJob(this._shown));
    this.figure.showPlain();
    this.follow(this.UpdateContent);
  }

  override OnClose(): void {
    this.figure.clean();
  }

  GetGuideTarget(): Record<number, DisplayObject> {
    return { 1: this.btnTrain };
  }

  /**
   * Info may be missing for a profession; it then counts as not active and the page shows the
   * promise. The list gets new entries each time, since the mark of the chosen one is part of
   * their data.
   */
  UpdateContent(): void {
    const { _shown: shown } = this;
    const info = GG.ZhuanZhiModel.GetZhuanZhiInfo(shown);
    const about = ZhuanZhiConst.GetBiographyConfig(shown);
    const isAct = info?.isAct ?? false;
    this.professions.dataProvider = professions.map(
      (profession): ProfessionChoice => ({ profession, isChosen: profession === shown }),
    );
    UIHelper.setGray(this.btnLeft, shown > 1);
    UIHelper.setGray(this.btnRight, shown < professions.length);
    this.imgName.source = about?.namepic ?? '';
    this.imgIcon.source = about?.icon ?? '';
    this.lbText.text = about?.speciality;
    // Attributes and stars lie in the same panel, both centred, so exactly one of them may be
    // visible.
    this.gpAttr.visible = this.lbLevel.visible = isAct;
    this.stars.visible = !isAct;
    UIHelper.SetVisible(this.btnPool, isAct);
    // Hidden for the profession that is already equipped, so there is no button to equip it again.
    UIHelper.SetVisible(this.btnEquip, isAct && shown !== GG.ZhuanZhiModel.curProfesionType);
    if (info && isAct) this._showGrown(info);
    else this._showPromise(info);
  }

  /**
   * Level, button text and red points are set before the check for a missing level row, so they
   * are right even without one; the skills then keep what they showed before.
   */
  private _showGrown(info: ZhuanZhiInfo): void {
    const grown = info.GetLevelCfg();
    this.lbLevel.text = `Lv.${info.curLevel}`;
    UIHelper.SetGroupAttrs(this.gpAttr, grown?.attrs);
    this.btnPool.redPoint.visible = info.CheckUpgrade();
    this.btnTrain.label = '天赋研修';
    this.btnTrain.redPoint.visible = false;
    if (!grown) return;
    // Skills and their levels are parallel lists. With three skills and the levels [2, 0], the
    // result is 2, 0 and 0, and the first alone is unlocked. The profession goes along so that a
    // tap on the skill can tell at which level it rises.
    this.skills.dataProvider = grown.growskill1.map((skillId, index): ProfessionSkill => {
      const skillLv = grown.skillLevel[index] ?? 0;
      return { skillId, skillLv, isUnLock: skillLv > 0, profession: info.professionType };
    });
  }

  /** What the profession will be good at. */
  private _showPromise(info: ZhuanZhiInfo | undefined): void {
    const { star = [], skill = [] } = ZhuanZhiConst.GetBiographyConfig(this._shown) ?? {};
    this.stars.dataProvider = strengths.map((name, index): Strength => ({ icon: '', name, stars: star[index] ?? 0 }));
    // Unlocked although the level is 0, and without a profession: the item then hides the level,
    // and a tap opens the tips without a condition.
    this.skills.dataProvider = skill.map((skillId): ProfessionSkill => ({ skillId, skillLv: 0, isUnLock: true }));
    this.btnTrain.label = '历练研修';
    this.btnTrain.redPoint.visible = info?.CheckTaskIsRed() ?? false;
  }

  private _show(profession: number): void {
    // A tap on the profession already shown changes nothing and is dropped here.
    if (profession === this._shown) return;
    this._shown = profession;
    this.follow(this.UpdateContent);
  }

  /**
   * The order matters: an active profession opens its talents even while another is in training.
   * After that, no running training leads to the question whether to begin, a training of this
   * profession to its tasks, and one of another profession to a notice that names it.
   */
  private _train(): void {
    const { _shown: shown } = this;
    const model = GG.ZhuanZhiModel;
    const current = model.GetOpenTaskType();
    if (model.GetZhuanZhiInfo(shown)?.isAct) GG.ViewManager.open('ZhuanZhiTalentPanel', shown);
    else if (!current) this._begin();
    else if (current === shown) GG.ViewManager.openUI('ZhuanZhiTaskMainWin', 'ZhuanZhiTaskMainPanel', shown);
    else GG.UserTips.InfoTip(`请先完成${ZhuanZhiConst.GetName(current)}激活任务!`);
  }

  private _begin(): void {
    const { _shown: shown } = this;
    // The conditions go by the round: round 1 takes the first entry, round 2 the second, round 5
    // still the third. Round 0 asks for index -1, finds nothing, and the tap ends without a
    // notice.
    const condition = openingOf(GG.Config.zzBaseConfig, GG.ZhuanZhiModel.curRound);
    if (!condition) return;
    const { day, level } = condition;
    // The day comes first, and its notice names both conditions; the level alone is named once the
    // day has come. With day 7 and level 30, day 5 gives the first notice whatever the level, day
    // 7 with level 29 the second, and day 7 with level 30 gets through. An unknown server day
    // counts as 0.
    if ((GameServer.serverOpenDay ?? 0) < day) GG.UserTips.InfoTip(`${day}天且职业等级达到${level}级开启!`);
    else if (GG.ZhuanZhiModel.GetJobMaxLv() < level) GG.UserTips.InfoTip(`职业最大等级达到${level}级开启!`);
    else {
      // Nothing is sent before the player confirms.
      ask({
        text: `完成研修任务可开启职业，是否开启${ZhuanZhiConst.GetName(shown)}的研修历练？`,
        onConfirm: () => GG.ZhuanZhiModel.SendOpen(shown),
        canRefuse: true,
      });
    }
  }
}
