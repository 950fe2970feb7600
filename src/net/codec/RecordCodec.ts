import { layoutOf } from '../schema';
import { compileDecode, compileEncode } from './compiled';
import { decodeByPlan, encodeByPlan } from './interpreted';
import { makePlan, type Plan } from './plan';

/** Reads the record between two positions, as far as its bytes make sense. */
export type Decode = (bytes: Uint8Array, view: DataView, from: number, to: number, depth: number) => object;
/** Writes a record and answers where it ends. Throws a RangeError without enough room. */
export type Encode = (record: object, bytes: Uint8Array, view: DataView, at: number) => number;

/** After this many records a type gets compiled code. Most types are too rare for it. */
const HOT = 40;
let canCompile = true;

/** Reads and writes the records of one type. */
export class RecordCodec {
  private _plan: Plan | undefined;
  private _decoded = 0;
  private _encoded = 0;

  constructor(readonly name: string) {}

  decode: Decode = (bytes, view, from, to, depth) => {
    if (++this._decoded === HOT) this.decode = this._compile(compileDecode) ?? this.decode;
    return decodeByPlan(this.plan, bytes, view, from, to, depth);
  };

  encode: Encode = (record, bytes, view, at) => {
    if (++this._encoded === HOT) this.encode = this._compile(compileEncode) ?? this.encode;
    return encodeByPlan(this.plan, record, bytes, view, at);
  };

  get plan(): Plan {
    this._plan ??= makePlan(this.name, layoutOf(this.name)!, recordCodec);
    return this._plan;
  }

  /** Undefined where the page's security policy forbids compiling: the interpreter is used instead. */
  private _compile<F>(make: (plan: Plan) => F): F | undefined {
    try {
      return canCompile ? make(this.plan) : undefined;
    } catch {
      canCompile = false;
      return undefined;
    }
  }
}

const codecs = new Map<string, RecordCodec>();

export function findRecordCodec(name: string): RecordCodec | undefined {
  let codec = codecs.get(name);
  if (!codec && layoutOf(name)) codecs.set(name, (codec = new RecordCodec(name)));
  return codec;
}

export function recordCodec(name: string): RecordCodec {
  const codec = findRecordCodec(name);
  if (!codec) throw new Error(`There is no record type ${name}.`);
  return codec;
}
