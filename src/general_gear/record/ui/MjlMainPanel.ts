import { AttributeData } from '../../../core/attr/AttributeData';
import { CommonUtils } from '../../../core/helpers/CommonUtils';
import { GG } from '../../../core/registry/GG';
import { StringUtils } from '../../../core/text/StringUtils';
import { TextFlowMaker } from '../../../core/text/TextFlowMaker';
import type { DisplayObject } from '../../../engine/display/DisplayObject';
import { button } from '../../../engine/ui/Button';
import type { ListItemEvent } from '../../../engine/ui/events';
import { column, row } from '../../../engine/ui/Group';
import { rowList } from '../../../engine/ui/List';
import { progressBar } from '../../../engine/ui/ProgressBar';
import { image, label } from '../../../engine/ui/parts';
import { scroller } from '../../../engine/ui/Scroller';
import { skinned } from '../../../engine/ui/skin';
import { tabBar } from '../../../engine/ui/TabBar';
import { TagType } from '../../../redpoint/constants/TagType';
import { generalShowPanel } from '../../../shared/general/GeneralShowPanel';
import { GeneralTabItem } from '../../../shared/general/GeneralTabItem';
import { generalTitleComp } from '../../../shared/general/GeneralTitleComp';
import { BaseView } from '../../../ui/framework/BaseView';
import { inMiddle } from '../../../ui/framework/growing';
import { pageSkin } from '../../../ui/framework/pageSkin';
import { powerLabel } from '../../../ui/widgets/attr/PowerLabel';
import { Color } from '../../../ui/widgets/Color';
import { LeftButtonSkin, RightButtonSkin } from '../../../ui/widgets/lists/arrowButtons';
import { ListLRBtnCtrl } from '../../../ui/widgets/lists/ListLRBtnCtrl';
import { dottedButton, entryButton } from '../../../ui/widgets/small/dottedButtons';
import { panel } from '../../../ui/widgets/small/panel';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import type { MingjiangluInfo } from '../MingjiangluInfo';
import { stripOrder } from '../recordRules';
import { iconWidth, MjlIconItem } from './MjlIconItem';
import { fullText, showAttributes, showGeneral } from './recordParts';

const MjlMainPanelSkin = pageSkin(
  'MjlMainPanelSkin',
  ...inMiddle(
    260,
    640,
    tabBar('tabBar', { itemRenderer: GeneralTabItem, gap: 4, horizontalCenter: 0, y: 10 }),
    panel(
      { x: 12, y: 78, width: 696, height: 132 },
      button('btnLeft', { skinName: LeftButtonSkin.name, x: 10, verticalCenter: 0 }),
      scroller(
        { horizontalCenter: 0, verticalCenter: 0, width: 5 * iconWidth, height: 112 },
        rowList('list', { itemRenderer: MjlIconItem }),
      ),
      button('btnRight', { skinName: RightButtonSkin.name, right: 10, verticalCenter: 0 }),
    ),
    image({ source: 'ui_js_zhandi', horizontalCenter: 0, y: 260, width: 460, height: 380 }),
    generalShowPanel('figure', { x: 360, y: 594, width: 1, height: 1, scaleX: 1.2, scaleY: 1.2 }),
    generalTitleComp('caption', { x: 110, y: 222, width: 500 }),
    column(
      { gap: 14, right: 22, y: 300 },
      entryButton('btnFame', { icon: 'ui_mjl_swjc', label: '声望加成' }),
      entryButton('btnTotal', { icon: 'ui_mjl_sxzl', label: '属性总览' }),
    ),
    powerLabel('power', { horizontalCenter: 0, y: 622 }),

    panel(
      { x: 12, y: 690, width: 344, height: 284 },
      column(
        { gap: 4, left: 24, right: 16, top: 20 },
        label('labLevel', { look: 'heading', wordWrap: false }),
        label('labRecordFame', { wordWrap: false }),
        column('gpAttrs', { gap: 0 }),
        label('labStar', { look: 'note', wordWrap: false }),
        label('labStarBonus', { look: 'note', wordWrap: false }),
      ),
    ),
    panel(
      { x: 364, y: 690, width: 344, height: 284 },
      column(
        { gap: 8, left: 24, right: 16, top: 20 },
        row({ gap: 8 }, label({ text: '名将声望', look: 'heading' }), label('labFame', { look: 'heading' })),
        progressBar('bar', { width: 296, height: 24 }),
        label('labTarget', { look: 'note', wordWrap: false }),
        column(
          'gpNext',
          { gap: 6 },
          label({ text: '下级声望加成', look: 'heading' }),
          label('labNext', { lineSpacing: 8, wordWrap: false }),
        ),
      ),
    ),
    dottedButton('btnUp', { width: 260, height: 72, horizontalCenter: 0, y: 986 }),
  ),
);

