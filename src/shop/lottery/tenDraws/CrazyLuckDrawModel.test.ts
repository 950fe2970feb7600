/*
 * Checks how the model of the ten draws turns server messages into set states, a best card, an
 * event for new cards and a red dot. Each test starts with a fresh kernel, model and tables, and
 * drives the model through `tell`, which plays the server.
 */
import { beforeEach, expect, test } from 'vitest';
import { setTables } from '../../../config/testing';
import { MessageDef } from '../../../core/events/MessageDef';
import { noteChange } from '../../../core/events/reads';
import { GG } from '../../../core/registry/GG';
import { type Kernel, startKernel } from '../../../core/testing';
import { S2cProtocol } from '../../../net/ids/s2c';
import { TagType } from '../../../redpoint/constants/TagType';
import { showRedDot } from '../../../redpoint/testing';
import { CrazyLuckDrawModel, DrawSetState } from './CrazyLuckDrawModel';

const { Open, Waiting, Claimable, Claimed } = DrawSetState;

let kernel: Kernel;
let model: CrazyLuckDrawModel;
let shown: unknown[];

beforeEach(() => {
  kernel = startKernel();
  // Gear 1 asks for level 30 and the player starts at 29. Gear 2 has a row without a level, and
  // gear 3 has no row. Cards such as 7, 8 and 500 are left out of the items, so they have no
  // stars.
  setTables({
    insaneDrawCardConfig: { 1: { level: 30 }, 2: {} },
    ItemConfig: { 507: { star: 3 }, 508: { star: 4 }, 509: { star: 4 } },
  });
  model = new CrazyLuckDrawModel();
  Object.assign(GG, { CrazyLuckDrawModel: model, actorModel: { level: 29 } });
  shown = [];
  kernel.bus.addListener(MessageDef.CRAZY_TENLUCKDRAW_REWARDS_UPDATE, (cards) => shown.push(cards), shown);
});

/**
 * Each tuple is a set's number followed by its cards, so [2, 7] is set 2 with card 7, and [1] is a
 * set without cards, which counts as claimed. An undefined gear is left out of the message, and
 * the model then takes gear 1.
 */
const tell = (gear: number | undefined, ...sets: [id: number, ...cards: number[]][]) => {
  const rewards = sets.map(([id, ...cards]) => ({
    id,
    reward: cards.map((card) => ({ type: 1, id: card, count: 1 })),
  }));
  kernel.server.push(S2cProtocol.sc_crazyTenCompanies_init, { ...(gear && { gear }), rewards });
  kernel.advance(40);
};

test('the cards of a set are turned over once, when they came', () => {
  tell(1);
  // Set 1 is asked for, but the first message brings only set 2, so the wish stays open. The next
  // one brings set 1 and fulfils it, and its repetition must not show the cards again.
  model.SendDraw(1);
  tell(1, [2, 7]);
  expect(shown).toEqual([]);
  tell(1, [1, 7, 8], [2, 7]);
  tell(1, [1, 7, 8], [2, 7]);
  expect(shown).toHaveLength(1);
});

test('the best card stands for a set, and the first of equal ones', () => {
  // 508 and 509 both have 4 stars, so the earlier one wins over 507 with 3. In set 2 card 500 has
  // no stars to compare, and set 3 has no cards, so neither has a best one.
  tell(undefined, [1, 507, 508, 509], [2, 507, 500], [3]);
  expect([1, 2, 3].map((id) => model.GetMostBetterRewardById(id)?.id)).toEqual([508, undefined, undefined]);
});

test('a red dot tells of what can be drawn or taken', () => {
  const dot = showRedDot(TagType.CrazyDraw);
  const look = () => {
    kernel.advance(40);
    return [dot.visible, ...[1, 2, 3].map((id) => model.GetSetState(id))];
  };
  tell(1, [1, 7], [2, 7]);
  // Set 3 is absent from the message and can still be drawn, which lights the dot although the
  // level holds back the other two.
  expect(look()).toEqual([true, Waiting, Waiting, Open]);
  tell(1, [1, 7], [2, 7], [3, 7]);
  expect(look()).toEqual([false, Waiting, Waiting, Waiting]);
  GG.actorModel.level = 30;
  // The actor is a plain object here, so its new level has to be announced by hand before the dot
  // is looked at.
  noteChange(GG.actorModel);
  expect(look()).toEqual([true, Claimable, Claimable, Claimable]);
  tell(1, [1], [2, 7], [3, 7]);
  expect(look()).toEqual([true, Claimed, Claimable, Claimable]);
  // A gear without a level gives nothing, and after the last one there is nothing to do.
  tell(2, [1, 7], [2, 7], [3, 7]);
  expect(look()).toEqual([false, Waiting, Waiting, Waiting]);
  tell(3);
  expect(look()[0]).toBe(false);
});
