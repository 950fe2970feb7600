/*
 * A page that shows one sword at a time and drives what is done to it. The state is the id and the
 * type: arrows, list and track buttons change them, and UpdateContent redraws from the model
 * either the part for winning the sword or the part for raising it. An automatic run goes in a
 * circle: _rise toggles _run, _run sends a step of the current track, and the update message
 * brings _goOn, which continues or stops. Since _run reads id and type at each call, the handlers
 * that change them also stop the run.
 */
import { ItemConfig } from '../../../config/ItemConfig';
import { Checker } from '../../../core/checks/Checker';
import { DeblockingType } from '../../../core/deblocking/DeblockingType';
import { MessageDef } from '../../../core/events/MessageDef';
import { GG } from '../../../core/registry/GG';
import { TextFlowMaker } from '../../../core/text/TextFlowMaker';
import { button } from '../../../engine/ui/Button';
import { group } from '../../../engine/ui/Group';
import { image, label } from '../../../engine/ui/parts';
import { skinned } from '../../../engine/ui/skin';
import { TagType } from '../../../redpoint/constants/TagType';
import { getUiEffectName } from '../../../shared/general/generalEffects';
import { BaseView } from '../../../ui/framework/BaseView';
import { inMiddle } from '../../../ui/framework/growing';
import { pageSkin } from '../../../ui/framework/pageSkin';
import { whole } from '../../../ui/framework/skinParts';
import { WindowBgType } from '../../../ui/framework/WindowBgType';
import { RoleSendUpgradeData } from '../../../ui/widgets/advance/RoleSendUpgradeData';
import { powerLabel } from '../../../ui/widgets/attr/PowerLabel';
import { ItemBase } from '../../../ui/widgets/item/ItemBase';
import '../../../ui/widgets/lists/arrowButtons';
import { entryButton } from '../../../ui/widgets/small/dottedButtons';
import { loopingEffect } from '../../../ui/widgets/small/LoopingEffect';
import { commonHorizontalStar } from '../../../ui/widgets/small/pictureRows';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import type { DunshuInfo } from '../DunshuInfo';
import { dunshuListPanel } from './DunshuListPanel';
import { swordGrowthView } from './SwordGrowthView';
import { swordTier } from './SwordTier';
import { swordUnlockView } from './SwordUnlockView';
import { SwordTrack, swordTracks } from './swordTracks';

const dot = { source: 'tyzy_red', y: 226, visible: false } as const;
/**
 * The unlock and growth parts lie in the same place, so UpdateContent must never show both.
 */
const beneath = { x: 12, y: 552 } as const;

const DunshuSkin = pageSkin(
  'DunshuSkin',
  ...inMiddle(
    0,
    460,
    image({ source: 'ui_js_zhandi', x: 130, y: 60, width: 460, height: 400 }),
    loopingEffect('sword', { x: 320, y: 236 }),
    group('gpEffect', { x: 360, y: 276, width: 0, height: 0 }),
    label('lbName', { look: 'title', horizontalCenter: 0, y: 14, wordWrap: false }),
    powerLabel('powerLabel', { horizontalCenter: 0, y: 56 }),
    button('btnLeft', { skinName: 'LeftButtonSkin', x: 40, y: 240 }),
    image('dotLeft', { ...dot, x: 86 }),
    button('btnRight', { skinName: 'RightButtonSkin', x: 616, y: 240 }),
    image('dotRight', { ...dot, x: 662 }),
    entryButton('btnList', { label: '神剑录', icon: 'ui_shenjian_lu', x: 18, y: 20 }),
    commonHorizontalStar('stars', { horizontalCenter: 0, y: 452 }),
    swordTier('tier', { horizontalCenter: 0, y: 440 }),
    label('lbSkill', { horizontalCenter: 0, y: 502, maxWidth: 680, wordWrap: false }),
    swordUnlockView('unlock', beneath),
    swordGrowthView('growth', beneath),
    dunshuListPanel('all', whole),
  ),
);

