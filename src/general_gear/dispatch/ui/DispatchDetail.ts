import { GG } from '../../../core/registry/GG';
import { StringUtils } from '../../../core/text/StringUtils';
import { TextFlowMaker } from '../../../core/text/TextFlowMaker';
import { button } from '../../../engine/ui/Button';
import type { ListItemEvent } from '../../../engine/ui/events';
import { group, row } from '../../../engine/ui/Group';
import { gridList, rowList } from '../../../engine/ui/List';
import { label } from '../../../engine/ui/parts';
import { scroller } from '../../../engine/ui/Scroller';
import { skinned } from '../../../engine/ui/skin';
import { tabBar } from '../../../engine/ui/TabBar';
import { GeneralTabItem } from '../../../shared/general/GeneralTabItem';
import { PopupView, popupSkin } from '../../../ui/framework/PopupView';
import { Color } from '../../../ui/widgets/Color';
import { panel } from '../../../ui/widgets/small/panel';
import { lightConditions } from '../lightConditions';
import { acceptedOrder, chooseEnvoys } from '../matching';
import type { ErrandRow } from '../tables';
import { ConditionItem } from './ConditionItem';
import { DispatchHeadItem1, type HeroEntry, HeroStatus } from './DispatchHeadItem1';
import { DispatchHeadItem2 } from './DispatchHeadItem2';

const width = 628;

/** Six of them fit into a popup. */
class CampTab extends GeneralTabItem {
  protected override childrenCreated(): void {
    super.childrenCreated();
    this.width = 101;
  }
}

const DispatchDetailSkin = popupSkin(
  'DispatchDetailSkin',
  { title: '任务详情', width: 692, gap: 12 },
  panel(
    { width, height: 92 },
    label('condText', { text: '派遣条件', look: 'heading', left: 18, verticalCenter: 0, wordWrap: false }),
    rowList('condList', { itemRenderer: ConditionItem, gap: 10, left: 140, verticalCenter: 0 }),
    row(
      { right: 18, verticalCenter: 0, gap: 6, align: 'center' },
      label({ text: '情报', look: 'note', wordWrap: false }),
      label('costVal', { wordWrap: false }),
    ),
  ),
  rowList('showList', { itemRenderer: DispatchHeadItem2, gap: 24 }),
  group({ width, height: 56 }, tabBar('tab', { itemRenderer: CampTab, gap: 4, horizontalCenter: 0 })),
  scroller(
    'heroScroll',
    { width, height: 460 },
    gridList('heroList', {
      itemRenderer: DispatchHeadItem1,
      columns: 5,
      horizontalGap: 13,
      verticalGap: 10,
      padding: 8,
    }),
  ),
  row(
    { gap: 40 },
    button('btnOneKey', { label: '一键派遣', skinName: 'BlueButtonSkin', width: 220, height: 70 }),
    button('btnDispatch', { label: '接取任务', width: 220, height: 70 }),
  ),
);

/** Chooses who goes on an errand. */
export class DispatchDetail extends skinned(PopupView, DispatchDetailSkin) {
  taskPosId = 0;
  taskId = 0;
  /** The generals on the places, 0 where nobody stands. */
  dHeroList: number[] = [];
  /** The same in the order in which they may go; nobody while they may not. */
  private _envoys: number[] | undefined;
  tipsStr = '';
  readonly allHeroList = new Map<number, HeroEntry>();

  /** The place of the errand in the list, and its row. */
  override OnOpen(taskPosId = 0, taskId = 0): void {
    super.OnOpen();
    Object.assign(this, { taskPosId, taskId });
    this.AddItemClick(this.heroList, ({ item }: ListItemEvent<HeroEntry>) => this._toggle(item));
    this.AddItemClick(this.showList, ({ item }: ListItemEvent<number>) => this._remove(item));
    this.AddChange(this.tab, this._changeCamp);
    this.AddClick(this.btnOneKey, this._chooseAll);
    this.AddClick(this.btnDispatch, this._accept);
    this.tab.dataProvider = GG.GeneralModel.GetGeneralCampInfoArray();
    this.tab.selectedIndex = 0;
    this.dHeroList = (this._errand.qualitycondition ?? []).map(() => 0);
    this.follow(this._showHeroes);
    this.follow(this._check);
  }

