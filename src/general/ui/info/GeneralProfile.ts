/*
 * Upper half shared by the pages of owned generals and the handbook: name, level, stars, power,
 * look, skills and arrows. The owner calls `show` for the facts, `showPlace` for the neighbours,
 * and then either `showFigure` or `showDrawing` for the look. An arrow changes nothing here by
 * itself: it reports the neighbour through `onBrowse`, and the owner is expected to call these
 * methods again. Tap handlers use the general kept by the last `show`.
 */
import { ResDataPath } from '../../../assets/ResDataPath';
import { MessageDef } from '../../../core/events/MessageDef';
import { GG } from '../../../core/registry/GG';
import { button } from '../../../engine/ui/Button';
import { column, group, row } from '../../../engine/ui/Group';
import { image, label } from '../../../engine/ui/parts';
import { part, skin, skinned } from '../../../engine/ui/skin';
import { generalShowPanel } from '../../../shared/general/GeneralShowPanel';
import { generalSkillIconItem } from '../../../shared/general/GeneralSkillIconItem';
import { generalTitleComp } from '../../../shared/general/GeneralTitleComp';
import { SetGeneralEffect } from '../../../shared/general/generalEffects';
import { Component } from '../../../ui/framework/Component';
import { away } from '../../../ui/framework/skinParts';
import { powerLabel } from '../../../ui/widgets/attr/PowerLabel';
import { createClip } from '../../../ui/widgets/clips';
import { generalStarLevel } from '../../../ui/widgets/heads/GeneralStarLevel';
import { LeftButtonSkin, RightButtonSkin } from '../../../ui/widgets/lists/arrowButtons';
import { entryButton } from '../../../ui/widgets/small/dottedButtons';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import type { NewGeneralInfo } from '../../NewGeneralInfo';

/**
 * Serves both as the name of the effect to load and as the name of the child that plays it.
 */
const weaponEffect = 'sb_yitian_1';
const arrow = { width: 72, height: 96, y: 400 } as const;

/**
 * The drawing and the figure share the same space, and only one of them is visible at a time.
 * Parts that merely show pictures take no touches, so they do not catch taps meant for the arrows
 * and buttons.
 */
const GeneralProfileSkin = skin(
  'GeneralProfileSkin',
  { width: 720, height: 610, touchEnabled: false, touchThrough: true },
  group(
    'gpDrawing',
    { width: 720, height: 610, touchEnabled: false },
    image('imgDraw', { horizontalCenter: 0, bottom: 0, width: 385, height: 610 }),
    group('gpSweep', { x: 360, y: 305 }),
  ),
  group('gpStar', { x: 360, y: 380, touchEnabled: false }),
  generalShowPanel('figure', { x: 360, y: 520, width: 1, height: 1, scaleX: 1.55, scaleY: 1.55, touchEnabled: false }),
  generalTitleComp('title', { x: 110, y: 4, width: 500 }),
  row(
    { gap: 14, align: 'center', horizontalCenter: 0, y: 62 },
    label('labLevel', { look: 'outlined' }),
    generalStarLevel('star', { mGap: 0 }),
    image('imgTab', { width: 46, height: 46, ...away }),
  ),
  button('btnLeft', { skinName: LeftButtonSkin.name, x: 112, ...arrow }),
  button('btnRight', { skinName: RightButtonSkin.name, x: 528, ...arrow }),
  column(
    { gap: 10, align: 'center', right: 4, y: 100, width: 120 },
    entryButton('btnWeapon', { icon: 'ui_sbxt_shenbing', label: '神兵', ...away }),
    generalSkillIconItem('combSkill', away),
    entryButton('btnTrait', { label: '阵营特性', ...away }),
    generalSkillIconItem('breach', away),
  ),
  powerLabel('power', { horizontalCenter: 0, y: 552 }),
);

/** Who a general is, the upper half of every page about one: the player's own, or one of the handbook. */
export class GeneralProfile extends skinned(Component, GeneralProfileSkin) {
  /** Called with the neighbour to whom an arrow leads. */
  onBrowse: ((general: NewGeneralInfo) => void) | undefined;
  private _general: NewGeneralInfo | undefined;
  /**
   * Left neighbour first, then right; `undefined` where the list ends. Until `showPlace` is called
   * both arrows lead nowhere.
   */
  private _neighbours: readonly (NewGeneralInfo | undefined)[] = [];

  /**
   * Neither the look nor the neighbours are set here, so the owner must call the other methods as
   * well.
   */
  show(general: NewGeneralInfo): void {
    this._general = general;
    this.title.OnUpdate(general);
    this.labLevel.text = `Lv.${general.mLevel}`;
    this.star.StarLv = general.mstar;
    this.power.text = general.GetMainInfoPower();
    this.imgTab.source = general.GetZiZhiSource();
    UIHelper.SetVisible(this.imgTab, general.GetZiZhiSource() !== '');
    this._showCombination(general);
    this._showBreach(general);
    this._showWeapon(general);
  }

  /** The arrows lead through the list in which he stands at this place. */
  showPlace(list: readonly NewGeneralInfo[], index: number): void {
    // In a list of three, place 0 gives nothing on the left and entry 1 on the right; place 2
    // gives entry 1 and nothing. A negative place means that he is not in the list. Without the
    // test, -1 would make entry 0 his right neighbour.
    this._neighbours = index < 0 ? [] : [list[index - 1], list[index + 1]];
    UIHelper.setGray(this.btnLeft, this._neighbours[0] !== undefined);
    UIHelper.setGray(this.btnRight, this._neighbours[1] !== undefined);
  }

