import type { Stage } from '../display/Stage';
import { fitStage } from './fitting';
import type { Renderer } from './Renderer';

/** More device pixels cost time and are hardly seen. */
const SHARPEST = 2;

/** The canvas on the page, as large as its parent has room for the stage. */
export class Screen {
  readonly canvas = document.createElement('canvas');
  /** Page pixels a stage unit. */
  scale = 1;
  private _room = { width: 0, height: 0 };
  private _density = 1;
  private _scaleMode = '';
  /** Tells of every change, so that no frame has to ask the page for its size, which makes the browser lay it out. */
  private readonly _observer: ResizeObserver;

  constructor(private readonly _parent: HTMLElement) {
    this.canvas.style.position = 'absolute';
    if (getComputedStyle(_parent).position === 'static') _parent.style.position = 'relative';
    _parent.append(this.canvas);
    this._observer = new ResizeObserver(() => this._measure());
    this._observer.observe(_parent);
    this._measure();
  }

  /** Follows the size of the page. */
  fit(stage: Stage, renderer: Renderer, design: [width: number, height: number]): void {
    const { _room: room } = this;
    const density = Math.min(window.devicePixelRatio || 1, SHARPEST);
    if (this._scaleMode === stage.scaleMode && this._density === density) return;
    if (!room.width || !room.height) return;
    this._scaleMode = stage.scaleMode;
    this._density = density;
    const size = fitStage(stage.scaleMode, room, design);
    this.scale = size.scale;
    const width = Math.round(size.width * size.scale * density);
    const height = Math.round(size.height * size.scale * density);
    const { style } = this.canvas;
    style.width = `${width / density}px`;
    style.height = `${height / density}px`;
    // On whole device pixels, else everything would be blurred.
    style.left = `${Math.round((room.width * density - width) / 2) / density}px`;
    style.top = `${Math.round((room.height * density - height) / 2) / density}px`;
    renderer.resize(width, height, width / size.width);
    stage.resize(size.width, size.height);
  }

  destroy(): void {
    this._observer.disconnect();
    this.canvas.remove();
  }

  /** The next frame fits the canvas again. */
  private _measure(): void {
    this._room = { width: this._parent.clientWidth, height: this._parent.clientHeight };
    this._scaleMode = '';
  }
}
