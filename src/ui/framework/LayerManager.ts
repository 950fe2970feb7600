import { StageUtils } from '../../core/display/StageUtils';
import { LocationProperty } from '../../core/host/LocationProperty';
import { Container } from '../../engine/display/Container';
import { DisplayEvent, type DisplayObject } from '../../engine/display/DisplayObject';
import { Component } from '../../engine/ui/Component';
import { GetComBg } from './commonBackground';

/** How high a window stands within its layer. Windows of one level stack in the order of their opening. */
export enum ViewLayerLevel {
  BOTTOM = 1,
  MIDDLE = 2,
  TOP = 3,
}

/** A layer of the scene. It takes no touches itself, its children do. */
export class BaseSpriteLayer extends Container {}

interface Window {
  readonly isOverlay: boolean;
  readonly isDialog: boolean;
  readonly showsGains: boolean;
}

const covers = (view: DisplayObject & Partial<Window>): boolean => !view.isOverlay;
export const isFullWindow = (view: DisplayObject & Partial<Window>): boolean => !view.isDialog;

/** A layer of windows, centred on the stage. */
export class BaseEuiLayer extends Component {
  /** Marks the layer for the tutorial, which looks for the layer of a control. */
  __TOP_LAYER__ = false;

  /** Whether a window lies here. One that only lets something pass in front of the game covers nothing. */
  get isCovered(): boolean {
    return this.children.some(covers);
  }

  /** Whether a window here shows what the player has just gained. */
  get showsGains(): boolean {
    return this.children.some((view: DisplayObject & Partial<Window>) => view.showsGains);
  }

  constructor(name: string) {
    super();
    this.name = name;
    this.touchEnabled = false;
    this.touchThrough = true;
    this.horizontalCenter = 0;
    this.width = 720;
    this.height = 1280;
  }
}

const cappedWidth = 960;
const cappedHeight = 1440;

/** How far a picture must reach beyond its layer to fill a page of any height. */
export function heightBeyondLayers(): number {
  return Math.max(0, StageUtils.ins().getHeight() - cappedHeight);
}

/** The fixed stack of everything on screen, from the map at the bottom to short notices at the top. */
export class LayerManager {
  static readonly Game_Main = new BaseSpriteLayer();

  static readonly UI_GAME_MAP = new BaseEuiLayer('UI_GAME_MAP');
  static readonly UI_BATTLE = new BaseEuiLayer('UI_BATTLE');
  static readonly UI_USER_INFO = new BaseEuiLayer('UI_USER_INFO');
  static readonly UI_Money = new BaseEuiLayer('UI_Money');
  static readonly UI_Main = new BaseEuiLayer('UI_Main');
  static readonly UI_Main_2 = new BaseEuiLayer('UI_Main_2');
  static readonly UI_FullScreen_Popup = new BaseEuiLayer('UI_FullScreen_Popup');
  static readonly UI_Popup = new BaseEuiLayer('UI_Popup');
  static readonly UI_Message = new BaseEuiLayer('UI_Message');
  static readonly UI_Tips = new BaseEuiLayer('UI_Tips');

  private static m_Init = false;

  static Init(): void {
    if (LayerManager.m_Init) return;
    LayerManager.m_Init = true;
    const utils = StageUtils.ins();
    const stage = utils.getStage();
    const uiStage = utils.getUIStage();
    stage.addChildAt(LayerManager.Game_Main, 0);

    const wide = new Set([
      LayerManager.UI_FullScreen_Popup,
      LayerManager.UI_GAME_MAP,
      LayerManager.UI_BATTLE,
      LayerManager.UI_USER_INFO,
    ]);
    // The map stays where it is: it fills the page.
    const shift = () => (uiStage.y = Math.min(LocationProperty.GetGroupOffset(), heightBeyondLayers() / 2));
    shift();
    stage.addEventListener(DisplayEvent.RESIZE, shift);
    const isFullScreen = Boolean(LocationProperty.IsFullScreen());
    for (const layer of LayerManager.layers()) {
      if (layer === LayerManager.UI_USER_INFO) uiStage.addChild(GetComBg());
      uiStage.addChild(layer);
      sizeLayer(layer, !(isFullScreen && wide.has(layer)));
    }
  }

  /** For tests, which begin with an empty stage. */
  static reset(): void {
    LayerManager.m_Init = false;
  }

  /** The window layers from the bottom to the top. */
  static layers(): BaseEuiLayer[] {
    const { UI_GAME_MAP, UI_BATTLE, UI_USER_INFO, UI_Money, UI_Main } = LayerManager;
    const { UI_Main_2, UI_FullScreen_Popup, UI_Popup, UI_Message, UI_Tips } = LayerManager;
    const lower = [UI_GAME_MAP, UI_BATTLE, UI_USER_INFO, UI_Money, UI_Main];
    return [...lower, UI_Main_2, UI_FullScreen_Popup, UI_Popup, UI_Message, UI_Tips];
  }

  /** Whether what lies there leaves the map in sight. The room around its parts takes no taps then. */
  static isOverMap(layer: Container): boolean {
    const { UI_GAME_MAP, UI_BATTLE, UI_USER_INFO, UI_Money } = LayerManager;
    return [UI_GAME_MAP, UI_BATTLE, UI_USER_INFO, UI_Money].some((one) => one === layer);
  }

  /** Whether another window lies over the one in which a view stands. */
  static isBeneath(view: DisplayObject): boolean {
    let window = view;
    while (window.parent && !(window.parent instanceof BaseEuiLayer)) window = window.parent;
    const { layers, UI_Message } = LayerManager;
    const all = layers();
    const layer = all.find((one) => one === window.parent);
    if (!layer) return false;
    const inFront = layer.children.slice(layer.children.indexOf(window) + 1);
    return (
      inFront.some(covers) || all.slice(all.indexOf(layer) + 1, all.indexOf(UI_Message)).some((one) => one.isCovered)
    );
  }

  /** Whether the player looks at a window, and not at the map. */
  static isMapCovered(): boolean {
    const { UI_Main, UI_Main_2, UI_FullScreen_Popup, UI_Popup } = LayerManager;
    return [UI_Main, UI_Main_2, UI_FullScreen_Popup, UI_Popup].some((layer) => layer.isCovered);
  }

  /** Whether a full window is open. */
  static HasMainPanel(): boolean {
    return LayerManager.UI_Main.children.some(isFullWindow);
  }

  /** Whether a popup is open. Some lie where the full windows are. */
  static HasPopup(): boolean {
    const { UI_Main, UI_Popup } = LayerManager;
    return UI_Popup.isCovered || UI_Main.children.some((view) => !isFullWindow(view));
  }
}

function sizeLayer(layer: BaseEuiLayer, isCapped: boolean): void {
  layer.__TOP_LAYER__ = true;
  layer.width = undefined;
  layer.height = undefined;
  layer.percentWidth = 100;
  if (isCapped) {
    layer.maxWidth = cappedWidth;
    layer.maxHeight = cappedHeight;
  }
  const top = LocationProperty.GetTopGroupOffset();
  if (top) {
    layer.top = top;
    layer.bottom = 0;
  } else {
    layer.percentHeight = 100;
    layer.verticalCenter = 0;
  }
}
