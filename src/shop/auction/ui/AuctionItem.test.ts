/*
 * Checks that a row asks the server about a finished phase one time only, by giving it data,
 * ticking it and counting the requests sent so far.
 */
import { expect, test } from 'vitest';
import { setTables } from '../../../config/testing';
import { GG } from '../../../core/registry/GG';
import { C2sProtocol } from '../../../net/ids/c2s';
import { startUi } from '../../../ui/testing';
import { AuctionInfo, AuctionStatus } from '../AuctionInfo';
import { AuctionModel } from '../AuctionModel';
import { AuctionItem } from './AuctionItem';

test('the server is asked once for what comes after a phase, however often the row is shown again', () => {
  const ui = startUi();
  setTables({ AuctionBaseConfig: { showtime: 10, auctiontime: 10, robtime: 10 } as never, ItemConfig: {} });
  Object.assign(GG, { AuctionModel: new AuctionModel(), actorModel: { GetNum: () => 0 } });
  const row = ui.stage.show(new AuctionItem());
  const asked = () => ui.server.requests(C2sProtocol.cs_auction_update).length;
  const info = new AuctionInfo({ id: 1, itemid: 507, status: AuctionStatus.Shown, createtime: -60 });
  // The first tick asks, which makes 1. The same goods in the same status give the same key, so it
  // stays 1. The new status changes the key, and the row asks again, which makes 2.
  const counts = [info, info, new AuctionInfo({ ...info, status: AuctionStatus.Bidding })].map((data) => {
    row.data = data;
    row.tick();
    return asked();
  });
  expect(counts).toEqual([1, 1, 2]);
});
