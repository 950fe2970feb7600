/*
 * Draws a card for one kind of guild: its limits, its price, the recharge it demands and whether
 * that is met. SetItemInfo fills the card and remembers its level; SetChooseInfo then compares the
 * chosen level with it to light the frame. The card holds no choice of its own, so its owner must
 * tell each card whenever the choice changes.
 */
import { GG } from '../../../core/registry/GG';
import { Component } from '../../../engine/ui/Component';
import { column } from '../../../engine/ui/Group';
import { image, label } from '../../../engine/ui/parts';
import { part, skin, skinned } from '../../../engine/ui/skin';
import { pictures } from '../../../engine/ui/theme';
import { whole } from '../../../ui/framework/skinParts';
import { Color } from '../../../ui/widgets/Color';
import { priceIcon } from '../../../ui/widgets/price/PriceIcon';
import { GangConst } from '../../GangConst';

/** The second kind of guild, for players who have paid enough. */
const high = 2;

/**
 * Later parts lie above earlier ones, so the frame for the chosen card covers the background but
 * not the texts. It starts hidden until SetChooseInfo decides.
 */
const GangCreateItemSkin = skin(
  'GangCreateItemSkin',
  { width: 286, height: 352 },
  image('imgBg', { source: pictures.panel, ...whole }),
  image('imgChosen', { source: pictures.rowChosen, ...whole, visible: false }),
  image('imgBadge', { width: 84, height: 84, horizontalCenter: 0, y: 12 }),
  label('lbTitle', { look: 'heading', horizontalCenter: 0, y: 100, wordWrap: false }),
  column(
    { horizontalCenter: 0, y: 142, gap: 10, align: 'center' },
    label('lbMembers', { size: 20, wordWrap: false }),
    label('lbSkills', { size: 20, wordWrap: false }),
    label('lbDungeon', { size: 20, wordWrap: false }),
  ),
  label('lbCondition', { look: 'note', horizontalCenter: 0, y: 258, wordWrap: false }),
  image('imgDone', { source: pictures.tick, width: 34, height: 34, right: 14, y: 250 }),
  priceIcon('price', { horizontalCenter: 0, y: 294 }),
);

/**
 * Builds three runs of text, of which only the number is yellow. For example, '开启', 2 and '级联盟副本'
 * read as 开启2级联盟副本.
 */
const withNumber = (before: string, value: number, after = '') => [
  { text: before },
  { text: String(value), style: { color: Color.YellowColor } },
  { text: after },
];

/** One of the two kinds of guild that can be founded. */
export class GangCreateItemView extends skinned(Component, GangCreateItemSkin) {
  /**
   * The starting 0 matches neither kind, so SetChooseInfo(1) before SetItemInfo(1) would leave the
   * card unlit. SetItemInfo has to come first.
   */
  private _level = 0;

  SetItemInfo(level: number): void {
    this._level = level;
    const isHigh = level === high;
    // The level must have a row in the table; the assertion does not guard against a missing one.
    // An absent recharge demand counts as 0.
    const { cost, shouchong = 0 } = GG.Config.GuildCreateConfig[level]!;
    const paid = GG.RechargeModel;
    this.imgBadge.source = `ui_lmcj_${level}`;
    this.lbTitle.text = isHigh ? '高级联盟' : '初级联盟';
    this.lbCondition.text = isHigh ? `完成${shouchong}元累充` : '完成任意首充';
    // With a demand of 100, a total of 99 shows no tick and 100 does. The ordinary kind asks only
    // for a first recharge of any size. _unpaid in GangCreateView applies the same rule and must
    // change together with this one.
    this.imgDone.visible = isHigh ? paid.getTotalMoney() >= shouchong : paid.IsFirstRecharged();
    this.lbMembers.textFlow = withNumber('联盟成员上限：', GangConst.GetMaxMemberCount(level));
    // The kind is at the same time the guild level looked up, so the limits shown are those of a
    // guild at level 1 or 2.
    this.lbSkills.textFlow = withNumber('技能等级上限：', GG.Config.GuildLevelConfig[level]?.skilllv ?? 0);
    this.lbDungeon.textFlow = withNumber('开启', level, '级联盟副本');
    // The text is set for both kinds, but only the high one shows it.
    this.lbDungeon.visible = isHigh;
    this.price.setCost(cost);
  }

  SetChooseInfo(level: number): void {
    // Each card gets the same chosen level and compares it with its own, so lighting one puts out
    // the other.
    this.imgChosen.visible = level === this._level;
  }
}

/**
 * Makes the class usable as a part in other skins; GangCreateView places it twice, as item1 and
 * item2.
 */
export const gangCreateItem = part(GangCreateItemView);
