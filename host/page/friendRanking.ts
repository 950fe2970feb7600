import type { Container } from '../../src/engine/display/Container';

/** Friends on the platform, the strongest first. */
const friends: readonly (readonly [name: string, power: string])[] = [
  ['青梅煮酒论英雄', '98.6万'],
  ['小乔流水', '87.2万'],
  ['阿斗', '65万'],
  ['一剑霜寒十四州', '40.3万'],
  ['卧龙', '12.8万'],
  ['路人甲', '9800'],
];

const rowHeight = 84;

let shown: Container[] = [];

export function hideFriends(): void {
  for (const row of shown.splice(0)) row.removeFromParent();
}

/** Draws the ranking into a group of the game's own stage, as a platform does with its pictures. */
export async function showFriends(group: Container): Promise<void> {
  // The page itself starts without any of the game's code.
  const [{ Group }, { Image }, { Label }, { pictures }] = await Promise.all([
    import('../../src/engine/ui/Group'),
    import('../../src/engine/ui/Image'),
    import('../../src/engine/ui/Label'),
    import('../../src/engine/ui/theme'),
  ]);
  hideFriends();
  if (!group.stage) return;
  shown = friends.map(([name, power], at) => {
    const row = new Group();
    const ground = Object.assign(new Image(pictures.row), { left: 0, right: 0, top: 0, bottom: 0 });
    const place = Object.assign(new Label(), { text: `${at + 1}`, look: 'heading', x: 28, verticalCenter: 0 });
    const who = Object.assign(new Label(), { text: name, look: 'body', x: 90, verticalCenter: 0 });
    const strength = Object.assign(new Label(), { text: `战力 ${power}`, look: 'note', right: 24, verticalCenter: 0 });
    for (const part of [ground, place, who, strength]) row.addChild(part);
    Object.assign(row, { left: 0, right: 0, y: at * rowHeight, height: rowHeight - 8 });
    return group.addChild(row);
  });
}
