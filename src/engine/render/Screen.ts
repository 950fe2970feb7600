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
  private _fitted = '';

  constructor(private readonly _parent: HTMLElement) {
    this.canvas.style.position = 'absolute';
    _parent.append(this.canvas);
  }

  /** Follows the size of the page. This runs on every frame, so it looks before it writes. */
  fit(stage: Stage, renderer: Renderer, design: [width: number, height: number]): void {
    const room = { width: this._parent.clientWidth, height: this._parent.clientHeight };
    const density = Math.min(window.devicePixelRatio || 1, SHARPEST);
    const key = `${room.width}|${room.height}|${density}|${stage.scaleMode}`;
    if (key === this._fitted || !room.width || !room.height) return;
    this._fitted = key;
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
}
