/*
 * Lets the player look through the inner cities of one city, march there, and occupy a free place
 * or challenge its holder. `_update` draws everything from GcldModel and the tables, and the page
 * number is the only state that changes here. Taps go through checks that answer with a tip, then
 * through a question, and only a confirmed one reaches the model. The model sends the request, and
 * what comes of it arrives later as a push, so nothing on the page is changed in advance.
 */
import { askToPay } from '../../../core/checks/askToPay';
import { Checker } from '../../../core/checks/Checker';
import { MoneyConst } from '../../../core/money/MoneyConst';
import { ask } from '../../../core/registry/dialogs';
import { GG } from '../../../core/registry/GG';
import type { DisplayObject } from '../../../engine/display/DisplayObject';
import { button } from '../../../engine/ui/Button';
import type { ListItemEvent } from '../../../engine/ui/events';
import { group, row } from '../../../engine/ui/Group';
import { gridList } from '../../../engine/ui/List';
import { image, label } from '../../../engine/ui/parts';
import { skinned } from '../../../engine/ui/skin';
import { isFighting } from '../../../shared/dungeons/dungeonFights';
import { pageGround } from '../../../shared/dungeons/pageGround';
import { BaseView } from '../../../ui/framework/BaseView';
import { inMiddle } from '../../../ui/framework/growing';
import { pageSkin } from '../../../ui/framework/pageSkin';
import { consumeTwoLabel } from '../../../ui/widgets/price/ConsumeTwoLabel';
import { priceIcon } from '../../../ui/widgets/price/PriceIcon';
import { panel } from '../../../ui/widgets/small/panel';
import { GcldConst } from '../GcldConst';
import { GcldCityItem } from './GcldCityItem';

/**
 * Inner cities on a page: three rows in the list's two columns.
 */
const shown = 6;
const word = { wordWrap: false } as const;
const arrow = { y: 912 } as const;

const GcldCitySkin = pageSkin(
  'GcldCitySkin',
  ...inMiddle(
    165,
    980,
    pageGround('ui_gcld_city_bg'),
    panel(
      { x: 12, y: 8, width: 696, height: 150 },
      image('imgCity', { x: 14, y: 8, width: 140, height: 116 }),
      image('imgName', { x: 22, y: 108, width: 124, height: 34 }),
      row(
        { x: 176, y: 16, gap: 24, align: 'center' },
        label('lbFellows', { look: 'heading', size: 22, ...word }),
        label('lbGuildBonus', word),
      ),
      row(
        { x: 176, y: 84, gap: 8, align: 'center' },
        label({ text: '产出：', look: 'heading', size: 22, ...word }),
        consumeTwoLabel('produce'),
        image('imgUp', { source: 'ui_gcld_up', width: 30, height: 34 }),
        label('lbBonus', { look: 'number', size: 22, ...word }),
      ),
      image('imgBuff', { right: 18, y: 14, width: 56, height: 56 }),
    ),
    group(
      { y: 168, left: 0, right: 0, height: 732 },
      gridList('list', { itemRenderer: GcldCityItem, columns: 2, gap: 8, horizontalCenter: 0, verticalCenter: 0 }),
    ),
    button('btnLeft', { skinName: 'LeftButtonSkin', x: 200, ...arrow }),
    label('lbPage', { look: 'outlined', horizontalCenter: 0, y: 930, ...word }),
    button('btnRight', { skinName: 'RightButtonSkin', x: 456, ...arrow }),
    row(
      'gpMove',
      { horizontalCenter: 0, y: 988, gap: 20, align: 'center' },
      priceIcon('price'),
      button('btnMove', { label: '迁城', width: 220 }),
    ),
  ),
);

/** The inner cities of a city, to be taken or to be fought for. */
export class GcldCityPanel extends skinned(BaseView, GcldCitySkin) {
  static override NAME = '攻城略地';
  static override TITLE = '攻城略地';
  static override ICON = 'ui_tyzy_yj_gcnd';
  static override SCREEN_FULL = true;

  curPage = 1;
  maxPage = 1;
  /**
   * Fixed when the panel is created, so `cityId` must be set in the model before that. A later
   * change of it does not move this panel to another city.
   */
  private readonly _city = GG.GcldModel.cityId;

  override OnOpen(): void {
    this.AddClick(this.btnLeft, () => this._turn(-1));
    this.AddClick(this.btnRight, () => this._turn(1));
    this.AddClick(this.btnMove, this._move);
    // The items are the numbers of the inner cities, as `_update` puts them into the list.
    this.AddItemClick(this.list, ({ item }: ListItemEvent) => this._choose(item as number));
    this.follow(this._update);
  }

  GetGuideTarget(): Record<number, DisplayObject> {
    return { 1: this.btnMove };
  }

  /**
   * Does not check the range itself; `_update` brings the page back between 1 and the last one.
   */
  private _turn(pages: number): void {
    this.curPage += pages;
    this.follow(this._update);
  }

  private _update(): void {
    const { _city: city } = this;
    const model = GG.GcldModel;
    const count = model.GetInnerCityNum(city);
    // With 13 inner cities there are 3 pages, and the third starts at 6 * 2 + 1 = 13 and holds
    // just that one. A base with an empty list gives 0 pages; the page is then still 1, the list
    // is empty and the label reads 1/1.
    this.maxPage = Math.ceil(count / shown);
    // The base may have lost some meanwhile.
    this.curPage = Math.max(1, Math.min(this.curPage, this.maxPage));
    const first = shown * (this.curPage - 1) + 1;
    const numbers = Array.from({ length: Math.min(shown, count - first + 1) }, (_, index) => first + index);
    this.list.dataProvider = numbers;
    // A single one has the room of all.
    this.list.scaleX = this.list.scaleY = count > 1 ? 1 : 1.8;
    this.btnLeft.visible = this.curPage > 1;
    this.btnRight.visible = this.curPage < this.maxPage;
    this.lbPage.text = `${this.curPage}/${Math.max(1, this.maxPage)}`;
    // Hidden in the city where the player already stands, and also while he stands nowhere, as
    // there is no start for a way.
    this.gpMove.visible = model.myCityId > 0 && model.myCityId !== city;
    this.price.setCost(this._marchCost);
    this._showWorth();
  }

