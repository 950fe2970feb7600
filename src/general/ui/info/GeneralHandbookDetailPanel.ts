/*
 * Full page about a general of the handbook, with his profile, abilities, magic crystal, purchase
 * and first reward. `_general` is the shared state: `OnOpen` and the arrows set it and then follow
 * `_show`, which fills every part from it. The tap handlers read it when they run, so they need
 * not be bound again after browsing. Purchase and reward are judged by the kind of general,
 * through `mPetId`.
 */
import { GG } from '../../../core/registry/GG';
import type { DisplayObject } from '../../../engine/display/DisplayObject';
import { column, group } from '../../../engine/ui/Group';
import { image, label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { GeneralKind } from '../../../shared/general/GeneralKind';
import type { GeneralShowPanel } from '../../../shared/general/GeneralShowPanel';
import { backdrop } from '../../../ui/framework/Backdrop';
import { commonWindowBg } from '../../../ui/framework/CommonWindowBg';
import { FullFrame } from '../../../ui/framework/FullView';
import { inMiddle } from '../../../ui/framework/growing';
import { away, whole } from '../../../ui/framework/skinParts';
import { itemBaseNotName } from '../../../ui/widgets/item/itemVariants';
import { entryButton } from '../../../ui/widgets/small/dottedButtons';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import type { NewGeneralInfo } from '../../NewGeneralInfo';
import { GeneralHandbookPanel } from '../main/GeneralHandbookPanel';
import { generalAbilities } from './GeneralAbilities';
import { generalProfile } from './GeneralProfile';

/**
 * Text colours of the reward line: green while it can be taken, red otherwise.
 */
const [green, red] = [0x58bc58, 0xff2c2c];
/** Lesser kinds have no magic crystals. */
const crystalQuality = 3;

/**
 * The buttons and the reward start out hidden through `away`; `_show` decides for each general
 * which of them appear.
 */
const GeneralHandbookDetailSkin = skin(
  'GeneralHandbookDetailSkin',
  {},
  backdrop('imgBg'),
  commonWindowBg('commonWindowBg', { title: '武将信息' }),
  group(
    { width: 720, horizontalCenter: 0, top: 92, bottom: 118 },
    ...inMiddle(
      0,
      660,
      generalProfile('profile'),
      column(
        { gap: 16, align: 'center', x: 10, y: 100 },
        entryButton('btnCrystal', { icon: 'ui_wj_mojing', label: '魔晶', ...away }),
        entryButton('btnBuy', { icon: 'ui_wj_goumai', label: '购买', ...away }),
        column(
          'gpReward',
          { gap: 6, align: 'center', ...away },
          group(
            itemBaseNotName('reward'),
            image('imgTaken', {
              source: 'ui_tyzy_yilingqu',
              touchEnabled: false,
              horizontalCenter: 0,
              verticalCenter: 0,
            }),
          ),
          group(
            { width: 130, height: 34 },
            // His feathers may reach down to here.
            image({ source: 'ui_zd_bm_tishibg', ...whole, slice: [40, 8, 40, 8] }),
            label('labReward', { look: 'number', horizontalCenter: 0, verticalCenter: 0 }),
          ),
        ),
      ),
      generalAbilities('abilities', { x: 12, y: 670 }),
    ),
  ),
);

/** A general of the handbook, whether the player ever had him or not. */
export class GeneralHandbookDetailPanel extends skinned(FullFrame, GeneralHandbookDetailSkin) {
  private _general: NewGeneralInfo | undefined;

  /** The figure of a kind of general. */
  static showGeneralModel(generalId: number, figure: GeneralShowPanel): void {
    // A kind without a handbook record leaves the figure as it was.
    const general = GG.GeneralModel.GetGeneralHandbookInfo(generalId);
    if (general) figure.ShowMyGeneral(general);
  }

  override OnOpen(general?: NewGeneralInfo): void {
    this.showPages();
    // The picture in `imgBg` follows the general's camp, so the window's own background is
    // switched off here.
    this.commonWindowBg.setBgImgVisible(false);
    this._general = general;
    this.AddClick(this.btnCrystal, () => GG.ViewManager.open('GeneralMagicCrystalPanel', this._general?.mPetId));
    // The offer is looked up at the tap, so the window gets the entry that the shop list holds
    // then.
    this.AddClick(this.btnBuy, () => GG.ViewManager.open('GeneralBuyPanel', this._offer));
    this.AddClick(this.gpReward, this._takeReward);
    // Only the record changes hands here; the list and the neighbours are worked out anew in
    // `_show`.
    this.profile.onBrowse = (neighbour) => {
      this._general = neighbour;
      this.follow(this._show);
    };
    this.follow(this._show);
  }

  GetGuideTarget(): Record<number, DisplayObject> {
    return { 1: this.gpReward };
  }

  private _show(): void {
    const { _general: general } = this;
    if (!general) return;
    const { mPetId } = general;
    const { generalHandbookModel: handbook } = GG.GeneralModel;
    // The quality comes from the general and the camp from the handbook's selection. The arrows
    // therefore stay among generals of the same quality within that selection.
    const [quality, camp] = [general.GetQuality(), GeneralHandbookPanel.SELECT_IDX];
    const list = handbook.GetAllGeneralHandbookListByQuality(quality, camp);
    this.imgBg.source = `wujiangBg_0${general.GetCamp()}`;
    this.profile.show(general);
    // The place is asked for with the same quality and camp as the list above, since it is used as
    // an index into that list.
    this.profile.showPlace(list, handbook.GetGeneralPosInGeneralHandbookList(mPetId, quality, camp));
    this.profile.showFigure(general);
    this.abilities.show(general);
    // Both the switch in the configuration and the quality count: with the switch on, quality 2
    // has no crystal button and quality 3 has one. A missing configuration hides it for all.
    const hasCrystal = Boolean(GG.Config.petbaseConfig?.mojingOpen) && quality >= crystalQuality;
    UIHelper.SetVisible(this.btnCrystal, hasCrystal);
    // Tied to `hasCrystal`, so the dot is off whenever the button is hidden.
    this.btnCrystal.redPoint.visible = hasCrystal && handbook.IsShowMagicCrystalActRp(mPetId);
    UIHelper.SetVisible(this.btnBuy, this._offer !== undefined);
    this._showReward(general);
  }

  /** His card, while it is on sale. */
  private get _offer() {
    // Shop entries are matched by the item that stands for the general, not by his own id. Without
    // a general the id 0 is looked up.
    const card = GeneralKind.GetItemId(this._general?.mPetId ?? 0);
    return GG.ShopManage.generalShopDataList.find(({ itemid }) => itemid === card);
  }

  /** What the first general of the kind brings. */
  private _showReward({ mPetId }: NewGeneralInfo): void {
    // Only the first entry of the reward list is shown. An empty or missing list gives
    // `undefined`, which hides the whole group.
    const [reward] = GeneralKind.GetGeneralListConfig(mPetId)?.reward ?? [];
    const isTaken = GG.GeneralModel.generalHandbookModel.CheckIsGetReward(mPetId);
    const canTake = this._canTake(mPetId);
    UIHelper.SetVisible(this.gpReward, reward !== undefined);
    this.reward.data = reward;
    // A reward that cannot be taken is described instead.
    this.reward.touchEnabled = this.reward.touchChildren = !canTake;
    this.imgTaken.visible = isTaken;
    // There are three states: taken, ready to take, and not yet earned. Taken is tested first;
    // both it and the unearned state are written in red, as `canTake` is false for each.
    this.labReward.text = isTaken ? '已领取' : canTake ? '点击领取' : '未获取';
    this.labReward.textColor = canTake ? green : red;
  }

  /**
   * The kind must have been activated and its reward not yet taken. `_showReward` and
   * `_takeReward` share this test, so the green line and the request agree.
   */
  private _canTake(generalId: number): boolean {
    const { generalHandbookModel: handbook } = GG.GeneralModel;
    return handbook.CheckIsActByGeneralId(generalId) && !handbook.CheckIsGetReward(generalId);
  }

  /**
   * The click handler on the group stays bound in every state, so the right to the reward is
   * checked again before anything is sent.
   */
  private _takeReward(): void {
    const { mPetId = 0 } = this._general ?? {};
    if (this._canTake(mPetId)) GG.GeneralModel.SendGetFirstActReward(mPetId);
  }
}
