import { expect, test } from 'vitest';
import { Touch } from '../input/touch';
import { TestStage } from '../testing';
import { Button } from './Button';
import { Component } from './Component';
import { UIEvent } from './events';
import { Group } from './Group';
import { LineLayout } from './lines';
import { Scroller } from './Scroller';

function makeStrip(isVertical: boolean, parts: Component[]): Scroller {
  const group = new Group();
  group.layout = new LineLayout(isVertical);
  for (const part of parts) group.addChild(part);
  const scroller = new Scroller();
  scroller.width = scroller.height = 300;
  scroller.viewport = group;
  return scroller;
}

function box(width: number, height: number): Component {
  const component = new Component();
  component.width = width;
  component.height = height;
  return component;
}

test('a drag moves the content, taps nothing and ends exactly at the ends', () => {
  const page = new TestStage();
  const button = new Button();
  const scroller = page.show(makeStrip(true, [box(300, 100), button, box(300, 838)]));
  const heard: string[] = [];
  for (const type of [Touch.TAP, UIEvent.CHANGE_END]) scroller.addEventListener(type, () => heard.push(type));
  const group = scroller.viewport!;
  expect([group.contentHeight, scroller.touchScrollV.maxPosition]).toEqual([1000, 700]);

  page.drag(button, 0, -60);
  expect([group.scrollV, button.currentState, heard]).toEqual([48, 'up', [UIEvent.CHANGE_END]]);
  page.drag(button, 0, -8);
  expect([group.scrollV, heard.at(-1)]).toEqual([48, Touch.TAP]);

  page.drag(scroller, 0, -200, 5, 0);
  expect(scroller.touchScrollV.isFlying).toBe(true);
  page.pass(3000);
  expect(group.scrollV).toBe(700);
  page.drag(scroller, 0, -100);
  expect(group.scrollV).toBeGreaterThan(720);
  page.pass(1000);
  expect(group.scrollV).toBe(700);
  for (let turn = 0; turn < 4; turn++) page.drag(scroller, 0, 290, 3, 0);
  page.pass(3000);
  expect(group.scrollV).toBe(0);
});

test('content that becomes short while it flies comes back, also when it is touched', () => {
  const page = new TestStage();
  const tail = box(300, 900);
  const scroller = page.show(makeStrip(true, [tail]));
  scroller.touchScrollV.throwTo(600);
  page.pass(200);
  tail.height = 100;
  page.pass(20);
  page.drag(scroller, 0, -30);
  page.pass(1000);
  expect(scroller.viewport!.scrollV).toBe(0);
});

test('without bounce and throw the content stays under the finger and between its ends', () => {
  const page = new TestStage();
  const scroller = page.show(makeStrip(false, [box(1000, 100)]));
  scroller.bounces = scroller.throws = false;
  page.drag(scroller, -100, 0, 5, 0);
  page.pass(1000);
  expect(scroller.viewport!.scrollH).toBe(88);
  page.drag(scroller, 250, 0);
  expect(scroller.viewport!.scrollH).toBe(0);
});

test('a strip inside a column takes the drags along its axis, the column the others', () => {
  const page = new TestStage();
  const strip = makeStrip(false, [box(900, 100)]);
  strip.height = 100;
  const column = page.show(makeStrip(true, [strip, box(300, 900)]));
  page.drag(strip, -60, -20);
  expect([strip.viewport!.scrollH, column.viewport!.scrollV]).toEqual([48, 0]);
  page.drag(strip, 5, -60);
  expect([strip.viewport!.scrollH, column.viewport!.scrollV]).toEqual([48, 48]);
});

test('code and wheel move the content too, and content that shrinks comes back into view', () => {
  const page = new TestStage();
  const tail = box(300, 900);
  const scroller = page.show(makeStrip(true, [box(300, 100), tail]));
  const group = scroller.viewport!;
  const positions: number[] = [];
  scroller.addEventListener(UIEvent.CHANGE, () => positions.push(group.scrollV));
  scroller.touchScrollV.throwTo(500);
  page.pass(100);
  scroller.stopAnimation();
  expect(positions.length).toBeGreaterThan(3);
  scroller.touchScrollV.throwTo(500);
  page.pass(600);
  expect([group.scrollV, group.y]).toEqual([500, -500]);
  page.touches.wheel(100, 100, 0, 150);
  expect(group.scrollV).toBe(650);
  tail.height = 300;
  page.pass(20);
  expect(group.scrollV).toBe(100);
  tail.height = 100;
  page.pass(20);
  expect([group.scrollV, scroller.mask]).toEqual([0, null]);
});

test('a finger that only rests on the content keeps no other one from scrolling', () => {
  const page = new TestStage();
  const scroller = page.show(makeStrip(true, [box(300, 900)]));
  page.touches.begin(10, 290, 1);
  page.drag(scroller, 0, -112);
  expect(scroller.viewport!.scrollV).toBe(100);
  page.touches.end(10, 290, 1);
  expect(scroller.viewport!.scrollV).toBe(100);
});
