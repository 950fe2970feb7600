/*
 * Draws the campaign's regions with their flags and progress, and marks the one being fought for.
 * `Show` rebuilds the areas and flags from the config table on every call, while the battle clip
 * is made once and then only moved. `_addPlate` writes the count beside each flag, and `put` does
 * the placing for both.
 */
import { GG } from '../../../../core/registry/GG';
import type { Container } from '../../../../engine/display/Container';
import type { DisplayObject } from '../../../../engine/display/DisplayObject';
import { Component } from '../../../../engine/ui/Component';
import { group } from '../../../../engine/ui/Group';
import { Image } from '../../../../engine/ui/Image';
import { Label } from '../../../../engine/ui/Label';
import { image } from '../../../../engine/ui/parts';
import { part, skin, skinned } from '../../../../engine/ui/skin';
import { Color } from '../../../../ui/widgets/Color';
import { createClip } from '../../../../ui/widgets/clips';
import { UIHelper } from '../../../../ui/widgets/UIHelper';

const regions = Array.from({ length: 13 }, (_, index) => index + 1);
/** Where the number of stages stands beside the flag: a passed region's flies higher. */
const [plateOfPassed, plateOfOthers] = [
  { x: 0, y: 62 },
  { x: 10, y: 40 },
];
const plateWidth = 80;

const WorldMapSkin = skin(
  'WorldMapSkin',
  { width: 700, height: 700, touchEnabled: false, touchChildren: false },
  image({ source: 'ui_sjdt_ditu' }),
  group('areas'),
  group('flags'),
  group('battle', { width: 0, height: 0, scaleX: 0.4, scaleY: 0.4 }),
);

function put<T extends DisplayObject>(place: Container, control: T, x: number, y: number): T {
  place.addChild(control);
  return Object.assign(control, { x, y });
}

/** The regions of the campaign: passed ones, the one that is fought for, and those that wait. */
export class WorldMap extends skinned(Component, WorldMapSkin) {
  /** `region` is being fought for, at a stage that counts from the beginning of the campaign. */
  Show(region: number, stage: number): void {
    // `put` only adds, so without clearing both groups a second call would stack a new map on the
    // old one.
    this.areas.removeChildren();
    this.flags.removeChildren();
    // Sums the stages of the passed regions. This works because `regions` rises from 1 to 13, so
    // the sum is complete when the loop reaches `region`.
    let passed = 0;
    for (const id of regions) {
      const row = GG.Config.Worldmap2Config?.[id];
      if (!row) continue;
      const isPassed = id < region;
      const { icon, icon2, icon3, icon4, citynum, coordinate, coordinate2: at } = row;
      // Regions that still wait get no area picture, only a greyed flag and a plate that starts at
      // 0.
      if (id <= region) put(this.areas, new Image(isPassed ? icon4 : icon3), coordinate.x, coordinate.y);
      const flag = put(this.flags, new Image(isPassed ? icon2 : icon), at.x, at.y);
      UIHelper.SetGrayFilter(flag, id > region);
      // `stage` itself is not yet won, hence the 1 taken off. With passed regions of 10 and 12
      // stages, stage 30 gives 30 - 1 - 22 = 7 in the third.
      const own = isPassed ? citynum : id === region ? Math.max(0, stage - 1 - passed) : 0;
      this._addPlate(at, isPassed, `${own}/${citynum}`);
      if (isPassed) passed += citynum;
      if (id === region) Object.assign(this.battle, { x: at.x + 28, y: at.y - 20 });
    }
    if (!this.battle.numChildren) {
      this.battle.addChild(createClip()).loadFile('resource/assets/movie/ui/zhandouzhong', true, -1);
    }
  }

  private _addPlate(flag: { x: number; y: number }, isPassed: boolean, text: string): void {
    const shift = isPassed ? plateOfPassed : plateOfOthers;
    const [x, y] = [flag.x + shift.x, flag.y + shift.y];
    // The plate goes in before its label, because later children are drawn on top.
    put(this.flags, new Image('ui_sjdt_black'), x, y);
    const look = { text, size: 20, textColor: Color.Green, width: plateWidth, textAlign: 'center' } as const;
    put(this.flags, Object.assign(new Label(), look), x, y + 3);
  }
}

export const worldMap = part(WorldMap);