  /** What the city brings in, and what makes it richer. */
  private _showWorth(): void {
    const { _city: city } = this;
    const { icon = '', name = '', produce = [] } = GG.Config.PlunderCityConfig?.[city] ?? {};
    // A city that is not known yet, or has no buff, is looked up as 0. Where no row is found, the
    // picture is empty and nothing is added.
    const buff = GG.Config.PlunderCityNameConfig?.[GG.GcldModel.GetCityInfo(city)?.buff ?? 0];
    const fellows = GG.GcldModel.GetSameGuildNum(city);
    // In the base fellows are counted but bring nothing. Elsewhere, 3 fellows at a `unionMark` of
    // 5 make 15%; with a buff of 10 the total is 25%. `lbGuildBonus` shows the 15, `lbBonus` the
    // 25.
    const ofGuild = city === GcldConst.BASE ? 0 : fellows * GG.Config.PlunderBaseConfig.unionMark;
    const bonus = ofGuild + (buff?.res ?? 0);
    this.imgCity.source = icon;
    this.imgName.source = name;
    this.imgBuff.source = buff?.icon ?? '';
    this.lbFellows.text = `军团人数：${fellows}人`;
    this.lbGuildBonus.text = `产量加成：${ofGuild}%`;
    // A copy, so that the widget does not get hold of the table's own list.
    this.produce.Set([...produce], true);
    this.imgUp.visible = this.lbBonus.visible = bonus > 0;
    this.lbBonus.text = `${bonus}%`;
  }

  /**
   * Worked out anew at each use, because it depends on where the player stands at that moment.
   */
  private get _marchCost() {
    return { type: 0, id: MoneyConst.GRAIN, count: GG.GcldModel.marchPrice(this._city) };
  }

  private _move(): void {
    const { _city: city, _marchCost: cost } = this;
    const model = GG.GcldModel;
    // A missing value or 0 counts as 1, so nobody marches without any forces, except to the base,
    // which is exempt from this check.
    const needed = GG.Config.PlunderBaseConfig.neddBingli || 1;
    if (model.MoveFlag) GG.UserTips.InfoTip('移动中，不可操作');
    else if (city !== GcldConst.BASE && model.forces < needed) {
      // The lack of forces is told before a missing road. The next check takes a price of 0 to
      // mean that no road leads here, which relies on `liangcaiCost` being above 0.
      GG.UserTips.InfoTip(`兵力需大于等于${needed}才可迁城`);
    } else if (!cost.count) GG.UserTips.InfoTip('道路不通');
    else {
      askToPay({
        // The price is given as a function and the cost is read again on confirming, since the
        // player's city may change while the question is open. The march is sent only if Checker
        // accepts that cost.
        price: () => model.marchPrice(city),
        text: (price) => `是否消耗${price}${nameOf(MoneyConst.GRAIN)}迁入当前城池？`,
        onConfirm: () => Checker.Data(this._marchCost) && model.march(city),
        canRefuse: true,
      });
    }
  }

  /**
   * The order matters: a request to occupy carries the inner number but no city, so the player
   * must first be known to stand in this one. A tap on his own inner city does nothing.
   */
  private _choose(inner: number): void {
    const { _city: city } = this;
    const model = GG.GcldModel;
    if (model.MoveFlag) GG.UserTips.InfoTip('移动中，不可操作');
    else if (model.myCityId !== city) GG.UserTips.InfoTip('需先迁入当前城池，才可以对内城进行占领或挑战玩家');
    else {
      const occupant = model.GetinnerCityInfo(city, inner)?.data;
      if (!occupant) this._occupy(inner);
      else if (occupant.id !== GG.actorModel.actorID) this._challenge(occupant);
    }
  }

  private _occupy(inner: number): void {
    // One inner city for each player here. The check looks at this city alone.
    if (GG.GcldModel.InTheCity(this._city)) {
      GG.UserTips.InfoTip('已经占领一座内城，不可占领新的内城');
      return;
    }
    ask({
      text: '当前内城无人占领，是否占领？',
      onConfirm: () => GG.GcldModel.occupy(inner),
      canRefuse: true,
    });
  }

  private _challenge({ id = 0, guildID }: { id?: number; guildID?: number }): void {
    const { actorModel, UserTips, GcldModel: model } = GG;
    // HasGuild is asked first, so that two players without a guild, whose ids may be equal, are
    // not taken for fellows. While `isFighting` holds, no question comes up.
    if (this._city === GcldConst.BASE) UserTips.InfoTip('据点属于中立区域，不可战斗');
    else if (actorModel.HasGuild() && guildID === actorModel.guildID) UserTips.InfoTip('同联盟要和气生财');
    else if (!isFighting()) {
      const cost = { type: 0, id: MoneyConst.ARMYORDER, count: 1 };
      ask({
        text: `是否花费1个${nameOf(cost.id)}挑战该玩家？`,
        // What is sent is the id of the player who holds the place, not the number of the inner
        // city.
        onConfirm: () => Checker.Data(cost) && model.challenge(id),
        canRefuse: true,
      });
    }
  }
}

/**
 * Stands below the class, which works because it is called only from handlers, after the module
 * has loaded. An unknown item gives an empty name.
 */
const nameOf = (currency: number): string => GG.GetItem(currency)?.name ?? '';
