import { expect, test } from 'vitest';
import { FuncNoticeConfig } from '../sample/tables/functions';
import { GG } from '../src/core/registry/GG';
import { startGame } from './client';

test('functions that open are celebrated one after the other, and their rewards are given once', async () => {
  const game = await startGame({ account: 'gm' });
  await game.pass(1200);
  game.server.runCommand(game.player(), 'level 20');
  await game.pass(1500);

  const notice = game.view('FateMainPanel');
  expect(notice.labText.text).toBe('时装');
  await game.tap(notice);
  expect(notice.labText.text).toBe('称号');
  await game.tap(notice);
  expect(game.isOpen('FateMainPanel')).toBe(false);

  const preview = GG.ViewManager.open('FuncOpenPreview')!;
  const shown = () => [preview.labName.text, preview.btnGet.visible];
  await game.pass(300);
  const before = GG.actorModel.yb;
  const firstTitle = FuncNoticeConfig[2]!.reward[0]!.id;
  const got = () => [GG.actorModel.yb - before, GG.UserBag.GetCount(firstTitle)];
  await game.tap(preview.btnGet);
  expect([shown(), got()]).toEqual([
    ['称号', true],
    [50, 0],
  ]);
  await game.tap(preview.btnGet);
  expect([shown(), got()]).toEqual([
    ['神装', false],
    [50, 1],
  ]);
  GG.FuncOpenModel.SendGetFuncOpen(1);
  await game.pass(300);
  expect([got(), game.errors]).toEqual([[50, 1], []]);
});
