/*
 * Follows five buttons through folding, hiding and unfolding, with two allowed to be seen. In the
 * strings the digit at a button's position is 1 when it stands among the open icons.
 */
import { expect, it } from 'vitest';
import { MessageDef } from '../../../core/events/MessageDef';
import { startUi } from '../../../ui/testing';
import { MainFuncButton } from '../../icons/MainFuncButton';
import { SideIcons } from './SideIcons';

it('of many icons the first ones are seen, and the rest with a tap; a dot tells when something waits among them', () => {
  const { stage, bus } = startUi();
  const buttons = Array.from({ length: 5 }, () => new MainFuncButton());
  // The limit is set before opening, because the first placing already uses it.
  const side = stage.show(Object.assign(new SideIcons(), { most: 2 }));
  side.take(buttons);
  side.DoOpen();
  const seen = () => {
    // A changed red point sends no message. Only the tick after a second brings it to the common
    // dot.
    stage.pass(1000);
    return [buttons.map(({ parent }) => Number(parent === side.icons)).join(''), side.fold.visible, side.dot.visible];
  };
  expect(seen()).toEqual(['11000', true, false]);
  buttons[4]!.redPoint!.visible = true;
  expect(seen()).toEqual(['11000', true, true]);
  buttons[0]!.visible = false;
  bus.dispatch(MessageDef.RULE_ICON_CHANGED);
  expect(seen()[0]).toBe('01100');
  stage.tap(side.fold);
  expect(seen()).toEqual(['01111', true, false]);
  // Two wanted buttons are not more than two, so the fold goes as well. The last button's red
  // point is still on, but a hidden button does not count.
  buttons[3]!.visible = buttons[4]!.visible = false;
  bus.dispatch(MessageDef.RULE_ICON_CHANGED);
  expect(seen()).toEqual(['01100', false, false]);
  side.DoClose();
});
