/*
 * Checks two ladder models by pushing server messages into a test kernel and reading what the
 * models make of them. The first test takes GGZJModel through four states of progress, the second
 * sees whether a function opens with the level that SCYWModel has been told. The tables are set
 * before InitConfig or Init, which read them.
 */
import { expect, test } from 'vitest';
import { setTables } from '../../config/testing';
import { Deblocking } from '../../core/deblocking/Deblocking';
import { DeblockType } from '../../core/deblocking/DeblockType';
import { GG } from '../../core/registry/GG';
import { startKernel } from '../../core/testing';
import { S2cProtocol } from '../../net/ids/s2c';
import { GGZJModel } from './GGZJModel';
import { SCYWModel } from './SCYWModel';

const reward = [{ type: 0, id: 2, count: 10 }];

test('each pass earns a draw, some a big reward, and ten draws another wheel', () => {
  const { server } = startKernel();
  setTables({
    HeavenFbConfig: {
      1: { id: 1 },
      2: { id: 2, extrareward: reward, extrareward1: reward },
      3: { id: 3, extrareward1: reward },
      4: { id: 4, extrareward: reward },
    },
  });
  const model = new GGZJModel();
  model.InitConfig();
  // Rewards that arrive before any progress are dropped, as there is nothing yet to add them to.
  server.push(S2cProtocol.sc_fuben_heavenFb_reward, { rewardNo: [2] });
  expect(model.tFbTiantingServerData).toBeUndefined();
  // After the three inputs come the next big reward, the next announced one, the red dot, the
  // draws left and the wheel. In the third row floor 2 is taken and 4 is not, so 4 is next; floor
  // 3 has only a preview and stays announced. Ten draws against four floors leave 0, not -6, and
  // begin wheel 2.
  const steps: [layer: number, taken: number[], drawn: number, next: number | undefined, ...rest: unknown[]][] = [
    [1, [], 0, 2, 2, false, 1, 1],
    [2, [], 2, 2, 2, true, 0, 1],
    [4, [2], 10, 4, 3, true, 0, 2],
    [4, [2, 4], 3, undefined, 3, false, 1, 1],
  ];
  for (const [layer, rewardNo, totalDrawCount, ...expected] of steps) {
    server.push(S2cProtocol.sc_fuben_heavenFb_info, { layer, rewardNo, totalDrawCount, drawItemIndex: [7] });
    const [next, announced] = [model.GetGGZJNextBigAward()?.id, model.GetGGZJNextShowBigAward()?.id];
    expect([next, announced, model.CheckGGZJBigAwardRp(), model.drawsLeft, model.wheel]).toEqual(expected);
  }
  // This looks at the last step: 3 draws are not a multiple of ten, so sector 7 counts as drawn,
  // and layer 4 is the last of four floors.
  expect([model.isDrawn(7), model.isDrawn(8), model.isAtTop]).toEqual([true, false, true]);
});

test('a function that asks only for a level of the drill opens with it', () => {
  const { server } = startKernel();
  const own = { actorModel: {}, UserFb: {}, RechargeModel: {}, SCYWModel: new SCYWModel() };
  Object.assign(GG, own);
  setTables({ FuncOpenConfig: { 900: { id: 900, conditionkind: DeblockType.ShaChangYanWu, conditionnum: 2 } } });
  Deblocking.Init();
  // Each call pushes a new level to the same model and asks again, so the order of the levels
  // matters.
  const isOpenAt = (level: number) => {
    server.push(S2cProtocol.sc_fuben_treasuremap_info, { data: [{ fubenNo: level, star: 1 }] });
    return Deblocking.IsDeblocking(900);
  };
  // Level 1 falls short of conditionnum 2, and level 2 just meets it.
  expect([1, 2].map(isOpenAt)).toEqual([false, true]);
});
