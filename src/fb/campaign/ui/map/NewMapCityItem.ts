/*
 * Shows one city of the map as a picture above its name. The skin fixes the layout, and `onUpdate`
 * fills it from a model id and a name, choosing the picture by id and widening the name plate when
 * the name is long.
 */
import { ResDataPath } from '../../../../assets/ResDataPath';
import { Component } from '../../../../engine/ui/Component';
import { image, label } from '../../../../engine/ui/parts';
import { skin, skinned } from '../../../../engine/ui/skin';

const usualLength = 6;
const wide = 230;

const newWorldMapIconSkin = skin(
  'newWorldMapIconSkin',
  { width: 230, height: 190 },
  image('icon', { width: 140, height: 140, horizontalCenter: 0, top: 0, touchEnabled: false }),
  image('imgName', { source: 'ui_sjdt_black', width: 170, height: 36, horizontalCenter: 0, bottom: 0 }),
  label('lbName', { width: 170, horizontalCenter: 0, bottom: 6, textAlign: 'center', wordWrap: false }),
);

/** A city with its name. */
export class NewMapCityItem extends skinned(Component, newWorldMapIconSkin) {
  onUpdate({ countymodelid, countyname }: { countymodelid: number; countyname: string }): void {
    this.icon.source = ResDataPath.GetCityPath(countymodelid);
    this.lbName.text = countyname;
    // Up to six characters keep the 170 of the skin; a seventh stretches label and plate together
    // to 230, the whole width of the item.
    if (countyname.length > usualLength) this.lbName.width = this.imgName.width = wide;
  }
}
