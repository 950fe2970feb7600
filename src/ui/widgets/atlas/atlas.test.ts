/*
 * Tests the atlas from labels on a test stage down to the packing of rectangles. Most checks on
 * labels first let time pass on the stage, so that the sheet can draw what has changed. The packer
 * is tested alone, by marking each placed rectangle in a grid.
 */
import { beforeEach, expect, it } from 'vitest';
import { getStage, StageEvent } from '../../../engine/display/Stage';
import { Texture, TextureSource } from '../../../engine/display/texture';
import { TestStage } from '../../../engine/testing';
import { clock } from '../../../engine/time/clock';
import { DSpriteSheet } from './DSpriteSheet';
import { FreeRectangleChoiceHeuristic, MaxRectsBinPack } from './MaxRectsBinPack';
import { QuickLabel } from './QuickLabel';

let page: TestStage;
let atlas: DSpriteSheet;

// A new stage and sheet for each test, so that no piece or waiting timer is carried over.
beforeEach(() => {
  page = new TestStage();
  atlas = new DSpriteSheet();
});

function show(text: string): QuickLabel {
  const label = page.stage.addChild(new QuickLabel(atlas));
  label.text = text;
  return label;
}

it('gives equal texts one piece and every other text its own', () => {
  const [first, second, other] = [show('胜'), show('胜'), show('败')];
  page.pass(40);
  expect(second.texture).toBe(first.texture);
  expect(other.texture!.frame).not.toEqual(first.texture!.frame);
  expect(other.texture!.source).toBe(first.texture!.source);
  const before = second.texture!;
  // One of two equal labels leaves and another text changes colour. The label that stays must then
  // have a living picture, though the texture it had before is gone.
  first.removeFromParent();
  other.textColor = 0xff0000;
  page.pass(40);
  expect([second.texture!.isAlive, before.isAlive]).toEqual([true, false]);
  // Without text there is no key, and the picture goes at once, with no time passing.
  second.text = '';
  expect(second.texture).toBeNull();
});

it('rests while nothing changes and while the client is in the background, and draws anew what the card has lost', () => {
  const label = show('战');
  page.pass(40);
  const { texture } = label;
  page.pass(200);
  expect(label.texture).toBe(texture);
  getStage().dispatchEventWith(StageEvent.CARD_RESTORED);
  page.pass(40);
  expect([texture!.isAlive, label.texture!.isAlive]).toEqual([false, true]);
  // Pausing and resuming take effect within the call, so no time passes between these checks.
  atlas.onAppPause();
  expect(label.texture!.isAlive).toBe(false);
  atlas.onAppResume();
  expect(label.texture!.isAlive).toBe(true);
  atlas.dispose();
  // A disposed sheet must leave nothing waiting in the clock.
  expect(clock.countWaiting()).toBe(0);
});

it('takes pictures too, and says when it is full', () => {
  const small = new DSpriteSheet(20, 64);
  const pictureOf = (size: number) => new Texture(new TextureSource(undefined, size, size));
  expect(small.addTexture(pictureOf(40)).frame).toMatchObject({ width: 40, height: 40 });
  // Two pieces of 40 need 80 in one direction, more than the 64 there are.
  expect(() => small.addTexture(pictureOf(40))).toThrow('DSpriteSheet的尺寸64溢出');
});

// The values of a numeric enum hold its names as well, so only the numbers are kept as rules.
it.each(Object.values(FreeRectangleChoiceHeuristic).filter((value) => typeof value === 'number'))(
  'packs without overlaps by rule %i',
  (method) => {
    const bin = new MaxRectsBinPack(256, 256);
    const sizes = Array.from(
      { length: 60 },
      (_, index) => [10 + ((index * 37) % 50), 8 + ((index * 23) % 40)] as const,
    );
    // A piece that finds no room comes back with height 0 and is dropped here; not all 60 have to
    // fit.
    const placed = sizes.map(([width, height]) => bin.insert(width, height, method)).filter(({ height }) => height);
    const grid = new Uint8Array(256 * 256);
    for (const { x, y, width, height } of placed) {
      for (let row = y; row < y + height; row++) {
        for (let column = x; column < x + width; column++) grid[row * 256 + column]!++;
      }
    }
    // Each cell counts the pieces that cover it, so a single overlap would make this 2.
    expect(Math.max(...grid)).toBe(1);
    expect(placed.length).toBeGreaterThan(35);
  },
);

it('refuses what does not fit and sizes that are no powers of two', () => {
  const bin = new MaxRectsBinPack(2048, 2048);
  expect([bin.insert(2048, 2048).height, bin.insert(1, 1).height]).toEqual([2048, 0]);
  expect(() => new MaxRectsBinPack(1000, 1000)).toThrow('Must be 2,4,8,16,32');
});
