import 'pixi.js/filters';
import { Container as PixiContainer, type Renderer as PixiRenderer, type RenderGroup, WebGLRenderer } from 'pixi.js';
import type { Stage } from '../display/Stage';
import { addCompressedPictures } from './compressed';
import { Mirror } from './Mirror';
import { addPixelFormats } from './pixelFormats';
import { Textures } from './textures';

/** Draws a stage, and only when something on it changed. */
export class Renderer {
  readonly mirror: Mirror;
  readonly textures: Textures;
  /** Holds the stage's view and scales it to the screen. */
  readonly root = new PixiContainer();
  private _isStale = true;

  constructor(readonly pixi: PixiRenderer) {
    this.textures = new Textures((isGone) => {
      this._isStale = true;
      if (isGone && this.root.renderGroup) rebuild(this.root.renderGroup);
    });
    this.mirror = new Mirror(this.textures);
  }

  static async create(canvas: HTMLCanvasElement): Promise<Renderer> {
    const pixi = new WebGLRenderer();
    await pixi.init({
      canvas,
      width: canvas.width,
      height: canvas.height,
      antialias: true,
      backgroundAlpha: 0,
      skipExtensionImports: true,
      preferWebGLVersion: 2,
    });
    addPixelFormats(pixi);
    addCompressedPictures(pixi);
    return new Renderer(pixi);
  }

  /** The screen has another size: in device pixels, with so many of them a stage unit. */
  resize(width: number, height: number, scale: number, stage: Stage): void {
    this.pixi.resize(width, height);
    this.root.scale.set(scale);
    this.mirror.setScale(scale, stage);
    this._isStale = true;
  }

  get gl(): WebGL2RenderingContext {
    return (this.pixi as WebGLRenderer).gl;
  }

  /** Answers whether a new frame was drawn: that is when something changed, or when it must. */
  render(stage: Stage, must = false): boolean {
    const hasChanged = this.mirror.update(stage);
    if (!hasChanged && !this._isStale && !must) return false;
    this._isStale = false;
    const view = this.mirror.viewOf(stage);
    if (view.parent !== this.root) this.root.addChild(view);
    this.pixi.render(this.root);
    return true;
  }

  destroy(): void {
    this.mirror.texts.destroy();
    this.pixi.destroy();
  }
}

function rebuild(group: RenderGroup): void {
  group.structureDidChange = true;
  for (const inner of group.renderGroupChildren) rebuild(inner);
}
