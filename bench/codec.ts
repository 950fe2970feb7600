/*
 * Gives the project's message code the four functions that a codec measure calls. `open` first
 * turns a schema of tags and kinds into definitions, one type at a time; encoding and decoding
 * then name a type that must be among them, while packing works on bare bytes.
 */
import { SprotoPack } from '../src/net/codec/SprotoPack';
import { openPackage, writePackage } from '../src/net/packages';
import { bool, define, type Field, int, ints, list, one, text } from '../src/net/schema';

type Fields = Record<string, [tag: number, kind: string]>;

const simple: Record<string, (tag: number) => Field> = { int32: int, int64: int, bool, string: text, 'int32[]': ints };

function field([tag, kind]: [number, string]): Field {
  // These tags count from 1, ours from 0.
  if (simple[kind]) return simple[kind](tag - 1);
  // `Pair[]` with tag 5 becomes a list of `Pair` with tag 4.
  return kind.endsWith('[]') ? list(kind.slice(0, -2), tag - 1) : one(kind, tag - 1);
}

export function open(schema: Record<string, Fields>) {
  for (const [type, fields] of Object.entries(schema)) {
    define({ [type]: Object.fromEntries(Object.entries(fields).map(([name, entry]) => [name, field(entry)])) });
  }
  const packer = new SprotoPack();
  return {
    encode: (type: string, value: object) => writePackage({}, type, value),
    decode: (type: string, bytes: Uint8Array) => openPackage(bytes).read(type),
    pack: (bytes: Uint8Array) => packer.Pack(bytes),
    unpack: (bytes: Uint8Array) => packer.Unpack(bytes),
  };
}
