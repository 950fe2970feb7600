import { strToU8, zipSync } from 'fflate';
import { describe, expect, it } from 'vitest';
import { openZip } from './zip';

const text = '表'.repeat(500);
const archive = zipSync({
  b: strToU8(text),
  'folder/': new Uint8Array(),
  'folder/名': [strToU8('plain'), { level: 0 }],
  a: new Uint8Array(),
});

describe('openZip', () => {
  it('lists the files in archive order and gives each as bytes or text', () => {
    const entries = openZip(archive);
    expect([...entries.keys()]).toEqual(['b', 'folder/名', 'a']);
    expect([...entries.values()].map((member) => member.text())).toEqual([text, 'plain', '']);
    expect(entries.get('folder/名')!.bytes()).toEqual(strToU8('plain'));
    expect(openZip(zipSync({})).size).toBe(0);
  });

  it('reads an archive that is a part of a larger buffer and ends in a comment', () => {
    const buffer = new Uint8Array(archive.length + 107);
    buffer.set(archive, 100);
    buffer[100 + archive.length - 2] = 7;
    expect(openZip(buffer.subarray(100)).get('b')!.text()).toBe(text);
  });

  it('throws on spoilt archives instead of giving wrong data', () => {
    const cut = archive.slice(40);
    expect(() => openZip(cut)).toThrow();
    expect(() => openZip(strToU8('no archive at all, just some text'))).toThrow('no archive');
    const wrong: string[] = [];
    for (let round = 0; round < 2000; round++) {
      const spoilt = archive.slice();
      spoilt[Math.floor(Math.random() * spoilt.length)] ^= 1 << Math.floor(Math.random() * 7);
      try {
        for (const member of openZip(spoilt).values()) {
          if (member.bytes().length !== member.size) wrong.push(`${round}: ${member.name}`);
        }
      } catch {
        // Refused, as it should be.
      }
    }
    expect(wrong).toEqual([]);
  });
});
