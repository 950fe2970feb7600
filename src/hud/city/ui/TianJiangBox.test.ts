import { expect, it } from 'vitest';
import { setTables } from '../../../config/testing';
import { MessageDef } from '../../../core/events/MessageDef';
import { GG } from '../../../core/registry/GG';
import { startUi } from '../../../ui/testing';
import { TianJiangBox } from './TianJiangBox';

it('a box that the player has left before the server’s answer stays closed', () => {
  const { stage, bus } = startUi();
  setTables({ TreasureBoxConfig: { showtime: 3, maxcnt: 10, roundnum: 2, roundtime: 60 } });
  const sent: unknown[] = [];
  Object.assign(GG, { CityModel: { openBox: (...request: number[]) => sent.push(request) } });
  const panel = stage.show(new TianJiangBox());
  panel.DoOpen();
  bus.dispatch(MessageDef.CITY_BOX_CLICK, 5);
  bus.dispatch(MessageDef.CITY_BOX_CANEL);
  bus.dispatch(MessageDef.CITY_BOX_BAR_START, 5);
  stage.pass(100);
  expect([panel.proBar.visible, sent]).toEqual([false, [[5], [5, 1]]]);
  panel.DoClose();
});
