import type { RewardEntry } from '../../../core/helpers/Util';
import { MoneyConst } from '../../../core/money/MoneyConst';
import { GG } from '../../../core/registry/GG';
import type { DisplayObject } from '../../../engine/display/DisplayObject';
import { button } from '../../../engine/ui/Button';
import { grid, row } from '../../../engine/ui/Group';
import { rowList } from '../../../engine/ui/List';
import { image, label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import type { TopItem } from '../../../ui/framework/BaseEuiView';
import { BaseView } from '../../../ui/framework/BaseView';
import { WindowBgType } from '../../../ui/framework/WindowBgType';
import { ViewIndexDef } from '../../../ui/navigation/constants/ViewIndexDef';
import { reuseLines } from '../../../ui/widgets/attr/reuseLines';
import { ItemBaseNotName } from '../../../ui/widgets/item/itemVariants';
import type { NewGeneralInfo } from '../../NewGeneralInfo';
import { returnOfAll } from '../../returns';
import { chooseDismissed, mostDismissed, refusalOf } from '../../sparing';
import { generalChooser } from '../choose/GeneralChooser';
import { DismissedFigure } from './DismissedFigure';

const GeneralResolvePanelSkin = skin(
  'GeneralResolvePanelSkin',
  { width: 720, touchEnabled: false, touchThrough: true },
  image({ source: 'ui_wjlb_bg1', width: 720, height: 580 }),
  grid('places', { columns: 5, horizontalGap: 4, verticalGap: 4, horizontalCenter: 0, top: 16, touchEnabled: false }),
  label('lbHint', { look: 'heading', text: '点击下方武将，选择要遣散的武将', horizontalCenter: 0, top: 230 }),
  row(
    'gpAward',
    { gap: 16, align: 'center', horizontalCenter: 0, top: 378, height: 96 },
    label({ text: '遣散返还', look: 'heading' }),
    rowList('awards', { itemRenderer: ItemBaseNotName, gap: 8 }),
  ),
  row(
    { gap: 24, horizontalCenter: 0, top: 496 },
    button('btnShop', { label: '遣散商店', skinName: 'BlueButtonSkin', minWidth: 200, minHeight: 66 }),
    button('btnQuick', { label: '快速选择', skinName: 'BlueButtonSkin', minWidth: 200, minHeight: 66 }),
    button('btnResolve', { label: '遣 散', minWidth: 200, minHeight: 66 }),
  ),
  generalChooser('chooser', { top: 590, bottom: 8 }),
);

/** Dismisses generals for what they have cost, and more. */
export class GeneralResolvePanel extends skinned(BaseView, GeneralResolvePanelSkin) {
  static override ICON = 'ui_qs';
  static override NAME = '遣散';
  static override TITLE = '遣散';
  static override BG = WindowBgType.GENERAL_ZHENRONG;

  /** What comes back of everybody who was chosen. */
  static GetAward(): RewardEntry[] {
    return returnOfAll(GG.GeneralModel.mCompoundModel.dismissed.values());
  }

  override OnOpen(): void {
    this.AddClick(this.btnShop, () => GG.ViewManager.Guide(ViewIndexDef.TYPE_4012));
    this.AddClick(this.btnQuick, this._chooseQuickly);
    this.AddClick(this.btnResolve, this._dismiss);
    this.chooser.begin();
    this.chooser.onPick = ({ general }) => this._choose(general);
    this.chooser.onCamp = () => this.follow(this.UpdateContent);
    this.follow(this.UpdateContent);
  }

  override OnClose(): void {
    this._model.chooseList.clear();
  }

  UpdateContent(): void {
    const { dismissed } = this._model;
    const figures = reuseLines(this.places, dismissed.size, DismissedFigure);
    const generals = [...dismissed.values()];
    figures.forEach((figure, index) => {
      figure.show(generals[index]);
    });
    const awards = GeneralResolvePanel.GetAward();
    this.awards.dataProvider = awards;
    this.gpAward.visible = awards.length > 0;
    this.lbHint.visible = !dismissed.size;
    this.chooser.show(
      this._generals.map((general) => ({
        general,
        mark: general.mLock ? 'closed' : dismissed.has(general.mPetDbid) ? 'chosen' : 'open',
      })),
    );
  }

  GetCostData(): TopItem[] {
    return [
      { type: 1, id: 1_001_086 },
      { type: 0, id: MoneyConst.yuanbao },
    ];
  }

  /** What the tutorial points at. */
  GetGuideTarget(): Record<number, DisplayObject> {
    return { 1: this.btnQuick, 2: this.btnResolve };
  }

  private get _model() {
    return GG.GeneralModel.mCompoundModel;
  }

  /** The weakest first. */
  private get _generals(): NewGeneralInfo[] {
    return GG.GeneralModel.GetGeneralListByCamp(this.chooser.camp, undefined, true).reverse();
  }

  private _choose(general: NewGeneralInfo): void {
    const { chooseList: chosen, dismissed } = this._model;
    const isFull = dismissed.size >= mostDismissed && !dismissed.has(general.mPetDbid);
    const refusal = refusalOf(general, '遣散') ?? (isFull ? '选择已满' : undefined);
    if (refusal) GG.UserTips.showTips(refusal);
    else if (!chosen.delete(general.mPetDbid)) chosen.set(general.mPetDbid, general);
    this.follow(this.UpdateContent);
  }

  private _chooseQuickly(): void {
    const { chooseList, dismissed } = this._model;
    const taken = chooseDismissed(this._generals, dismissed);
    if (dismissed.size >= mostDismissed) GG.UserTips.showTips('选择已满');
    else if (!taken.length) GG.UserTips.showTips('没有可快速选择的武将，请手动选择要遣散的武将');
    for (const general of taken) chooseList.set(general.mPetDbid, general);
    this.follow(this.UpdateContent);
  }

  private _dismiss(): void {
    if (this._model.dismissed.size) GG.ViewManager.open('GeneralResolveTipsWin');
    else GG.UserTips.showTips('请选择需要遣散的武将');
  }
}
