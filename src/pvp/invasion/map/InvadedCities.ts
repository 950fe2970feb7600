import { ActionKey } from '../../../battle/constants/actions';
import { ThingAvatarType, ThingType } from '../../../battle/constants/things';
import { ThingInfo } from '../../../battle/records/ThingInfo';
import type { BuidingView } from '../../../battle/things/MapElement';
import { rowsOf } from '../../../config/tables';
import { GG } from '../../../core/registry/GG';
import type { MapActivityView } from '../../../scene/map/MapActivityView';

/** The large building, and the others: where their picture and their bar stand. */
const sizes = { large: { height: 150, bar: -300 }, small: { height: 100, bar: -250 } };
const BAR = -80;

/** The buildings that the players defend, each for one city. */
export class InvadedCities {
  private _buidingViews: (BuidingView | undefined)[] = [];

  constructor(private readonly _map: MapActivityView) {}

  clear(): void {
    this._buidingViews = [];
  }

  create(): void {
    const model = GG.ActivityCityModel;
    this._buidingViews = rowsOf(GG.Config.nanmanCityConfig).map((row) => {
      const { height, bar } = row.count === 1 ? sizes.large : sizes.small;
      const handler = model.randomThingID();
      const [x, y] = row.location;
      const place = [x, y - height, ThingType.Buiding] as const;
      const picture = GG.NmrqModel.GetShowImg(row.id);
      const thing = ThingInfo.createElement(handler, ThingAvatarType.Statics, picture, ActionKey.Steady, ...place);
      model.addThingInfo(thing);
      this._map.addElement(thing);
      const view = this._map.ctlInfo.atr.findEntity(handler) as BuidingView | undefined;
      if (!view) return undefined;
      view.pictureY = height;
      view.bar.x = BAR;
      view.bar.y = bar;
      view.maxHp = row.hp;
      return view;
    });
    this.update();
  }

  /** Their life changed, and with it how they look. */
  update(): void {
    const model = GG.NmrqModel;
    this._buidingViews.forEach((view, index) => {
      if (!view) return;
      const city = index + 1;
      const isFirst = city === 1;
      view.hp = model.buidingHp[index] ?? 0;
      view.picture = model.GetShowImg(city);
      view.PlayEff1(model.GetShowEffData(city), ...(isFirst ? ([50, -50] as const) : ([15, -80] as const)));
      const isHurt = view.hp < view.maxHp && model.CityIsIntact(city);
      const flames = GG.Config.nanmanCityConfig[city]?.eff3 ?? '';
      if (isHurt) view.PlayEff2(flames, ...(isFirst ? ([50, -50] as const) : ([0, 0] as const)));
      else if (!model.CityIsIntact(city)) view.PlayEff2('');
    });
  }
}
