/*
 * Shared base of the window's pages about one owned general: the profile with its side buttons
 * above, and a lower half that each subclass fills through `showMore`. The general himself lives
 * in the window, `mContext`, so an arrow tapped on one page changes him for the others too.
 * `OnOpen` binds the buttons and follows `refresh`, which passes him to the profile, the buttons
 * and `showMore`. A subclass that overrides `OnOpen` must call this one, or nothing is bound or
 * drawn.
 */
import { GG } from '../../../core/registry/GG';
import type { Component } from '../../../engine/ui/Component';
import { column } from '../../../engine/ui/Group';
import type { PartsOf, Skin, SkinNode } from '../../../engine/ui/skin';
import { BaseView } from '../../../ui/framework/BaseView';
import { inMiddle } from '../../../ui/framework/growing';
import { pageSkin } from '../../../ui/framework/pageSkin';
import { ViewIndexDef } from '../../../ui/navigation/constants/ViewIndexDef';
import { entryButton } from '../../../ui/widgets/small/dottedButtons';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import type { NewGeneralInfo } from '../../NewGeneralInfo';
import { shareGeneral } from '../../shareGeneral';
import { IsUpStar } from '../../starUp';
import { GeneralMainListPanel } from '../main/GeneralMainListPanel';
import type { GeneralMainInfoWin } from './GeneralMainInfoWin';
import { generalProfile } from './GeneralProfile';

const upperHalf = [
  generalProfile('profile', { x: 0, y: 0 }),
  column(
    { gap: 4, align: 'center', x: 10, y: 60 },
    entryButton('btnLock'),
    entryButton('btnDraw'),
    entryButton('btnStarUp', { icon: 'ui_wj_shengxing', label: '升星' }),
    entryButton('btnReset', { icon: 'ui_wj_chongzhi', label: '重置' }),
    entryButton('btnShare', { icon: 'ui_wj_fenxiang', label: '分享' }),
  ),
] as const;

/**
 * Derived from the tuple above, so a part added there is typed here as well. The `as const` keeps
 * the literal names that this needs.
 */
type UpperHalf = PartsOf<[...typeof upperHalf]>;

/** The skin of a page about one of the player's generals. What it adds begins at `y: 610`. */
export function detailSkin<C extends SkinNode[]>(name: string, ...content: C): Skin<UpperHalf & PartsOf<C>> {
  return pageSkin(name, ...inMiddle(0, 600, ...upperHalf, ...content)) as Skin<UpperHalf & PartsOf<C>>;
}

/** Below this quality there are no large drawings of generals. */
const drawnQuality = 2;

/** A page about one of the player's generals. Its skin is a `detailSkin`, its tab hands it the window. */
export abstract class GeneralDetailPage extends BaseView {
  /**
   * `declare` gives these members a type without creating fields. Plain field declarations could
   * overwrite with `undefined` what the skin or the tab puts here.
   */
  declare readonly mContext: GeneralMainInfoWin;
  declare readonly profile: UpperHalf['profile'];
  declare readonly btnLock: UpperHalf['btnLock'];
  declare readonly btnDraw: UpperHalf['btnDraw'];
  declare readonly btnStarUp: UpperHalf['btnStarUp'];
  declare readonly btnReset: UpperHalf['btnReset'];
  declare readonly btnShare: UpperHalf['btnShare'];
  /** The camp whose generals the arrows go through. */
  private _camp = 0;

  override OnOpen(): void {
    // Copied once, so browsing stays within this camp until the page is opened again, even if the
    // list's selection changes.
    this._camp = GeneralMainListPanel.SELECT_IDX;
    this.profile.onBrowse = (general) => {
      this.mContext.general = general;
      this.follow(this.refresh);
    };
    // The request carries the opposite of the present state, so one button both locks and unlocks.
    this._onTap(this.btnLock, ({ mPetDbid, mLock }) => GG.GeneralModel.SendGeneralLock(mPetDbid, !mLock));
    this._onTap(this.btnDraw, ({ mPetDbid, mIsShowDraw }) => {
      GG.GeneralModel.SendGeneralShowDraw(mPetDbid, !mIsShowDraw);
    });
    this._onTap(this.btnStarUp, gainStar);
    this._onTap(this.btnReset, reset);
    this._onTap(this.btnShare, shareGeneral);
    this.follow(this.refresh);
  }

  /** Other pages of the window need its own background. */
  override OnClose(): void {
    this.mContext.setBaseImgBgVisible(true);
  }

  /** Hook: shows the lower half. */
  protected abstract showMore(general: NewGeneralInfo): void;

  protected refresh(): void {
    const { general } = this.mContext;
    // With no general the page keeps what it showed last, and `showMore` is not called.
    if (!general) return;
    const list = GG.GeneralModel.GetGeneralListByCamp(this._camp);
    this.profile.show(general);
    // The list and the place must come from the same camp, or the arrows would lead to the wrong
    // neighbours.
    this.profile.showPlace(list, GG.GeneralModel.GetGeneralPosInGeneralList(general.mPetDbid, this._camp));
    this.btnLock.icon = general.GetBtnLockStr();
    this.btnLock.label = general.mLock ? '已锁定' : '未锁定';
    // With a limit of 4, a general of quality 3 has no star button and one of quality 4 has. A
    // missing limit counts as 0.
    UIHelper.SetVisible(this.btnStarUp, general.GetQuality() >= (GG.Config.petbaseConfig?.starLImit ?? 0));
    this.btnStarUp.redPoint.visible = IsUpStar(general);
    this._showLook(general);
    this.showMore(general);
  }

  private _showLook(general: NewGeneralInfo): void {
    const hasDrawing = general.GetQuality() >= drawnQuality;
    // Both conditions are needed: at quality 1 the figure is shown even if `mIsShowDraw` is set,
    // and the button to switch is hidden.
    const isDrawn = hasDrawing && general.mIsShowDraw;
    if (isDrawn) this.profile.showDrawing(general);
    else this.profile.showFigure(general);
    this.mContext.SetImgBgSource(`wujiangBg_0${general.GetCamp()}`);
    // A figure leaves the window's background hidden, which is why `OnClose` turns it on again.
    this.mContext.setBaseImgBgVisible(isDrawn);
    UIHelper.SetVisible(this.btnDraw, hasDrawing);
    // Icon and label name the look that a tap switches to, not the one on show.
    this.btnDraw.icon = isDrawn ? 'ui_icon_moxing' : 'ui_icon_lihui';
    this.btnDraw.label = isDrawn ? '模型' : '立绘';
  }

  /**
   * Looks up the general at the moment of the tap, so handlers bound once still act on the right
   * one after browsing. Without a general the tap does nothing.
   */
  private _onTap(control: Component, act: (general: NewGeneralInfo) => void): void {
    this.AddClick(control, () => {
      if (this.mContext.general) act(this.mContext.general);
    });
  }
}

/** Leads to where he gains a star. */
export function gainStar({ mPetDbid }: NewGeneralInfo): void {
  GG.ViewManager.Guide(ViewIndexDef.PetUpstar, mPetDbid);
}

/**
 * The checks run in order: a general of level 1 who is also in battle gets the battle tip. Only
 * one who passes both reaches the window, and nothing is reset here.
 */
function reset(general: NewGeneralInfo): void {
  if (general.HasBattleOrAssistBattle()) GG.UserTips.InfoTip('已上阵武将不能重置');
  else if (general.mLevel === 1) GG.UserTips.InfoTip('1级的武将不需要重置');
  else GG.ViewManager.open('GeneralResetTipWin', general);
}
