/*
 * Draws one city of the map from the id in its `data`. Icon and name picture come from the config
 * tables, while the buff and the people inside come from `GcldModel`, so the marker shows the
 * state at the moment its data is set.
 */
import { GG } from '../../../core/registry/GG';
import { row } from '../../../engine/ui/Group';
import { image, label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { marker } from '../cityPlaces';

const GcldMapItemSkin = skin(
  'GcldMapItemSkin',
  { ...marker, touchChildren: false },
  image('imgCity', { width: 170, height: 140, horizontalCenter: 0, top: 0 }),
  image('imgBuff', { width: 44, height: 44, right: 0, top: 4 }),
  image('imgName', { width: 130, height: 36, horizontalCenter: 0, bottom: 28 }),
  row({ horizontalCenter: 0, bottom: 0 }, label('lbCount', { look: 'number', wordWrap: false })),
);

/** A city on the map of the conquest. */
export class GcldMapItem extends skinned(ItemRenderer<{ id: number }>, GcldMapItemSkin) {
  protected override dataChanged(): void {
    const { id } = this.data;
    const row = GG.Config.PlunderCityConfig?.[id];
    // A city the model knows nothing about counts as empty with buff 0, so its label ends in 0
    // instead of the lookup failing.
    const { buff = 0, innerList = [] } = GG.GcldModel.GetCityInfo(id) ?? {};
    this.imgCity.source = row?.icon ?? '';
    this.imgName.source = row?.name ?? '';
    this.lbCount.text = `人数：${innerList.length}`;
    this.imgBuff.source = GG.Config.PlunderCityNameConfig?.[buff]?.icon ?? '';
  }
}
