import type { FlatReader } from '../engine/res/flat';

/** A view of a few numbers that lie side by side in a chunk; every read goes to the chunk. */
class StructView {
  bb!: FlatReader;
  bb_pos = 0;

  __init(position: number, buffer: FlatReader): this {
    this.bb_pos = position;
    this.bb = buffer;
    return this;
  }
}

export class Reward extends StructView {
  static readonly SIZE = 12;

  get type(): number {
    return this.bb.int(this.bb_pos);
  }

  get id(): number {
    return this.bb.int(this.bb_pos + 4);
  }

  get count(): number {
    return this.bb.int(this.bb_pos + 8);
  }
}

export class Attrs extends StructView {
  static readonly SIZE = 8;

  get type(): number {
    return this.bb.int(this.bb_pos);
  }

  get value(): number {
    return this.bb.int(this.bb_pos + 4);
  }
}
