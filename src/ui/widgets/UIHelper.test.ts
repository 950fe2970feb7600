import { beforeEach, expect, it, vi } from 'vitest';
import { setTables } from '../../config/testing';
import { GG } from '../../core/registry/GG';
import { startKernel } from '../../core/testing';
import { DisplayObject } from '../../engine/display/DisplayObject';
import { ColorMatrixFilter } from '../../engine/display/filters';
import { Texture, TextureSource } from '../../engine/display/texture';
import { Component } from '../../engine/ui/Component';
import { Group } from '../../engine/ui/Group';
import { Image } from '../../engine/ui/Image';
import { Label } from '../../engine/ui/Label';
import { TextInput } from '../../engine/ui/TextInput';
import { NewGeneralInfo } from '../../general/NewGeneralInfo';
import type { GeneralAttribute } from './attr/GeneralAttribute';
import { ActorHeadIcon } from './heads/ActorHeadIcon';
import { ComHeroHeadIcon, ComHeroHeadIconNotName } from './heads/ComHeroHeadIcon';
import { UIHelper } from './UIHelper';

beforeEach(() => {
  startKernel();
  const attribute = { name: '攻击', icon: 'icon', showType: 1 };
  setTables({
    // Names of attributes are kept for as long as the client runs.
    AttrPowerConfig: { 0: attribute, 1: { ...attribute, name: '生命' }, 2: attribute },
    petBiographyConfig: { 1001: { name: '关羽', icon: 1, atttype: 1 }, 1002: { name: '吕布', icon: 2, atttype: 9 } },
  });
});

it('finds the red dot of a control by its part or its child', () => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  const holder = new Group();
  const dot = holder.addChild(new Image());
  dot.name = 'redPoint';
  UIHelper.ShowRedPoint(holder, false);
  expect([dot.visible, UIHelper.GetRedPointState(holder)]).toEqual([false, false]);
  const withPart = Object.assign(new Group(), { redPoint: new Image() });
  UIHelper.ShowRedPoint(withPart, true);
  expect(UIHelper.GetRedPointState(withPart)).toBe(true);
  expect(() => UIHelper.ShowRedPoint(new Group(), true)).not.toThrow();
});

it('keeps one effect under its name until it is taken off', () => {
  const button = new Component();
  UIHelper.SetBtnEffe(button, 'chargeff1', false);
  UIHelper.SetBtnEffe(button, 'chargeff1', true, 1.1, undefined, 0, 5);
  UIHelper.SetBtnEffe(button, 'chargeff1', true, 1.1, undefined, 0, 5);
  expect(button.children.map(({ name, x, y, scaleY }) => [name, x, y, scaleY])).toEqual([['chargeff1', 30, 5, 1.1]]);
  UIHelper.SetBtnEffe(button, 'chargeff1', false);
  expect(button.numChildren).toBe(0);
});

it('greys a control unless it has filters of its own', () => {
  const control = new DisplayObject();
  const own = [new ColorMatrixFilter([])];
  control.filters = own;
  UIHelper.SetGrayFilter(control, true);
  expect(control.filters).toBe(own);
  UIHelper.SetGrayFilter(control, false);
  UIHelper.SetGrayFilter(control, true);
  expect(control.filters).toHaveLength(1);
});

it('shows a name as a link, whatever it contains', () => {
  const label = new Label();
  UIHelper.SetLinkStyleLabel(label, '<font color="red">|C:1&T:x|');
  expect([label.text, label.textFlow.length]).toEqual(['<font color="red">|C:1&T:x|', 1]);
});

it('undoes what is typed beyond the width', () => {
  const input = new TextInput();
  UIHelper.SetInputMaxChar(input, 12);
  for (const text of ['一二三四五六', '一二三四五六七', '一二三四五六a']) input.field.typed(text);
  expect(input.text).toBe('一二三四五六');
  input.field.typed('abcdefghijkl');
  expect(input.text).toBe('abcdefghijkl');
});

it.each([
  [100, 40, 44, 17.6],
  [40, 100, 17.6, 44],
])('fits a picture of %i x %i', (width, height, fitWidth, fitHeight) => {
  const image = new Image(new Texture(new TextureSource(undefined, width, height)));
  UIHelper.SetRatio(image, 44, 44);
  expect([image.width, image.height]).toEqual([expect.closeTo(fitWidth), expect.closeTo(fitHeight)]);
});

it('uses the lines of a group of attributes again', () => {
  const group = new Group();
  const attributes = [1, 2, 1, 2, 1].map((type, index) => ({ type, value: index }));
  UIHelper.SetGroupAttrs(group, attributes);
  UIHelper.SetGroupAttrs(group, attributes.slice(3));
  expect(group.children.map(({ visible }) => visible)).toEqual([true, true, false, false, false]);
  expect((group.children[0] as GeneralAttribute).nameLb.text).toBe('攻击 : 3');
  UIHelper.SetGroupAttrs(group, undefined);
  expect(group.children.some(({ visible }) => visible)).toBe(false);
});

it('cuts a head to a circle only where it is as wide as high', () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const head = new ActorHeadIcon();
  head.initSize(84, 80, true);
  expect(head.icon.mask).toBeNull();
  head.initSize(84, 60);
  expect([head.icon.width, head.icon.height, head.icon.y]).toEqual([84, 84, -12]);
  head.initSize(74, 74, true);
  expect([head.icon.y, head.icon.mask]).toEqual([0, expect.any(Image)]);
});

it('shows generals that the player owns, and others as far as they are known', () => {
  const owned = Object.assign(new NewGeneralInfo(), {
    mPetDbid: 5,
    mPetId: 1001,
    mName: '关二爷',
    mLevel: 9,
    mstar: 6,
  });
  Object.assign(GG, {
    GeneralModel: {
      GetActPetInfo: (id: number) => (id === 5 ? owned : undefined),
      HasBattle: (id: number) => id === 5,
    },
  });
  const head = new ComHeroHeadIcon();
  const state = () => [
    head.labName.text,
    head.labLevel.text,
    head.imgBg.source,
    head.imgPos.visible,
    head.imgHead.visible,
  ];
  head.SetHeroInfo(5);
  expect(state()).toEqual(['关二爷', '9', 'ui_wjlb_txkhongs', true, true]);
  head.SetHeroInfo(1002);
  expect(state()).toEqual(['吕布', '9', 'ui_wjlb_txkhongs', false, true]);
  expect(head.imgCamp.source).toBeNull();
  head.SetHeroInfo(77);
  expect([head.imgHead.visible, head.labName.parent!.visible, head.imgBg.visible]).toEqual([false, false, true]);
  const nameless = new ComHeroHeadIconNotName();
  nameless.SetHeroInfo(1001, 3);
  expect(nameless.imgBg.source).toBe('ui_wjlb_txklls2');
});
