import type { ZipEntries } from '../../engine/res/zip';
import { fileNameOf } from './names';

const SIZE_MEMBER = '__kx_cfg';

export const PackKind = { Bytes: 0, Text: 1 } as const;

/** The textures of one picture. It can be released once each of them was read. */
export class PackData {
  private readonly m_Keys: Set<string>;
  private _size: number | false | undefined;

  constructor(
    private readonly mFiles: ZipEntries,
    members: readonly string[],
  ) {
    this.m_Keys = new Set(members.map(fileNameOf));
  }

  GetData(name: string, kind: number): Uint8Array | string | null {
    const member = this.mFiles.get(name);
    if (!member) {
      console.log(`not key => ${name}`);
      return null;
    }
    this.m_Keys.add(name);
    return kind === PackKind.Text ? member.text() : member.bytes();
  }

  /** Notes that a member was read. True when it was the last one. */
  DelKey(name: string): boolean {
    this.m_Keys.delete(name);
    return this.m_Keys.size === 0;
  }

  /** Width and height of the picture in the upper and lower 16 bits, or false when the textures have its size. */
  Load__kx_cfg(): number | false {
    if (this._size === undefined) {
      const member = this.mFiles.get(SIZE_MEMBER);
      this._size = member ? Number(Object.values(JSON.parse(member.text()))[0]) : false;
      this.mFiles.delete(SIZE_MEMBER);
    }
    return this._size;
  }
}