/** One holy sword at a time: how it is won, and after that how it rises. */
export class DunshuPanel extends skinned(BaseView, DunshuSkin) {
  static override NAME = '神剑';
  static override TITLE = '神剑';
  static override ICON = 'zc_sj';
  static override OPENID = DeblockingType.TYPE_2099;
  static override TAG = TagType.Dunshu;
  static override BG = WindowBgType.BG2;

  /** The sword that is shown. */
  id = 0;
  type = SwordTrack.Level;
  /** The level that the automatic steps are to complete. */
  private _goal = 0;
  /**
   * The callbacks look up the sword and the track when they are called, so this one runner serves
   * all swords and tracks. The cost is undefined when the id has no sword.
   */
  private readonly _run = new RoleSendUpgradeData(
    (isOn) => {
      this.growth.step.text = isOn ? '停止' : this._action;
    },
    () => swordTracks[this.type].rise(this.id),
    () => this._sword && swordTracks[this.type].cost(this._sword),
    () => false,
  );

  /** May be told with which sword to begin. */
  override OnOpen(id = GG.DunshuModel.GetSwords()[0]?.id ?? 0): void {
    // Without an argument this is the first sword of the list, or 0 when the list is empty.
    this.id = id;
    this.growth.buttons.forEach((way, index) => {
      this.AddClick(way, () => {
        // Button 0 stands for track 1, hence the added 1. The type is set before Stop, so that a
        // button text written through the first callback of _run is already that of the new track.
        this.type = index + 1;
        this._run.Stop();
        this.follow(this.UpdateContent);
      });
    });
    this.AddClick(this.btnLeft, () => this._turn(-1));
    this.AddClick(this.btnRight, () => this._turn(1));
    this.AddClick(this.btnList, () => this._showAll(true));
    this.AddClick(this.unlock.step.btnUp, this._activate);
    this.AddClick(this.growth.step.btnUp, this._rise);
    this.observe(MessageDef.DUNSHU_ITEM_CLICKED, (sword) => {
      this._showAll(false);
      this._choose(sword);
    });
    // Both this message and DUNSHU_UPGRADE end the run, but only this one plays the effects.
    this.observe(MessageDef.DUNSHU_UPLEVEL, () => {
      this._run.Stop();
      this._celebrate();
    });
    this.observe(MessageDef.DUNSHU_UPGRADE, () => this._run.Stop());
    this.observe(MessageDef.DUNSHU_UPDATE, this._goOn);
    this.follow(this.UpdateContent);
  }

  override OnClose(): void {
    // Without this an automatic run could outlast the page that started it.
    this._run.Stop();
  }

  /** Answers whether there was a list to hide. */
  hideList(): boolean {
    // Has to be read before _showAll clears it. DunshuWin turns a true answer into 1 when the back
    // button is pressed.
    const { visible } = this.all;
    this._showAll(false);
    return visible;
  }

  UpdateContent(): void {
    const sword = this._sword;
    // Comes before the check for a sword, so an open list is brought up to date even when the id
    // has none. In that case the other parts keep what they showed.
    if (this.all.visible) this.all.refresh();
    if (!sword) return;
    const isOwned = sword.CanUpgrade();
    this.unlock.visible = !isOwned;
    this.growth.visible = isOwned;
    // The running state is handed on because show writes the button text again; otherwise a redraw
    // in the middle of a run would replace the word for stopping.
    if (isOwned) this.growth.show(sword, this.type, this._run.mIsAuto);
    else this.unlock.show(sword);
    this._showSword(sword, isOwned);
    this._showArrows();
  }

  private get _sword(): DunshuInfo | undefined {
    return GG.DunshuModel.GetInfo(this.id);
  }

  private get _action(): string {
    return this._sword ? swordTracks[this.type].action(this._sword) : '';
  }

