export interface PointLike {
  x: number;
  y: number;
}

export class Rectangle {
  // Initialised as numbers, not declared in the constructor: browsers can then write them without allocating.
  x = 0;
  y = 0;
  width = 0;
  height = 0;

  constructor(x = 0, y = 0, width = 0, height = 0) {
    this.set(x, y, width, height);
  }

  get right(): number {
    return this.x + this.width;
  }

  get bottom(): number {
    return this.y + this.height;
  }

  set(x: number, y: number, width: number, height: number): this {
    this.x = x;
    this.y = y;
    this.width = width;
    this.height = height;
    return this;
  }

  /** The left and top edges belong to the rectangle, the right and bottom ones do not. */
  contains(x: number, y: number): boolean {
    return x >= this.x && y >= this.y && x < this.right && y < this.bottom;
  }

  /** Rectangles that only touch do not intersect. */
  intersects(other: Rectangle): boolean {
    return this.x < other.right && other.x < this.right && this.y < other.bottom && other.y < this.bottom;
  }
}

/** A rectangle that shows a part of a picture. The part's edges are given from 0 to 1 of the whole source. */
export class Patch {
  left = 0;
  top = 0;
  right = 0;
  bottom = 0;
  fromLeft = 0;
  fromTop = 0;
  fromRight = 1;
  fromBottom = 1;

  constructor(left: number, top: number, right: number, bottom: number) {
    this.left = left;
    this.top = top;
    this.right = right;
    this.bottom = bottom;
  }

  movedBy(x: number, y: number): Patch {
    const moved = new Patch(this.left + x, this.top + y, this.right + x, this.bottom + y);
    moved.fromLeft = this.fromLeft;
    moved.fromTop = this.fromTop;
    moved.fromRight = this.fromRight;
    moved.fromBottom = this.fromBottom;
    return moved;
  }

  /** The same, when the source is itself a part of a larger one. */
  within(x: number, y: number, width: number, height: number): Patch {
    const part = new Patch(this.left, this.top, this.right, this.bottom);
    part.fromLeft = x + this.fromLeft * width;
    part.fromTop = y + this.fromTop * height;
    part.fromRight = x + this.fromRight * width;
    part.fromBottom = y + this.fromBottom * height;
    return part;
  }

  /** Shows what lies at a place of the source, by default as large as it is there. */
  readFrom(
    source: { readonly width: number; readonly height: number },
    x: number,
    y: number,
    width = this.right - this.left,
    height = this.bottom - this.top,
  ): this {
    this.fromLeft = x / source.width;
    this.fromTop = y / source.height;
    this.fromRight = (x + width) / source.width;
    this.fromBottom = (y + height) / source.height;
    return this;
  }
}

/** x' = a x + c y + tx, y' = b x + d y + ty */
export class Matrix {
  a = 1;
  b = 0;
  c = 0;
  d = 1;
  tx = 0;
  ty = 0;

  constructor(a = 1, b = 0, c = 0, d = 1, tx = 0, ty = 0) {
    this.set(a, b, c, d, tx, ty);
  }

  set(a: number, b: number, c: number, d: number, tx: number, ty: number): this {
    this.a = a;
    this.b = b;
    this.c = c;
    this.d = d;
    this.tx = tx;
    this.ty = ty;
    return this;
  }

  /** The matrix that does first what the other one does and then this one. */
  times(other: Matrix): Matrix {
    return new Matrix().join(this, other);
  }

  /** Becomes the matrix that does first what `inner` does and then `outer`. */
  join(outer: Matrix, inner: Matrix): this {
    const { a, b, c, d } = outer;
    this.a = a * inner.a + c * inner.b;
    this.b = b * inner.a + d * inner.b;
    this.c = a * inner.c + c * inner.d;
    this.d = b * inner.c + d * inner.d;
    this.tx = a * inner.tx + c * inner.ty + outer.tx;
    this.ty = b * inner.tx + d * inner.ty + outer.ty;
    return this;
  }

  /** The matrix that leads back; without numbers for one that flattens everything. */
  inverse(): Matrix {
    const { a, b, c, d, tx, ty } = this;
    const area = a * d - b * c;
    return new Matrix(d / area, -b / area, -c / area, a / area, (c * ty - d * tx) / area, (b * tx - a * ty) / area);
  }

  apply(x: number, y: number, out: PointLike = { x: 0, y: 0 }): PointLike {
    out.x = this.a * x + this.c * y + this.tx;
    out.y = this.b * x + this.d * y + this.ty;
    return out;
  }

  /** The point that this matrix maps to (x, y); NaN for a matrix that flattens everything. */
  applyInverse(x: number, y: number, out: PointLike = { x: 0, y: 0 }): PointLike {
    const det = this.a * this.d - this.b * this.c;
    const dx = x - this.tx;
    const dy = y - this.ty;
    out.x = (this.d * dx - this.c * dy) / det;
    out.y = (this.a * dy - this.b * dx) / det;
    return out;
  }
}
