import { ColorMatrixFilter } from '../display/filters';
import type { Batch, Batches, Look, PictureMask, Target } from './Batches';
import { changeOf, noChange, type Paints } from './paints';
import { linkProgram, type Program } from './programs';
import { CORNER, type Quads } from './Quads';
import { Surfaces } from './surfaces';

/**
 * Textures that a batch can read. Small pictures share theirs, so that few are needed; and software rendering reads all
 * of them for every pixel.
 */
const UNITS = 4;

const noGlow = { color: 0, alpha: 0, blur: 0, strength: 0 };

/** Everything that must be created again after the browser has taken the card away for a while. */
function setUp(gl: WebGL2RenderingContext, units: number) {
  const vertices = gl.createVertexArray();
  const corners = gl.createBuffer();
  gl.bindVertexArray(vertices);
  gl.bindBuffer(gl.ARRAY_BUFFER, corners);
  const size = CORNER * 4;
  for (const [place, offset] of [0, 8].entries()) gl.vertexAttribPointer(place, 2, gl.FLOAT, false, size, offset);
  gl.vertexAttribIPointer(2, 4, gl.UNSIGNED_BYTE, size, 16);
  for (const place of [0, 1, 2]) gl.enableVertexAttribArray(place);
  gl.bindBuffer(gl.ELEMENT_ARRAY_BUFFER, gl.createBuffer());

  const empty = gl.createTexture();
  gl.bindTexture(gl.TEXTURE_2D, empty);
  gl.texImage2D(gl.TEXTURE_2D, 0, gl.RGBA8, 1, 1, 0, gl.RGBA, gl.UNSIGNED_BYTE, new Uint8Array(4));
  for (let unit = 0; unit < units + 2; unit++) {
    gl.activeTexture(gl.TEXTURE0 + unit);
    gl.bindTexture(gl.TEXTURE_2D, empty);
  }
  // One for each kind of batches. Most need the first one, and a card that refuses it must say so before the game
  // begins; the others are linked when they are needed.
  const programs: Program[] = [linkProgram(gl, units, false, false)];
  return { programs, vertices, corners, empty, room: 0 };
}

/** The graphics card: it takes textures and draws the batches of a frame. */
export class Card {
  /** Units for the textures of quads. Beside them one is for masks, and one for what happens between batches. */
  readonly units = UNITS;
  /** Longest side of a texture. */
  readonly largest: number;
  private readonly _surfaces: Surfaces;
  private _kit;

  constructor(readonly gl: WebGL2RenderingContext) {
    this.largest = gl.getParameter(gl.MAX_TEXTURE_SIZE);
    this._surfaces = new Surfaces(gl);
    this._kit = setUp(gl, this.units);
  }

  /** The browser gave the card back, empty. */
  restore(): void {
    this._surfaces.forget();
    this._kit = setUp(this.gl, this.units);
  }

  draw(quads: Quads, batches: Batches, paints: Paints): void {
    const { gl, _kit: kit } = this;
    for (const picture of batches.unsent) {
      // Marked as sent before the attempt: a picture that the browser refuses must not break every later frame.
      batches.unsent.delete(picture);
      picture.isStale = false;
      if (!picture.isGone) picture.send(gl);
    }
    gl.bindVertexArray(kit.vertices);
    this._sendQuads(quads);
    gl.enable(gl.BLEND);
    let before: Look | undefined;
    for (const batch of batches.list) {
      const { look, from, to } = batch;
      this._bind(batch);
      if (before && to === from) continue;
      this._use(look, before, paints);
      if (to > from) gl.drawElements(gl.TRIANGLES, (to - from) * 6, gl.UNSIGNED_INT, from * 24);
      // Batches are drawn in order, so the surface can be reused at once.
      if (look.aside) this._surfaces.giveBack(look.aside.from.surface!);
      before = look;
    }
    this._surfaces.tidy();
    this._leaveUnits();
  }

  /** Selects a unit that no quads read, so that textures created between frames replace none of theirs. */
  private _leaveUnits(): void {
    this.gl.activeTexture(this.gl.TEXTURE0 + this.units + 1);
  }

  private _sendQuads(quads: Quads): void {
    const { gl, _kit: kit } = this;
    gl.bindBuffer(gl.ARRAY_BUFFER, kit.corners);
    if (kit.room < quads.numbers.length) {
      kit.room = quads.numbers.length;
      gl.bufferData(gl.ARRAY_BUFFER, quads.numbers.byteLength, gl.DYNAMIC_DRAW);
      gl.bufferData(gl.ELEMENT_ARRAY_BUFFER, orderOf(quads.numbers.length / CORNER / 4), gl.STATIC_DRAW);
    }
    if (quads.count) gl.bufferSubData(gl.ARRAY_BUFFER, 0, quads.numbers, 0, quads.length);
  }

