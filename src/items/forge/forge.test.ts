/*
 * Checks the forge from two sides: the pure choice of better gems, and the model's dots and
 * requests as they follow messages pushed by the test server. Each test starts from a fresh actor,
 * logged in at level 30. `wear` and `hold` push what is worn and what the bag holds; the tests of
 * the model then read a dot, a flag or the requests that went out.
 */
import { beforeEach, expect, test } from 'vitest';
import { sampleTables } from '../../../sample/build';
import { startActor, type TestActor } from '../../actor/testing';
import { GG } from '../../core/registry/GG';
import { C2sProtocol } from '../../net/ids/c2s';
import { S2cProtocol } from '../../net/ids/s2c';
import { TagType } from '../../redpoint/constants/TagType';
import { showRedDot } from '../../redpoint/testing';
import { ForgeType } from '../constants/ForgeType';
import { betterGems } from './betterGems';

const { BOOST, REFINE } = ForgeType;
const [low, high] = [4101, 4102];
let game: TestActor;

/**
 * Gives all ten slots the same strengthening level and the same gems.
 */
const wear = (strengthen: number, gem: number[] = []) => {
  const equipsData = Array.from({ length: 10 }, () => ({ strengthen, gem, item: { id: 0 } }));
  game.server.push(S2cProtocol.sub_roles, { roleList: { equipsData } });
};
/**
 * Handles follow the order of the items from 1, so a second call uses the same handles again.
 */
const hold = (...items: [id: number, count: number][]) =>
  game.server.push(S2cProtocol.sc_bag_init_data, {
    datas: items.map(([id, count], index) => ({ handle: index + 1, id, count })),
  });

beforeEach(() => {
  game = startActor(sampleTables);
  game.logIn({ level: 30 });
});

test.each([
  ['the highest of several', [0, 0, 0], [[low, high], [], []], [high, 0, 0]],
  ['nothing for what is as good', [high, 0, 0], [[low, high], [], []], [0, 0, 0]],
  ['something for sockets that were never told of', [], [[low], [4201], [4301]], [low, 4201, 4301]],
])('a better gem: %s', (_, worn, held, expected) => {
  expect(betterGems(worn, held)).toEqual(expected);
});

test('the dot of the gems follows the sockets, whichever is told first', () => {
  const dot = showRedDot(TagType.Gem);
  hold([high, 1]);
  game.advance(500);
  expect(dot.visible).toBe(false);
  wear(0, [low, 0, 0]);
  game.advance(500);
  expect(dot.visible).toBe(true);
  // Answers for all ten slots. The bag is left as it is, so it is the sockets alone that put the
  // dot out.
  for (let sort = 0; sort < 10; sort++) game.server.push(S2cProtocol.sc_gem_onekey, { result: [high, 0, 0], sort });
  game.advance(500);
  expect(dot.visible).toBe(false);
});

// Without the third argument the request has type 1, with it type 2. Strengthening then drops the
// slot, while refining keeps it.
test('what is asked for names a slot only where one is meant', () => {
  GG.ForgeModel.SendUpGrade(BOOST, 3);
  GG.ForgeModel.SendUpGrade(BOOST, 3, 1);
  GG.ForgeModel.SendUpGrade(REFINE, 3, 1);
  expect(game.server.requests(C2sProtocol.cs_equip_forge)).toEqual([
    { forgeType: BOOST, slot: 3, type: 1 },
    { forgeType: BOOST, type: 2 },
    { forgeType: REFINE, slot: 3, type: 2 },
  ]);
});

// Two of `low` are too few and three are enough. The dot belongs to category 1, 1, 1 only; its
// neighbour 1, 1, 2 stays dark.
test('something can be made as soon as there is enough of its material', () => {
  const { ForgeModel: forge } = GG;
  hold([low, 2]);
  expect([forge.isRedSingle(1), forge.isRedBigType(1)]).toEqual([false, false]);
  hold([low, 3]);
  expect([forge.isRedSingle(1), forge.isRedSmallType(1, 1, 1), forge.isRedSmallType(1, 1, 2)]).toEqual([
    true,
    true,
    false,
  ]);
  expect(forge.isRedBigType(1)).toBe(true);
});
