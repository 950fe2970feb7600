/*
 * Plays 60 random frames on Batches without a graphics card and checks that replaying the
 * resulting batches gives each surviving quad the texture and look it was added with. The test
 * keeps its own list of expected pairs, while shownBy applies the binds in order and reads the
 * unit back from the numbers of each quad. Nine pictures compete for four units, so units change
 * hands often.
 */
import { expect, test } from 'vitest';
import { Matrix, Patch } from '../display/geometry';
import { Batches, type Look } from './Batches';
import { CardPicture, CardTexture } from './CardPicture';
import { Quads } from './Quads';

class Picture extends CardPicture {
  send(): void {}
}

const UNITS = 4;
const lookOf = (): Look => ({ target: {} as Look['target'], mask: null, aside: null, erases: false });

/** Draws the batches as a card would; answers what each quad shows. */
function shownBy({ list }: Batches, quads: Quads, units: (CardTexture | null)[]): [CardTexture | null, Look][] {
  const words = new Uint32Array(quads.numbers.buffer);
  return list.flatMap(({ look, from, to, binds }) => {
    // An empty batch can carry binds too, and later batches count on them.
    for (const { unit, texture } of binds) units[unit] = texture;
    return Array.from({ length: to - from }, (_, index): [CardTexture | null, Look] => [
      units[words[(from + index) * 20 + 4]!]!,
      look,
    ]);
  });
}

test('every quad finds its texture and its look, whatever was drawn, cut away or changed between', () => {
  const random = (below: number) => Math.floor(Math.random() * below);
  const quads = new Quads();
  const batches = new Batches(quads, UNITS);
  const pictures = Array.from({ length: 9 }, () => new Picture(new CardTexture()));
  const looks = Array.from({ length: 3 }, lookOf);
  // Kept across frames: a texture still on its unit is not bound again.
  const units = Array.from({ length: UNITS }, (): CardTexture | null => null);
  for (let frame = 0; frame < 60; frame++) {
    const expected: [CardTexture, Look][] = [];
    quads.count = 0;
    batches.begin(looks[0]!);
    for (let turn = 0; turn < 60; turn++) {
      // The first look comes up in 11 of 12 turns, which leaves runs long enough to share a batch.
      const look = looks[random(8) ? 0 : random(3)]!;
      const picture = pictures[random(9)]!;
      batches.use(look);
      const unit = batches.unitOf(picture);
      if (random(5)) {
        quads.add(new Matrix(), new Patch(0, 0, 1, 1), unit);
        expected.push([picture.texture, look]);
      } else if (!random(3)) {
        // Ranges from 0 to the count, so a cut can take everything or nothing.
        const first = random(quads.count + 1);
        batches.dropFrom(first);
        expected.length = first;
      }
    }
    batches.end();
    expect(batches.list[0]!.look).toBe(looks[0]);
    expect(shownBy(batches, quads, units)).toEqual(expected);
  }
  expect(batches.unsent.size).toBe(9);
});
