import { expect, test } from 'vitest';
import { startTestHost } from '../core/host/testLauncher';
import { GG } from '../core/registry/GG';
import { startKernel } from '../core/testing';
import { TreasureHuntModel } from '../shop/lottery/hunt/TreasureHuntModel';
import { createModules } from './modules';

test('every member is constructed once, and the models are told in the order of the members', () => {
  startTestHost();
  startKernel();
  createModules();
  const models = new Set<unknown>(GG.AllModule);
  expect([GG.AllModule.length, models.size]).toEqual([118, 118]);
  const places = [GG.TreasureHuntModel, GG.Notice, GG.Chat, GG.GameLogic, GG.SubRoles, GG.GeneralModel];
  expect(places.map((model) => GG.AllModule.indexOf(model))).toEqual([0, 1, 2, 3, 4, 86]);
  const { generalHandbookModel, generalExtraInfo, mGeneralCombSkillModel, mCompoundModel } = GG.GeneralModel;
  const parts = [generalHandbookModel, generalExtraInfo, mGeneralCombSkillModel, mCompoundModel, GG.GeneralSoulModel];
  expect(GG.AllModule.slice(87, 92)).toEqual(parts);
  expect(GG.AllModule.at(-1)).toBe(GG.genGemModel);
  expect(TreasureHuntModel.ins()).toBe(GG.TreasureHuntModel);
  expect(GG.actorModel).toBe(GG.GameLogic.actorModel);
});
