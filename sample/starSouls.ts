/** What souls of stars do for the general on their place: from the beginning, and from their first star on. */

const [MoreLife, MoreAttack, MoreDefence] = [8, 9, 10] as const;
const names = { [MoreLife]: '生命', [MoreAttack]: '攻击', [MoreDefence]: '防御' };

/** Every window shows the same share for it. */
const gift = (type: keyof typeof names) => ({ type, value: 1000 });

export const starSouls = (
  [
    ['青龙星魂', MoreDefence, MoreAttack],
    ['白虎星魂', MoreAttack, MoreLife],
    ['朱雀星魂', MoreAttack, MoreDefence],
    ['玄武星魂', MoreLife, MoreDefence],
  ] as const
).map(([name, talent, skill], index) => ({
  id: 71_001 + index,
  name,
  icon: `ui_xinghun_${index + 1}`,
  text1: `阵位武将的${names[talent]}提高{0}`,
  text2: `星魂升星后，阵位武将的${names[skill]}提高{0}`,
  talent: gift(talent),
  skill: gift(skill),
}));
