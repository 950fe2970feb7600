import { ResDataPath } from '../../../assets/ResDataPath';
import { rowsOf } from '../../../config/tables';
import { MessageDef } from '../../../core/events/MessageDef';
import { GG } from '../../../core/registry/GG';
import type { DisplayObject } from '../../../engine/display/DisplayObject';
import { UIEvent } from '../../../engine/ui/events';
import { grid, group, row } from '../../../engine/ui/Group';
import { image } from '../../../engine/ui/parts';
import { scroller } from '../../../engine/ui/Scroller';
import { skin, skinned } from '../../../engine/ui/skin';
import { BaseEuiView } from '../../../ui/framework/BaseEuiView';
import { LayerManager } from '../../../ui/framework/LayerManager';
import { NewMainCityBuild } from './NewMainCityBuild';

const width = 1972;
/** The painting reaches beyond the screen, for pages of any height. Its middle stays in the middle. */
const height = 1720;
/** What stands in the middle of the screen when the player comes. */
const firstView = 1050;

/** How far the layers move with the ground: what is far away less, what is near more. */
const frontSpeedRate = 0.5;
const nearbySpeedRate = 1.2;

/** Buildings at which the tutorial points, by its numbers. */
const guided: Readonly<Record<number, number>> = { 1: 7, 2: 1, 3: 5, 4: 3, 5: 8, 6: 9 };

const picture = 'map20002';
const tile = (line: number, column: number) =>
  image({ source: ResDataPath.GetMapPath(picture, column, line, false), touchEnabled: false });
const layer = { height, verticalCenter: 0, touchEnabled: false, touchChildren: false } as const;

const NewMainCityPanelSkin = skin(
  'NewMainCityPanelSkin',
  {},
  // The whole city in small, until its pieces are there.
  image('smalImg', { source: ResDataPath.GetMapThumbnailPath(picture), ...layer, horizontalCenter: 0, width }),
  row('bgFront', layer, tile(0, 0), tile(0, 1)),
  scroller(
    'scroller',
    { left: 0, right: 0, height, verticalCenter: 0, bounces: false, throws: false },
    group(
      { width, height },
      grid('bgGroup', { columns: 2, touchEnabled: false }, tile(1, 0), tile(1, 1), tile(2, 0), tile(2, 1)),
      group('buildGroup', { width, height }),
    ),
  ),
  row('bgNearby', { ...layer, align: 'end' }, tile(3, 0), tile(3, 1)),
);

/** The main city as a painting that the player drags sideways. Its buildings lead to the functions of the game. */
export class NewMainCity extends skinned(BaseEuiView, NewMainCityPanelSkin) {
  static override LAYER_LEVEL = LayerManager.UI_GAME_MAP;
  private readonly _buildings = new Map<number, NewMainCityBuild>();

  protected override initUI(): void {
    this.scroller.addEventListener(UIEvent.CHANGE, this._moveLayers, this);
    this.scroller.addEventListener(UIEvent.CHANGE_END, this._tellEnds, this);
  }

  override OnOpen(): void {
    this._build();
    this._look(firstView);
  }

  override OnClose(): void {
    for (const building of this._buildings.values()) building.DoClose();
    GG.MessageCenter.dispatch(MessageDef.NEW_MAIN_CITY_SCROLLER, false, false);
  }

  /** Brings the building into view first. */
  GetGuideTarget(position: number): Record<number, DisplayObject | undefined> {
    this._look(this._buildings.get(guided[position] ?? 0)?.x ?? 0);
    return Object.fromEntries(Object.entries(guided).map(([at, id]) => [at, this._buildings.get(id)]));
  }

  /** Whoever stands further down stands before the others. */
  private _build(): void {
    const rows = rowsOf(GG.Config.NewMainCityConfig);
    rows.sort(({ points: [x1, y1] }, { points: [x2, y2] }) => y1 - y2 || x2 - x1);
    for (const info of rows) {
      const building = this.buildGroup.addChild(new NewMainCityBuild(info));
      this._buildings.set(info.id, building);
      this.AddClick(building, building.onBuildClick, building);
      building.DoOpen();
    }
  }

  /** Measured by the layer: the window takes over its width only with the next layout. */
  private get _mostScroll(): number {
    return width - LayerManager.UI_GAME_MAP.width;
  }

  /** Brings a place of the painting to the middle of the screen, as far as it goes. */
  private _look(x: number): void {
    const left = Math.floor(x - LayerManager.UI_GAME_MAP.width / 2);
    this.scroller.viewport!.scrollH = Math.max(0, Math.min(this._mostScroll, left));
    this._moveLayers();
    this._tellEnds();
  }

  private _moveLayers(): void {
    const { scrollH } = this.scroller.viewport!;
    this.bgFront.x = -scrollH * frontSpeedRate;
    this.bgNearby.x = -scrollH * nearbySpeedRate;
  }

  /** Tells whether the city goes on to the left and to the right. */
  private _tellEnds(): void {
    const { scrollH } = this.scroller.viewport!;
    GG.MessageCenter.dispatch(MessageDef.NEW_MAIN_CITY_SCROLLER, scrollH > 0, scrollH < this._mostScroll);
  }
}
