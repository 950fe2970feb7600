import { expect, test } from 'vitest';
import { Stage } from '../display/Stage';
import { Texture, TextureSource } from '../display/texture';
import { Touch, TouchInput } from '../input/touch';
import { TestStage } from '../testing';
import { clock } from '../time/clock';
import { Button, button } from './Button';
import { Component } from './Component';
import { column, row } from './Group';
import { Image } from './Image';
import { Label, LabelEvent } from './Label';
import { motion } from './Motion';
import { image, label } from './parts';
import { skin, skinned } from './skin';
import { validator } from './validator';

const CardSkin = skin(
  'CardSkin',
  { width: 400, height: 300 },
  label('lbTitle', { text: '战报', size: 20, horizontalCenter: 0, top: 10 }),
  column(
    { gap: 10, left: 20, right: 20, top: 50, align: 'stretch' },
    label('lbText', { size: 20, text: '一二三四五六七八九十一二三四五六七八九十' }),
    row({ gap: 5 }, button('btnYes', { label: '确定' }), image('imgIcon', { width: 30, height: 30 })),
  ),
).withStates({ done: { btnYes: { visible: false }, lbTitle: { text: '完' } } });

class Card extends skinned(Component, CardSkin) {}

function show<T extends Component>(component: T): { stage: Stage; view: T } {
  const stage = new Stage();
  stage.addChild(component);
  validator.validate();
  return { stage, view: component };
}

test('parts of a skin are members at once and are laid out by edges, lines and wrapped text', () => {
  const { view } = show(new Card());
  expect([view.lbTitle.x, view.lbTitle.y]).toEqual([180, 10]);
  expect([view.lbText.width, view.lbText.height]).toEqual([360, 50]);
  expect(view.btnYes.parent!.y).toBe(60);
  expect(view.imgIcon.x).toBe(view.btnYes.width + 5);
});

test('a state changes its parts and takes the change back', () => {
  const { view } = show(new Card());
  view.currentState = 'done';
  expect([view.btnYes.visible, view.lbTitle.text]).toEqual([false, '完']);
  view.currentState = '';
  expect([view.btnYes.visible, view.lbTitle.text]).toEqual([true, '战报']);
});

test('a label that grows moves its neighbours', () => {
  const { view } = show(new Card());
  view.lbText.text = '短';
  expect(view.lbText.textWidth).toBe(20);
  validator.validate();
  expect(view.btnYes.parent!.y).toBe(35);
});

test('a label whose width is freed for a new text is measured again in the width that it gets back', () => {
  const { view } = show(new Card());
  const { lbText } = view;
  lbText.text = '短';
  validator.validate();
  lbText.text = '一二三四五六七八九十一二三四五六七八九十';
  lbText.width = undefined;
  validator.validate();
  expect([lbText.height, view.btnYes.parent!.y]).toEqual([50, 60]);
});

test('redeclaring a part as a class field fails', () => {
  class Wrong extends skinned(Component, CardSkin) {
    override lbTitle = undefined as never;
  }
  expect(() => show(new Wrong())).toThrow(/lbTitle/);
});

test('a tap reaches the button under the finger, a drag does not', () => {
  const { stage, view } = show(new Card());
  const input = new TouchInput(stage);
  let taps = 0;
  view.btnYes.addEventListener(Touch.TAP, () => taps++);
  const { x, y } = view.btnYes.localToGlobal(10, 10);
  input.begin(x, y);
  expect(view.btnYes.currentState).toBe('down');
  input.end(x, y);
  input.begin(x, y);
  input.claim(0, x, y + 40);
  expect(view.btnYes.currentState).toBe('up');
  input.end(x, y);
  expect(taps).toBe(1);
  expect(view.btnYes).toBeInstanceOf(Button);
});

test('a picture keeps its form when one of its sides is set, unless its middle may be stretched', () => {
  const page = new TestStage();
  const show = (size: Partial<Image>) => page.show(Object.assign(new Image(), { source: letters, ...size }));
  const letters = new Texture(new TextureSource(undefined, 200, 50));
  const pictures = [show({}), show({ height: 25 }), show({ width: 100 }), show({ width: 90, height: 50 })];
  const empty = show({ source: null, height: 25 });
  const bar = show({ height: 25, slice: [10, 10, 10, 10] });
  expect([...pictures, bar, empty].map(({ width, height }) => [width, height])).toEqual([
    [200, 50],
    [100, 25],
    [100, 25],
    [90, 50],
    [200, 25],
    [0, 25],
  ]);
});

test('a dialog is as high as its wrapped text asks for, whatever size its background has', () => {
  const DialogSkin = skin(
    'DialogSkin',
    { horizontalCenter: 0, verticalCenter: 0 },
    image({ source: new Texture(new TextureSource(undefined, 900, 900)), left: 0, right: 0, top: 0, bottom: 0 }),
    column(
      { left: 20, right: 20, top: 60, bottom: 20, gap: 10, align: 'center' },
      label('lbText', { size: 20, maxWidth: 400 }),
      button('btnOk', { label: '好' }),
    ),
  );
  class Dialog extends skinned(Component, DialogSkin) {}
  const page = new TestStage();
  const layer = page.show(new Component());
  layer.width = 720;
  layer.height = 1280;
  const dialog = layer.addChild(new Dialog());
  for (const [letters, width, height] of [
    [60, 440, 227],
    [1, 190, 177],
  ] as const) {
    dialog.lbText.text = '字'.repeat(letters);
    page.pass(20);
    expect([dialog.width, dialog.height, dialog.x]).toEqual([width, height, 360 - width / 2]);
    expect(dialog.btnOk.x).toBe((width - 40 - 150) / 2);
  }
});

test.each([
  ['component', Component],
  ['stage', Stage],
])('a text on a %s breaks into other lines when it may be wider or narrower', (_, Parent) => {
  const page = new TestStage();
  const parent = page.stage.addChild(new Parent());
  const text = parent.addChild(new Label('字'.repeat(30)));
  text.size = 20;
  for (const [most, height] of [
    [100, 150],
    [400, 50],
    [200, 75],
  ] as const) {
    text.maxWidth = most;
    page.pass(20);
    expect([text.width, text.height]).toEqual([most, height]);
  }
});

test('a tap on a link tells its target, a tap beside it does not', () => {
  const page = new TestStage();
  const text = page.show(new Label());
  text.textFlow = [{ text: '前往' }, { text: '洛阳', style: { href: 'event:city|3' } }];
  const targets: unknown[] = [];
  text.addEventListener(LabelEvent.LINK, (event) => targets.push(event.data));
  for (const x of [10, 60]) {
    page.touch(x, 10);
  }
  expect(targets).toEqual(['city|3']);
});

test('movements of a skin play on its parts until it leaves the screen', () => {
  const ShineSkin = skin(
    'ShineSkin',
    {},
    column({}, image('imgRays', { width: 50, height: 50 })),
    motion('shine', { loop: true, tracks: { imgRays: (tween) => tween.to({ rotation: 100 }, 1000) } }),
  );
  class Shine extends skinned(Component, ShineSkin) {}
  const page = new TestStage();
  const view = page.show(new Shine());
  view.shine.play();
  page.pass(1500);
  expect(view.imgRays.rotation).toBeCloseTo(50);
  view.removeFromParent();
  page.pass(100);
  expect([Math.round(view.imgRays.rotation), clock.countWaiting()]).toEqual([50, 0]);
});
