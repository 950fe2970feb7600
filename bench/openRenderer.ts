import { Renderer } from '../src/engine/render/Renderer';

/** Our renderer on a canvas as large as that of the peers. */
export function openRenderer(): Renderer {
  const canvas = document.createElement('canvas');
  canvas.width = 720;
  canvas.height = 1280;
  return Renderer.create(canvas);
}
