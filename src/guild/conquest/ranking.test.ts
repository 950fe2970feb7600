/*
 * Opens the ranking window on its page 1 and compares its labels and number of rows before the
 * server's answer, after it, and after a message about another ranking.
 */
import { expect, it } from 'vitest';
import { sampleTables } from '../../../sample/build';
import { setTables } from '../../config/testing';
import { MessageDef } from '../../core/events/MessageDef';
import { GG } from '../../core/registry/GG';
import { C2sProtocol } from '../../net/ids/c2s';
import type { ArenaNewRankMainPanel } from '../../shared/ranks/ArenaNewRankMainPanel';
import { startUi } from '../../ui/testing';
import { GcldModel } from './GcldModel';
import { GcldRankRewardsWin } from './ui/GcldRankRewardsWin';

it('the ranking shows the place that comes with it, and nothing of other rankings', () => {
  setTables(sampleTables);
  const ui = startUi();
  GG.GcldModel = new GcldModel();
  const window = ui.manager.open(GcldRankRewardsWin, 1)!;
  const page = window.commonDialog.GetCurViewStackElement() as unknown as ArenaNewRankMainPanel;
  const shown = () => [page.labRank.text, page.labMbRank.text, page.list.dataProvider?.length];
  ui.advance(100);
  // Before the answer the player has no place, the target is 100 and the list is empty. With place
  // 2 the target becomes 1.
  expect(shown()).toEqual(['我的排名：未上榜', '目标排名：100', 0]);
  ui.server.reply(C2sProtocol.cs_plunderCity_getrank, {
    rank: 2,
    ranklist: [
      { id: 1, rank: 1 },
      { id: 2, rank: 2 },
    ],
  });
  ui.advance(100);
  // The same message type with a list that did not come from this request: the page must keep its
  // two rows and the place.
  GG.MessageCenter.dispatch(MessageDef.COMMON_RANK_UPDATE, [{ id: 9 }]);
  ui.advance(100);
  expect(shown()).toEqual(['我的排名：2', '目标排名：1', 2]);
});
