/*
 * Checks which of three packs can be clicked, by building real item components over one activity
 * and reading their buttons. Each case varies only the counter of pack 2 and lists the label
 * expected on each pack.
 */
import { expect, test } from 'vitest';
import { setTables } from '../../../../config/testing';
import { GG } from '../../../../core/registry/GG';
import { startUi } from '../../../../ui/testing';
import { ActivityType81Data } from '../ActivityType81Data';
import { ActivityType81Item } from './ActivityType81Item';

test.each([
  ['nothing was bought: any can be had', {}, ['6元', '6元', '6元']],
  ['one was bought: only that can be taken', { count: 1 }, [undefined, '领取', undefined]],
  ['it was taken: no other can be had', { count: 1, rewardcnt: 1 }, [undefined, undefined, undefined]],
])('one pack of several, %s', (_state, second, buttons) => {
  const { stage } = startUi();
  setTables({ ActivityShowConfig: {}, ActivityType81Config: { 1: [1, 2, 3].map((type) => ({ type, recharge: 6 })) } });
  GG.actorModel = { level: 1 } as typeof GG.actorModel;
  const data = new ActivityType81Data();
  data.UpdateBase({ id: 1, type: 81, openState: 1 });
  // Pack 1 has a counter without a count and pack 3 has no counter, so both ways of not having
  // bought are covered.
  data.update({ countlist: [{ index: 1 }, { index: 2, ...second }] });
  const offered = data.GetConfig().map((row) => {
    const item = stage.stage.addChild(new ActivityType81Item());
    item.data = { data, row };
    const { visible, touchEnabled, label } = item.btnAct;
    // A hidden button and a disabled one both count as undefined.
    return visible && touchEnabled ? label : undefined;
  });
  expect(offered).toEqual(buttons);
});