  private get _errand(): Partial<ErrandRow> {
    return GG.Config.TaskDispatchConfig?.[this.taskId] ?? {};
  }

  get isSatisfy(): boolean {
    return this._envoys !== undefined;
  }

  /** 0 for all camps. */
  get selectVal(): number {
    return this.tab.selectedIndex;
  }

  private _changeCamp(): void {
    this.heroScroll.stopAnimation();
    this.follow(this._showHeroes);
    this.heroList.scrollV = 0;
  }

  private _showHeroes(): void {
    const away = GG.DispatchModel.GetDispatchingList();
    this.allHeroList.clear();
    for (const { mPetDbid, mPetId } of GG.GeneralModel.GetGeneralListByCamp()) {
      const isChosen = this.dHeroList.includes(mPetDbid);
      const status = away.includes(mPetDbid) ? HeroStatus.Away : isChosen ? HeroStatus.Chosen : HeroStatus.Free;
      this.allHeroList.set(mPetDbid, { heroDbid: mPetDbid, heroId: mPetId, status });
    }
    const camp = this.selectVal;
    const isOfCamp = ({ heroId }: HeroEntry) => !camp || GG.Config.petBiographyConfig?.[heroId]?.atttype === camp;
    this.heroList.dataProvider = [...this.allHeroList.values()].filter(isOfCamp);
  }

  private _toggle({ heroDbid, status }: HeroEntry): void {
    const free = this.dHeroList.indexOf(0);
    if (status === HeroStatus.Chosen) this._remove(heroDbid);
    else if (status === HeroStatus.Free && free < 0) GG.UserTips.InfoTip('上阵已满');
    else if (status === HeroStatus.Free) {
      this._choose(this.dHeroList.map((dbid, place) => (place === free ? heroDbid : dbid)));
    }
  }

  private _remove(dbid: number): void {
    this._choose(this.dHeroList.map((chosen) => (chosen === dbid ? 0 : chosen)));
  }

  private _choose(dbids: number[]): void {
    this.dHeroList = dbids;
    this.follow(this._showHeroes);
    this.follow(this._check);
  }

  private _check(): void {
    const model = GG.DispatchModel;
    const held = StringUtils.addColor(model.curIntellVal, Color.GreenColor);
    this.costVal.textFlow = TextFlowMaker.generateTextFlow(`${held}/${this._errand.cost ?? ''}`);
    this._envoys = acceptedOrder(this.dHeroList, (order) => model.CheckIsSatisfCond(this.taskId, order));
    this.condText.textColor = this.isSatisfy ? Color.GreenColor1 : Color.RedColor1;
    const conditions = model.GetTaskCondition(this.taskId).filter(({ value }) => value);
    const failed = lightConditions(conditions, this.dHeroList, (dbid, { type, value }) =>
      model.CheckHero3(dbid, type, value),
    );
    const unmet = this.dHeroList.some(Boolean) ? failed : conditions[0];
    this.tipsStr = unmet ? model.GetTips(unmet.type, unmet.value, unmet.count) : '';
    this.showList.dataProvider = this.dHeroList;
    this.condList.dataProvider = conditions;
  }

  /** The weakest who are fit for it. */
  private _chooseAll(): void {
    const free = [...this.allHeroList.values()].filter(({ status }) => status !== HeroStatus.Away);
    const envoys = free.flatMap(({ heroDbid: dbid }) => {
      const general = GG.GeneralModel.GetActPetInfo(dbid);
      return general ? [{ dbid, star: general.mstar, camp: general.GetCamp() }] : [];
    });
    const chosen = chooseEnvoys(this._errand, envoys);
    if (!chosen) GG.UserTips.InfoTip('没有符合条件的武将可派遣');
    this._choose(this.dHeroList.map((_, place) => chosen?.[place]?.dbid ?? 0));
  }

  private _accept(): void {
    if (!this._envoys) {
      GG.UserTips.InfoTip(this.tipsStr);
      return;
    }
    GG.DispatchModel.SendReceiveTask(this.taskPosId, this._envoys);
    this.CloseSelf();
  }
}