  showFigure(general: NewGeneralInfo): void {
    this.figure.ShowMyGeneral(general);
    this.figure.visible = true;
    this.gpDrawing.visible = false;
    // Ends the sweep that `showDrawing` started, which would otherwise go on looping in the hidden
    // group.
    this.gpSweep.removeChildren();
    SetGeneralEffect(this.gpStar, general.mPetDbid);
  }

  showDrawing(general: NewGeneralInfo): void {
    // The star effect belongs to the figure, so it disappears together with it.
    this.figure.visible = this.gpStar.visible = false;
    this.gpDrawing.visible = true;
    this.imgDraw.source = ResDataPath.GetPetDrawImgPath(general.GetListConfig()?.draw ?? '');
    // The sweep is a loop, so one clip is enough. It is kept from drawing to drawing and made anew
    // only after `showFigure` has removed it.
    if (!this.gpSweep.numChildren) this.gpSweep.addChild(createClip()).loadUIEftLoop('eff_ui_wu_saoguang');
  }

  /**
   * The handlers look up the neighbour or the general when tapped, so one binding serves every
   * general shown later.
   */
  protected override addEvents(): void {
    this.AddClick(this.btnLeft, () => this._browse(0));
    this.AddClick(this.btnRight, () => this._browse(1));
    this.AddClick(this.btnWeapon, this._openWeapon);
    this.AddClick(this.combSkill, () => GG.ViewManager.open('GeneralBingFuPanel', this._general));
    this.AddClick(this.btnTrait, () => GG.ViewManager.open('GeneralCampTeXingPanel', this._general?.GetCamp()));
    this.AddClick(this.breach, this._openBreach);
  }

  /**
   * The avatar is cleared together with the handlers; `showFigure` has to be called to fill the
   * figure again.
   */
  protected override delEvents(): void {
    this.figure.CleanAvatar();
  }

  private _browse(side: number): void {
    const neighbour = this._neighbours[side];
    // The list does not wrap around: at either end the arrow does nothing. It also does nothing
    // while the owner has set no `onBrowse`.
    if (neighbour) this.onBrowse?.(neighbour);
  }

  /** The skill that he uses together with another, and the trait that it has. */
  private _showCombination(general: NewGeneralInfo): void {
    const isShown = general.IsShowCombSkill();
    UIHelper.SetVisible(this.combSkill, isShown);
    UIHelper.SetVisible(this.btnTrait, isShown);
    // The lines below need a combined skill, so they are skipped for a general without one.
    if (!isShown) return;
    this.combSkill.SetImgSkillBySkillId(general.GetCombSkillId());
    this.combSkill.SetLabLvVisible(false);
    // A missing configuration or an empty list leaves the name blank.
    this.combSkill.SetLabNameTxt(general.GetCombUpConfig()?.[0]?.name ?? '');
    this.btnTrait.icon = general.GetCampTeXingIcon();
  }

  private _showBreach({ mPetId }: NewGeneralInfo): void {
    // Looked up by the kind of general, so the icon appears for handbook entries too. Without a
    // row it is hidden.
    const row = GG.GeneralModel.generalExtraInfo.GetJieXianBaseConfigById(mPetId);
    UIHelper.SetVisible(this.breach, row !== undefined);
    if (!row) return;
    this.breach.SetImgSkill(row.icon ?? '');
    this.breach.SetLabLvVisible(false);
    this.breach.SetLabNameTxt(row.name ?? '');
  }

  private _showWeapon({ mPetId, mPetDbid }: NewGeneralInfo): void {
    const { generalHandbookModel: handbook } = GG.GeneralModel;
    const { btnWeapon } = this;
    const isShown = handbook.HasMagicWeapon(mPetId);
    UIHelper.SetVisible(btnWeapon, isShown);
    // The dot is only for records without a `mPetDbid`, so one of the player's own generals never
    // shows it here.
    btnWeapon.redPoint.visible = !mPetDbid && handbook.IsRedMagicWeaponById(mPetId);
    // The glow stays on the button when the general changes. Finding it by name keeps each call of
    // `show` from adding another.
    if (!isShown || btnWeapon.getChildByName(weaponEffect)) return;
    const glow = btnWeapon.addChild(createClip());
    glow.name = weaponEffect;
    glow.x = btnWeapon.width / 2;
    glow.y = btnWeapon.width / 2;
    glow.loadFile(ResDataPath.GetWeaponUIEffec(weaponEffect));
  }

  private _openWeapon(): void {
    const { mPetId = 0 } = this._general ?? {};
    // The button can be seen before the general is activated, but a tap then only gives a tip.
    // Without a general the id 0 is checked.
    if (!GG.GeneralModel.generalHandbookModel.CheckIsActByGeneralId(mPetId)) {
      GG.UserTips.InfoTip('激活武将后开启');
      return;
    }
    // Views that already listen learn of the general through the message; the window opened next
    // gets his id as an argument.
    GG.MessageCenter.dispatch(MessageDef.MAGIC_WEAPON_CHANGE_GENERAL, mPetId);
    GG.ViewManager.open('MagicWeaponMainWin', 0, mPetId);
  }

  /** The player's own general may gain more here than one of the handbook. */
  private _openBreach(): void {
    const { _general: general } = this;
    // A `mPetDbid` of 0 marks a record that is not the player's own, and the extra `true` is then
    // left out.
    if (general?.mPetDbid) GG.ViewManager.open('GeneralLimitBreachWin', general, true);
    else GG.ViewManager.open('GeneralLimitBreachWin', general);
  }
}

/**
 * Lets a skin place the profile as a named part, as in `generalProfile('profile', { x: 0, y: 0
 * })`; the page then reaches it under that name.
 */
export const generalProfile = part(GeneralProfile);