  /**
   * The power label counts the attributes of the current track for an owned sword, and those of
   * the activation for one still to be won.
   */
  private _showSword(sword: DunshuInfo, isOwned: boolean): void {
    const { name = '', quality = 0, pic } = sword.GetConfig() ?? {};
    this.sword.show(pic);
    this.lbName.text = sword.level > 0 ? `${name} Lv${sword.level}` : name;
    ItemBase.SetColor(this.lbName, quality);
    const attributes = isOwned ? swordTracks[this.type].now(sword) : sword.GetActAttr();
    this.powerLabel.text = ItemConfig.CalcAttrScoreValue(attributes);
    // The stars and the tier nearly overlap, at y 452 and y 440, so at most one of them is
    // visible: stars for Grade, the tier for Inject, and neither for Level or for a sword not
    // owned. The skill line goes with the stars, and also appears while the sword is not owned.
    const showsGrade = isOwned && this.type === SwordTrack.Grade;
    this.stars.visible = showsGrade;
    if (showsGrade) this.stars.setStarGroup(sword.grade, sword.topGrade);
    this.lbSkill.visible = showsGrade || !isOwned;
    this.lbSkill.textFlow = TextFlowMaker.generateTextFlow(sword.GetSkillDesc());
    this.tier.visible = isOwned && this.type === SwordTrack.Inject;
    this.tier.show(sword);
  }

  // Which sword is shown

  private _showArrows(): void {
    const swords = GG.DunshuModel.GetSwords();
    // With three swords and the second one shown, place is 1: the left dot looks at the first
    // sword and the right dot at the third. The shown sword counts for neither dot.
    const place = swords.findIndex(({ id }) => id === this.id);
    UIHelper.setGray(this.btnLeft, place > 0);
    UIHelper.setGray(this.btnRight, place < swords.length - 1);
    const isAnyRed = (some: readonly DunshuInfo[]) => some.some((sword) => sword.ShowRed());
    this.dotLeft.visible = isAnyRed(swords.slice(0, place));
    this.dotRight.visible = isAnyRed(swords.slice(place + 1));
  }

  private _turn(direction: number): void {
    const swords = GG.DunshuModel.GetSwords();
    // Beyond either end of the list the index finds nothing, so the page stays where it is and
    // does not wrap around.
    const next = swords[swords.findIndex(({ id }) => id === this.id) + direction];
    if (next) this._choose(next.id);
  }

  private _choose(id: number): void {
    this.id = id;
    this._run.Stop();
    this.follow(this.UpdateContent);
  }

  private _showAll(isShown: boolean): void {
    this.all.visible = isShown;
    if (isShown) this.all.refresh();
  }

  // Steps

  private _activate(): void {
    const cost = this._sword?.GetActCost();
    // An activation without a cost is sent at once; any other has to pass the check first.
    if (!cost || Checker.Datas(cost, true, true)) GG.DunshuModel.SendActive(this.id);
  }

  /** Levels and grades rise by themselves until one is complete; infusing goes step by step. */
  private _rise(): void {
    const sword = this._sword;
    if (!sword) return;
    const track = swordTracks[this.type];
    if (this.type !== SwordTrack.Inject) {
      // The goal is the level at which the run starts. Begun at level 5, the run goes on while the
      // model still says 5 and ends when it says 6. It is set before Toggle, since _goOn compares
      // with it as soon as an update follows.
      this._goal = track.level(sword);
      this._run.Toggle();
    } else if (sword.IsSpriteBreach() || Checker.Datas(track.cost(sword), true, true)) track.rise(this.id);
  }

  /**
   * Each update during a run leads to at most one further step, and updates outside a run are
   * ignored. The run ends when the level has moved away from the goal or the track has no next
   * step.
   */
  private _goOn(): void {
    const sword = this._sword;
    if (!sword || !this._run.mIsAuto) return;
    const { level, hasNext } = swordTracks[this.type];
    if (this._goal === level(sword) && hasNext(sword)) this._run.Continue();
    else this._run.Stop();
  }

  /** A level is complete. */
  private _celebrate(): void {
    // While effects are still in the group, a further completed level adds no more on top of them.
    if (this.gpEffect.numChildren) return;
    UIHelper.PlayEff(this.gpEffect, getUiEffectName(this._sword?.GetConfig()?.quality ?? 0, 'shangceng'));
    UIHelper.PlayEff(this.gpEffect, 'eff_ui_huodetis6');
  }
}