const shownAttributes = 3;

/** The record of famous generals, by camps: what each gives, and how far the player's fame has come. */
export class MjlMainPanel extends skinned(BaseView, MjlMainPanelSkin) {
  static override ICON = 'ui_mjl_mjl';
  static override NAME = '名将录';
  static override TITLE = '名将录';
  static override TAG = TagType.mjl;

  /** Those of the camp, in the order that they had when the player turned to it. */
  private _infos: MingjiangluInfo[] = [];
  /** The record that is shown. */
  private _info: MingjiangluInfo | undefined;
  private readonly _arrows = new ListLRBtnCtrl(this.list, this.btnLeft, this.btnRight, iconWidth);

  override OnOpen(): void {
    this.AddItemClick(this.tabBar, this._beginCamp);
    this.AddItemClick(this.list, ({ item }: ListItemEvent<MingjiangluInfo>) => this._choose(item));
    this.AddClick(this.btnUp, () => GG.ViewManager.open('MjlUpLvPanel', this._info));
    this.AddClick(this.btnFame, () => GG.ViewManager.open('MjlSwAttrsShowPanel'));
    this.AddClick(this.btnTotal, () => GG.ViewManager.open('MjlAllShowPanel'));
    if (this.bar.labelDisplay) this.bar.labelDisplay.visible = false;
    this.tabBar.dataProvider = GG.GeneralModel.GetGeneralCampInfoArray().slice(1);
    this.tabBar.selectedIndex = 0;
    this._beginCamp();
  }

  override OnClose(): void {
    this.figure.CleanAvatar();
  }

  GetGuideTarget(): Record<number, DisplayObject | undefined> {
    return { 1: this.tabBar.getElementAt(2), 2: this.btnUp };
  }

  private _beginCamp(): void {
    this._infos = stripOrder(GG.MingjiangluModel.getCampList(this.tabBar.selectedIndex + 1));
    this._choose(this._infos[0]);
    this._arrows.SetPage(0);
  }

  private _choose(info: MingjiangluInfo | undefined): void {
    this._info = info;
    this.follow(this._show);
  }

  private _show(): void {
    const { list, tabBar } = this;
    tabBar.validateNow();
    for (let at = 0; at < tabBar.numElements; at++) {
      const isRed = GG.MingjiangluModel.getCampList(at + 1).some((info) => info.canUplv());
      UIHelper.ShowRedPoint(tabBar.getElementAt(at), isRed);
    }
    list.dataProvider = this._infos;
    list.selectedItem = this._info;
    if (this._info) this._showRecord(this._info);
    this._showFame();
  }

  private _showRecord(info: MingjiangluInfo): void {
    showGeneral(this, info);
    this.labLevel.text = `${info.lv}级名将录`;
    this.power.text = info.power;
    this.labRecordFame.text = `名将声望：${CommonUtils.overLength(info.getShowSW())}`;
    showAttributes(this.gpAttrs, info.getShowAttrs().slice(0, shownAttributes));
    this._showStars(info);
    this.btnUp.label = info.act ? '升 级' : '激活';
    this.btnUp.redPoint.visible = info.canUplv();
  }

  private _showStars({ id, quality }: MingjiangluInfo): void {
    const star = GG.GeneralModel.GetMaxStarGeneralInfoById(id)?.mstar;
    const isOwned = star !== undefined;
    const text = isOwned
      ? `当前武将最高星级：${StringUtils.addColor(star, Color.l_green_1)}星`
      : StringUtils.addColor('暂无该武将', Color.Red);
    this.labStar.textFlow = TextFlowMaker.generateTextFlow(text);
    const { staratter = 0 } = (isOwned && GG.Config.PetGetMjvalueConfig?.[quality]?.[star]) || {};
    this.labStarBonus.text = `基础属性+${staratter}%`;
  }

  private _showFame(): void {
    const model = GG.MingjiangluModel;
    const isMax = model.isMaxSw();
    const reached = Math.max(0, model.swNum - model.getLvSwNum());
    const wanted = model.getLvSwNum(true) - model.getLvSwNum();
    this.labFame.text = model.swNum;
    this.bar.maximum = isMax ? 1 : wanted;
    this.bar.value = isMax ? 1 : reached;
    const target = `距离下一目标${StringUtils.addColor(reached, Color.l_green_1)}/${wanted}`;
    this.labTarget.textFlow = TextFlowMaker.generateTextFlow(isMax ? `         ${fullText}` : target);
    UIHelper.SetVisible(this.gpNext, !isMax);
    const next = GG.Config.PetMjFameproConfig?.[model.swLv + 1]?.fameatter ?? [];
    this.labNext.text = next
      .map(({ type, value }) => `全体${AttributeData.getAttrStrByType(type)}+${value}`)
      .join('\n');
  }
}
