import { ThingType } from '../../battle/constants/things';
import type { FightScreen } from '../../battle/contracts';
import type { ThingViewBase } from '../../battle/things/ThingViewBase';
import type { ItemConfig } from '../../config/records';
import { GG } from '../../core/registry/GG';
import { Tween } from '../../engine/time/tween';
import { LayerManager } from '../../ui/framework/LayerManager';
import { GameMapChildType, mapHost } from '../../ui/framework/mapHost';
import { ThingLayer } from '../display/ThingLayer';
import { SHAKE_WAY } from './MapBgView';
import type { MapViewBase } from './MapViewBase';

const SHAKES = 5;
const SHAKE_STEP = 10;
const SHAKE_SITES = [
  [0, -SHAKE_WAY],
  [-SHAKE_WAY, 0],
  [SHAKE_WAY, 0],
  [0, SHAKE_WAY],
  [0, 0],
] as const;

/** Shows the things of a map, and what its battle tells of them. */
export class MapScreen extends ThingLayer implements FightScreen {
  arePlayersHidden = false;
  private _shake: Tween | undefined;
  private _isCloseUp = false;

  constructor(private readonly _view: MapViewBase) {
    super();
  }

  showCaught({ name = '', icon = '', quality }: ItemConfig): void {
    GG.UserTips.showContTips(name, icon, quality);
  }

  shake(): void {
    if (this._shake?.isRunning || !this._view.stage) return;
    this._shake = Tween.get(this._view);
    for (let round = 0; round < SHAKES; round++) {
      for (const [x, y] of SHAKE_SITES) this._shake.wait(SHAKE_STEP).call(this._moveAside, this, x, y);
    }
  }

  toBlackScreen(milliseconds: number): void {
    if (this._view.stage && !this._isCloseUp) this._view.toBlackScreen(milliseconds);
  }

  /** The close-up has its own black screen, which skills must not remove. */
  override setCloseUp(isOn: boolean): void {
    const { mapView, mapCloseshotView } = this._view;
    this._isCloseUp = isOn;
    if (isOn) mapView.addBlackScreen();
    else mapView.delBlackScreen();
    mapCloseshotView.setCloseshotVisible(!isOn);
    super.setCloseUp(isOn);
  }

  playSound(name: string): void {
    const isHeard = mapHost().getCurMap() === GameMapChildType.Fight && !LayerManager.HasMainPanel();
    if (isHeard) GG.SoundManager.PlayFightEffect(name);
  }

  /** Shown only while the battle is on screen. */
  showSplash(kind: 'joint' | 'bagua', skillId: number, onClose: () => void): boolean {
    const name = kind === 'joint' ? 'HeJiEffectPanel' : 'BaguaSkillShowPanel';
    if (mapHost().getCurMap() !== GameMapChildType.Fight) return false;
    if (GG.ViewManager.isShow(name)) return false;
    const splash = GG.ViewManager.open(name, skillId);
    if (splash) splash.closeCallback = onClose;
    return splash !== undefined;
  }

  private _moveAside(x: number, y: number): void {
    const { rect, mapData } = this._view.ctlInfo;
    if (!rect || !mapData) return;
    this._view.anchorOffsetX = keepOnMap(x, rect.x, mapData.width - rect.width);
    this._view.anchorOffsetY = keepOnMap(y, rect.y, mapData.height - rect.height);
  }

  override isHidden(thing: ThingViewBase): boolean {
    return this.arePlayersHidden && isPlayer(thing.type) && !thing.data?.isSelf;
  }
}

/** Shakes to the other side where the screen would leave the map. */
function keepOnMap(offset: number, at: number, most: number): number {
  return [offset, -offset].find((way) => at + way >= 0 && at + way <= most) ?? 0;
}

function isPlayer(type: ThingType): boolean {
  return type === ThingType.PlayerCity || type === ThingType.PlayerActivity;
}
