import { expect, test } from 'vitest';
import { DeblockInfo } from '../core/deblocking/DeblockInfo';
import { Deblocking } from '../core/deblocking/Deblocking';
import { MessageDef } from '../core/events/MessageDef';
import { startKernel } from '../core/testing';
import { seededRandom } from '../engine/base/random';
import { DisplayObject } from '../engine/display/DisplayObject';
import { Stage } from '../engine/display/Stage';
import type { TagType } from './constants/TagType';
import { TagManager } from './TagManager';
import { type TagRule, tagClasses } from './tagRules';

const { ROLE_HINT, CHANGE_EQUIP, SHOP_CHANGE, ACTIVITY_UPDATE, LEVEL_CHANGE, GOLD_CHANGE, YB_CHANGE } = MessageDef;
/** One for each rule. */
const events = [ROLE_HINT, CHANGE_EQUIP, SHOP_CHANGE, ACTIVITY_UPDATE, LEVEL_CHANGE, GOLD_CHANGE, YB_CHANGE] as const;

test.each([1, 2, 3, 4, 5, 6, 7, 8, 9, 10])('whatever happens beneath them, dots are right (%i)', (seed) => {
  const random = seededRandom(seed);
  const oneOf = <T>(list: readonly T[]) => list[Math.floor(random() * list.length)]!;
  const { bus, advance } = startKernel();
  const stage = new Stage();
  const nodes = events.map((event, at) => {
    const children = events.flatMap((_, child) => (child > at && random() < 0.4 ? child : []));
    const node = { event, children, waits: false, isOpen: random() < 0.7, unlock: 7000 + at };
    Deblocking.mData.set(node.unlock, Object.assign(new DeblockInfo({ id: node.unlock }), { isOpen: node.isOpen }));
    return node;
  });
  const idOf = (at: number) => (at + 1) as TagType;
  const rules = nodes.map((node, at): [string, TagRule] => {
    const { event, unlock, children } = node;
    return [
      `Rule${at}`,
      { id: idOf(at), unlock, events: [event], children: children.map(idOf), isRed: () => node.waits },
    ];
  });
  const manager = new TagManager(tagClasses(Object.fromEntries(rules)).values());
  const isRed = ({ isOpen, waits, children }: (typeof nodes)[0]): boolean =>
    isOpen && (waits || children.some((child) => isRed(nodes[child]!)));
  const dots = [1, 2, 3, 4].map(() => ({ view: stage.addChild(new DisplayObject()), node: nodes[0]! }));
  const actions = {
    change: (node: (typeof nodes)[0]) => {
      node.waits = random() < 0.4;
      bus.dispatch(node.event);
    },
    unlock: (node: (typeof nodes)[0]) => {
      node.isOpen = Deblocking.getItemData(node.unlock)!.isOpen = true;
      bus.dispatch(MessageDef.GAME_DEBLOCKING, { [node.unlock]: true });
    },
    bind: (node: (typeof nodes)[0]) => {
      const dot = oneOf(dots);
      dot.node = node;
      manager.registerTag(idOf(nodes.indexOf(node)), dot.view);
    },
    leaveOrReturn: () => {
      const { view } = oneOf(dots);
      if (view.stage) stage.removeChild(view);
      else stage.addChild(view);
    },
  };
  for (const { view } of dots) manager.registerTag(idOf(0), view);
  for (let turn = 0; turn < 100; turn++) {
    for (let count = 0; count < 3; count++) oneOf([actions.change, ...Object.values(actions)])(oneOf(nodes));
    advance(40);
    const shown = dots.filter(({ view }) => view.stage);
    expect(shown.map(({ view }) => view.visible)).toEqual(shown.map(({ node }) => isRed(node)));
  }
});
