/*
 * Builds the whole registry anew before each test and checks what it then holds. The kernel has to
 * run before createModules, which constructs the models, and both tests read the shared GG
 * afterwards. The first looks at the members and their order, the second registers a display
 * object for each red dot rule.
 */
import { beforeEach, expect, test } from 'vitest';
import { setTables } from '../config/testing';
import type { BaseSystem } from '../core/registry/BaseSystem';
import { GG } from '../core/registry/GG';
import { startKernel } from '../core/testing';
import { DisplayObject } from '../engine/display/DisplayObject';
import { TagManager } from '../redpoint/TagManager';
import { rules } from '../redpoint/tags';
import { TreasureHuntModel } from '../shop/lottery/hunt/TreasureHuntModel';
import { createModules } from './modules';

beforeEach(() => {
  startKernel();
  createModules();
  setTables({});
});

test('every member is constructed once, and the models are told in the order of the members', () => {
  // FightModel alone stays undefined, since createModules sets no fight.
  const missing = Object.entries(GG).flatMap(([name, member]) => (member === undefined ? name : []));
  expect(missing).toEqual(['FightModel']);
  expect(new Set(GG.AllModule).size).toBe(GG.AllModule.length);
  const { GeneralModel: generals } = GG;
  const parts = [generals.generalHandbookModel, generals.generalExtraInfo, generals.mGeneralCombSkillModel];
  const first = [GG.TreasureHuntModel, GG.Notice, GG.Chat, GG.GameLogic, GG.SubRoles];
  const ordered: BaseSystem[] = [
    ...first,
    generals,
    ...parts,
    generals.mCompoundModel,
    GG.GeneralSoulModel,
    GG.genGemModel,
  ];
  // Filtering keeps the order of AllModule, so this compares relative order only: other models may
  // stand in between.
  expect(GG.AllModule.filter((model) => ordered.includes(model))).toEqual(ordered);
  expect(TreasureHuntModel.ins()).toBe(GG.TreasureHuntModel);
  expect(GG.actorModel).toBe(GG.GameLogic.actorModel);
});

test('every red dot can be shown, also one beneath no other', () => {
  const show = () => {
    // Each id gets a display object of its own.
    for (const { id } of Object.values(rules)) TagManager.t().registerTag(id, new DisplayObject());
  };
  expect(show).not.toThrow();
});
