import { ItemConfig } from '../../../config/ItemConfig';
import { Checker } from '../../../core/checks/Checker';
import { GG } from '../../../core/registry/GG';
import { StringUtils } from '../../../core/text/StringUtils';
import { button } from '../../../engine/ui/Button';
import { column, group } from '../../../engine/ui/Group';
import { image, label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { generalCaption } from '../../../shared/general/GeneralCaption';
import { generalShowPanel } from '../../../shared/general/GeneralShowPanel';
import { SetGeneralEffect } from '../../../shared/general/generalEffects';
import { BaseView } from '../../../ui/framework/BaseView';
import { Component } from '../../../ui/framework/Component';
import { inMiddle } from '../../../ui/framework/growing';
import { pageSkin } from '../../../ui/framework/pageSkin';
import { away, whole } from '../../../ui/framework/skinParts';
import { powerLabel } from '../../../ui/widgets/attr/PowerLabel';
import { circleProgressBar } from '../../../ui/widgets/bars/CircleProgressBar';
import { consumeTwoLabel } from '../../../ui/widgets/price/ConsumeTwoLabel';
import { panel } from '../../../ui/widgets/small/panel';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import type { NewGeneralInfo } from '../../NewGeneralInfo';
import type { GeneralMainInfoWin } from '../info/GeneralMainInfoWin';
import { GeneralMainListPanel } from '../main/GeneralMainListPanel';

const GeneralMainPotentialItemSkin = skin(
  'GeneralMainPotentialItemSkin',
  { width: 40, height: 40, anchorOffsetX: 20, anchorOffsetY: 20 },
  image('imgSelect', { source: 'ui_wjqn_xuanzhong', left: -7, right: -7, top: -7, bottom: -7, visible: false }),
  image('imgItem', whole),
);

/** A step on the ring. */
export class GeneralMainPotentialItem extends skinned(Component, GeneralMainPotentialItemSkin) {
  SetInfo({ item, select }: { item: string; select: boolean }): void {
    this.SetItemImg(item);
    this.imgSelect.visible = select;
  }

  SetItemImg(picture: string): void {
    this.imgItem.source = picture;
  }
}

const ring = { x: 360, y: 392 } as const;
const radius = 267;
/** The beads lie on the middle of its band. */
const size = 584;
const circle = { x: ring.x - size / 2, y: ring.y - size / 2, width: size, height: size } as const;
const perTier = 10;
const [lit, dark] = ['ui_hz_yh01', 'ui_hz_yh02'];
const attributes = { x: 20, y: 52, gap: 2 } as const;

const GeneralMainPotentialSkin = pageSkin(
  'GeneralMainPotentialSkin',
  ...inMiddle(
    0,
    730,
    group('gpStar', { x: ring.x, y: 420, touchEnabled: false }),
    generalShowPanel('figure', {
      x: ring.x,
      y: 570,
      width: 1,
      height: 1,
      scaleX: 1.7,
      scaleY: 1.7,
      touchEnabled: false,
    }),
    image({ source: 'ui_quan_jindu', ...circle, alpha: 0.2 }),
    circleProgressBar('ring', circle),
    group('gpBeads', { ...ring, touchEnabled: false }),
    generalCaption('caption', { x: 190, y: 0 }),
    button('btnLeft', { skinName: 'LeftButtonSkin', x: 8, y: 320, width: 72, height: 96 }),
    button('btnRight', { skinName: 'RightButtonSkin', right: 8, y: 320, width: 72, height: 96 }),
    label('labTier', { look: 'title', horizontalCenter: 0, y: 594 }),
    powerLabel('power', { horizontalCenter: 0, y: 682 }),
    panel(
      { x: 12, y: 738, width: 342, height: 182 },
      label({ text: '当前属性', look: 'heading', x: 20, y: 14 }),
      column('gpTotal', attributes),
    ),
    panel(
      { x: 366, y: 738, width: 342, height: 182 },
      label({ text: '下级属性', look: 'heading', x: 20, y: 14 }),
      column('gpNext', attributes),
    ),
    panel(
      { x: 12, y: 926, width: 696, height: 134 },
      column(
        'gpUp',
        { gap: 6, align: 'center', horizontalCenter: 0, bottom: 10 },
        consumeTwoLabel('cost'),
        button('btnUp', { label: '提升', width: 260, height: 70 }),
      ),
      image('imgMax', { source: 'ui_tyzy_yimanji', horizontalCenter: 0, verticalCenter: 0, ...away }),
    ),
  ),
);

/** What slumbers in a general: he wakes it step by step, ten to a tier. */
export class GeneralMainPotentialPanel extends skinned(BaseView, GeneralMainPotentialSkin) {
  static override ICON = 'ui_wjqn_qianneng';
  static override NAME = '潜能';
  static override TITLE = '潜能';

  declare readonly mContext: GeneralMainInfoWin;
  private readonly _beads = Array.from({ length: perTier }, () =>
    this.gpBeads.addChild(new GeneralMainPotentialItem()),
  );

  override OnOpen(): void {
    this._beads.forEach((bead, index) => {
      const angle = (index * 2 * Math.PI) / perTier - Math.PI / 2;
      bead.x = radius * Math.cos(angle);
      bead.y = radius * Math.sin(angle);
    });
    this.AddClick(this.btnUp, this._raise);
    this.AddClick(this.btnLeft, () => this._browse(-1));
    this.AddClick(this.btnRight, () => this._browse(1));
    this.follow(this._show);
  }

  override OnClose(): void {
    this.mContext.setBaseImgBgVisible(true);
  }

  private get _list(): readonly NewGeneralInfo[] {
    return GG.GeneralModel.GetGeneralListByCamp(GeneralMainListPanel.SELECT_IDX);
  }

  private _show(): void {
    const { general } = this.mContext;
    if (!general) return;
    this.mContext.SetImgBgSource(`wujiangBg_0${general.GetCamp()}`);
    this.mContext.setBaseImgBgVisible(false);
    this.caption.show(general);
    this.figure.ShowMyGeneral(general);
    SetGeneralEffect(this.gpStar, general.mPetDbid);
    this._showLevel(general.mPetDbid);
    const at = this._list.indexOf(general);
    UIHelper.setGray(this.btnLeft, at > 0);
    UIHelper.setGray(this.btnRight, at >= 0 && at < this._list.length - 1);
  }

  private _showLevel(dbid: number): void {
    const { generalExtraInfo: extra } = GG.GeneralModel;
    const level = extra.GetPotentialLevel(dbid);
    const isMax = extra.CheckPotentialIsMaxLevel(dbid);
    const inTier = level % perTier;
    this._beads.forEach((bead, index) => {
      bead.SetInfo({ item: isMax || index < inTier ? lit : dark, select: !isMax && index === inTier });
    });
    this.ring.SetValue(isMax ? 100 : inTier * perTier);
    const tier = Math.floor(level / perTier) + Number(!isMax);
    this.labTier.text = `${StringUtils.numberToChinese(tier)}重`;
    const total = extra.GetPotentialAllAttrs(dbid);
    this.power.text = ItemConfig.CalcAttrScoreValue(total);
    const next = extra.GetPotentialAttrsByLevel(dbid, level + Number(!isMax)) ?? [];
    UIHelper.SetGroupAttrs(this.gpTotal, total.length ? total : next.map(({ type }) => ({ type, value: 0 })));
    UIHelper.SetGroupAttrs(this.gpNext, next);
    UIHelper.SetVisible(this.imgMax, isMax);
    UIHelper.SetVisible(this.gpUp, !isMax);
    this.cost.Set2(extra.GetPotentialUpCost(dbid) ?? []);
  }

  private _raise(): void {
    const { mPetDbid = 0 } = this.mContext.general ?? {};
    const { generalExtraInfo: extra } = GG.GeneralModel;
    if (Checker.Datas(extra.GetPotentialUpCost(mPetDbid), true, true)) extra.SendPotentialUpLevel(mPetDbid);
  }

  private _browse(way: number): void {
    const { general } = this.mContext;
    const neighbour = general && this._list[this._list.indexOf(general) + way];
    if (!neighbour) return;
    this.mContext.general = neighbour;
    this.follow(this._show);
  }
}
