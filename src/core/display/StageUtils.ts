/*
 * Gives the client access to the stage and keeps a window layer on it that is as large as the
 * stage. The constructor sizes the layer once itself, and from then on the stage's resize event
 * does; the other methods pass straight through to the stage.
 */
import { DisplayEvent } from '../../engine/display/DisplayObject';
import { getStage, type Stage } from '../../engine/display/Stage';
import { Component } from '../../engine/ui/Component';
import { BaseClass } from '../registry/BaseClass';

/** The stage, its size, and the layer that holds all windows. */
export class StageUtils extends BaseClass {
  /** The size for which the layouts are drawn. */
  static readonly WIDTH = 720;
  static readonly HEIGHT = 1280;

  private readonly _stage = getStage();
  private readonly _uiStage = new Component();

  constructor() {
    super();
    // The layer covers the whole stage, so it must not take touches itself, only leave them to
    // what it holds.
    this._uiStage.touchEnabled = false;
    this._uiStage.touchThrough = true;
    this._fit();
    // Index 0 puts the layer beneath whatever the stage already holds.
    this._stage.addChildAt(this._uiStage, 0);
    this._stage.addEventListener(DisplayEvent.RESIZE, this._fit, this);
  }

  getStage(): Stage {
    return this._stage;
  }

  getUIStage(): Component {
    return this._uiStage;
  }

  getWidth(): number {
    return this._stage.stageWidth;
  }

  getHeight(): number {
    return this._stage.stageHeight;
  }

  setFrameRate(rate: number): void {
    this._stage.frameRate = rate;
  }

  setScaleMode(mode: string): void {
    this._stage.scaleMode = mode;
  }

  setMaxTouches(count: number): void {
    this._stage.maxTouches = count;
  }

  setTouchChildren(areEnabled: boolean): void {
    this._stage.touchChildren = areEnabled;
  }

  private _fit(): void {
    this._uiStage.width = this._stage.stageWidth;
    this._uiStage.height = this._stage.stageHeight;
  }
}
