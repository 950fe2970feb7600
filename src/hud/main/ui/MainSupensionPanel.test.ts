/*
 * Runs the floating chat button through a covering window, a tap and a drag on a test stage. The
 * view manager is stubbed: ChatPanel counts as closed, and open merely records its calls.
 */
import { expect, it, vi } from 'vitest';
import { GG } from '../../../core/registry/GG';
import { Component } from '../../../engine/ui/Component';
import { LayerManager } from '../../../ui/framework/LayerManager';
import { startUi } from '../../../ui/testing';
import { MainSupensionPanel } from './MainSupensionPanel';

it('makes room for windows, opens the chat at a tap, and stays where it was dragged', () => {
  const { stage } = startUi();
  Object.assign(GG, { Chat: { hasNewMsg: true } });
  GG.ViewManager.isShow = () => false;
  const opened = vi.spyOn(GG.ViewManager, 'open').mockReturnValue(undefined);
  const panel = new MainSupensionPanel();
  LayerManager.UI_Message.addChild(panel);
  panel.DoOpen();
  const place = () => {
    stage.pass(100);
    return panel.imgGroup.visible && [panel.imgGroup.x, panel.imgGroup.y];
  };
  // The skin's margins give this place: 720 - 64 - 8 and 1280 - 64 - 323.
  expect(place()).toEqual([648, 893]);
  const popup = LayerManager.UI_Popup.addChild(new Component());
  expect(place()).toBe(false);
  popup.removeFromParent();
  expect(place()).toEqual([648, 893]);

  // A thumb never stands quite still, and many a screen first tells of it when it has gone some way.
  stage.drag(panel.imgGroup, -14, 9, 1);
  // A single move merely sets the finger's starting point, so the button has not moved and the
  // touch counts as a tap.
  expect([opened.mock.calls, place(), panel.redPoint.visible]).toEqual([[['ChatPanel']], [648, 893], false]);
  stage.drag(panel.imgGroup, -300, -10);
  // The button goes 240 and 8, four fifths of the drag, since the first move is again spent on the
  // starting point.
  expect([opened.mock.calls.length, place()]).toEqual([1, [408, 885]]);
  panel.DoClose();
});
