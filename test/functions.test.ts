import { expect, test } from 'vitest';
import { GG } from '../src/core/registry/GG';
import type { FateMainPanel } from '../src/hud/ui/FateMainPanel';
import type { FuncOpenPreview } from '../src/hud/ui/FuncOpenPreview';
import { startGame } from './client';

test('functions that open are celebrated one after the other, and their rewards are given once', async () => {
  const game = await startGame({ account: 'gm' });
  await game.pass(1200);
  const [player] = game.server.players;
  game.server.runCommand(player!, 'level 20');
  await game.pass(1500);

  const notice = GG.ViewManager.getView('FateMainPanel') as FateMainPanel;
  expect(notice.labText.text).toBe('时装');
  await game.tap(notice);
  expect(notice.labText.text).toBe('称号');
  await game.tap(notice);
  expect(GG.ViewManager.isShow('FateMainPanel')).toBe(false);

  const preview = GG.ViewManager.open('FuncOpenPreview') as FuncOpenPreview;
  const shown = () => [preview.labName.text, preview.btnGet.visible];
  await game.pass(300);
  const before = GG.actorModel.yb;
  await game.tap(preview.btnGet);
  expect([shown(), GG.actorModel.yb - before]).toEqual([['称号', true], 50]);
  await game.tap(preview.btnGet);
  expect([shown(), GG.actorModel.yb - before]).toEqual([['神装', false], 150]);
  GG.FuncOpenModel.SendGetFuncOpen(1);
  await game.pass(300);
  expect([GG.actorModel.yb - before, game.errors]).toEqual([150, []]);
});