  private _programFor({ aside, mask }: Look): Program {
    const { programs } = this._kit;
    const kind = (aside ? 1 : 0) + (mask ? 2 : 0);
    return (programs[kind] ??= linkProgram(this.gl, this.units, aside !== null, mask !== null));
  }

  private _bind({ binds }: Batch): void {
    const { gl } = this;
    for (const { unit, texture } of binds) {
      gl.activeTexture(gl.TEXTURE0 + unit);
      gl.bindTexture(gl.TEXTURE_2D, texture.handle ?? this._kit.empty);
    }
  }

  /** Sets only what has changed, since every WebGL call takes time. */
  private _use(look: Look, before: Look | undefined, paints: Paints): void {
    const { gl } = this;
    const { target, mask, aside, erases } = look;
    if (look === before) return;
    if (erases !== before?.erases) gl.blendFunc(erases ? gl.ZERO : gl.ONE, gl.ONE_MINUS_SRC_ALPHA);
    const program = this._programFor(look);
    const isOther = !before || program !== this._programFor(before);
    if (isOther) gl.useProgram(program.program);
    if (program.paints !== paints.version) {
      program.paints = paints.version;
      gl.uniformMatrix4x3fv(program.uniforms.uPaints, false, paints.matrices);
    }
    if (isOther || target !== before.target) this._aim(target, program);
    if (mask && (isOther || mask !== before.mask)) this._cover(mask, program);
    if (aside) this._filter(aside, program);
  }

  private _filter({ from, filter, scale }: NonNullable<Look['aside']>, { uniforms }: Program): void {
    const { gl } = this;
    const { texture, width, height } = from.surface!;
    gl.activeTexture(gl.TEXTURE0 + this.units + 1);
    gl.bindTexture(gl.TEXTURE_2D, texture.handle);
    gl.uniform2f(uniforms.uPart, from.width / width, from.height / height);
    const { factors, offsets } = filter instanceof ColorMatrixFilter ? changeOf(filter.matrix) : noChange;
    gl.uniformMatrix4fv(uniforms.uChange, false, factors);
    gl.uniform4fv(uniforms.uOffset, offsets);
    const { color, alpha, blur, strength } = filter instanceof ColorMatrixFilter ? noGlow : filter;
    const channel = (shift: number) => ((color >> shift) & 255) / 255;
    gl.uniform4f(uniforms.uGlow, channel(16), channel(8), channel(0), alpha);
    gl.uniform3f(uniforms.uReach, (blur * scale) / width, (blur * scale) / height, strength);
  }

  /** Surfaces are upside down compared with the screen. */
  private _aim(target: Target, { uniforms }: Program): void {
    const { gl } = this;
    const { x, y, width, height } = target;
    // Creating a surface binds its texture to the active unit.
    gl.activeTexture(gl.TEXTURE0 + this.units + 1);
    if (!target.isScreen) target.surface ??= this._surfaces.take(width, height);
    const { surface } = target;
    gl.bindFramebuffer(gl.FRAMEBUFFER, surface?.framebuffer ?? null);
    gl.viewport(0, 0, width, height);
    const down = surface ? 2 / height : -2 / height;
    gl.uniform4f(uniforms.uView, 2 / width, down, (-2 * x) / width - 1, -down * y + (surface ? -1 : 1));
    if (target.isClean) return;
    target.isClean = true;
    gl.clearColor(0, 0, 0, 0);
    gl.clear(gl.COLOR_BUFFER_BIT);
  }

  private _cover(mask: PictureMask, { uniforms }: Program): void {
    const { gl } = this;
    gl.activeTexture(gl.TEXTURE0 + this.units);
    gl.bindTexture(gl.TEXTURE_2D, mask.picture.texture.handle);
    gl.uniformMatrix3fv(uniforms.uToMask, false, mask.toMask);
    gl.uniform4fv(uniforms.uMaskPart, mask.part);
  }
}

/** Two triangles for each quad. */
function orderOf(quads: number): Uint32Array {
  const order = new Uint32Array(quads * 6);
  for (let at = 0, corner = 0; at < order.length; at += 6, corner += 4) {
    order.set([corner, corner + 1, corner + 2, corner, corner + 2, corner + 3], at);
  }
  return order;
}
