import { MessageDef } from '../../core/events/MessageDef';
import { GG } from '../../core/registry/GG';
import { group, row } from '../../engine/ui/Group';
import { image, label } from '../../engine/ui/parts';
import { skin, skinned } from '../../engine/ui/skin';
import { GameScene } from '../../scene/map/GameScene';
import { ThingType } from '../../scene/things/constants/things';
import type { ThingViewBase } from '../../scene/things/ThingViewBase';
import { BaseEuiView } from '../../ui/framework/BaseEuiView';
import { LayerManager } from '../../ui/framework/LayerManager';
import { showWaitingPoster, waitingPosters } from '../levelPosters';

const RUNNING = 1;

const GameCityPanelSkin = skin(
  'GameCityPanelSkin',
  { touchEnabled: false, touchThrough: true },
  group(
    'groupLine',
    { left: 16, top: 130, touchEnabled: true, touchChildren: false },
    row({ gap: 8, align: 'center' }, image('imgPoint'), label('labLinerNo', { look: 'outlined' })),
  ),
);

/** What lies over the city. */
export class GameCityPanel extends skinned(BaseEuiView, GameCityPanelSkin) {
  static override LAYER_LEVEL = LayerManager.UI_BATTLE;
  static readonly upLvOpenTag = waitingPosters;

  override OnOpen(): void {
    this.AddClick(this.groupLine, () => GG.ViewManager.open('ChangeLinerWin'));
    this.observe(MessageDef.MAIN_CITY_INFO, this._showLine);
    this.observe(MessageDef.CITY_BOX_ACT_UPDATE, this._showBoxes);
    this.observe(MessageDef.CITY_CLICK_ITEMS, this._goToBox);
    this._showLine();
    this._showBoxes();
    showWaitingPoster();
  }

  /** Kept for the next opening. */
  override destoryView(): void {}

  /** Only the city in which players walk has lines. */
  private _showLine(): void {
    const { lines, curLineID } = GG.CityModel;
    this.groupLine.visible = GG.CityModel.isInMap();
    this.labLinerNo.text = `${curLineID}线`;
    this.imgPoint.source = GameScene.GetPointSource(lines[curLineID - 1]?.count ?? 0);
  }

  private _showBoxes(): void {
    const isRunning = GG.CityModel.isInMap() && GG.CityModel.BoxActState === RUNNING;
    if (isRunning && !GG.ViewManager.isShow('TianJiangBox')) GG.ViewManager.open('TianJiangBox');
  }

  private _goToBox(things: readonly ThingViewBase[]): void {
    const box = things.find(({ type }) => type === ThingType.BoxCity);
    if (box) GameScene.GetMap().cityView.updateBoxAutoPick(box);
  }
}
