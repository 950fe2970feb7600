/*
 * Lays out the packs on sale as rows for the offer tables, one table for each kind of pack. The
 * pack lists are objects, whose keys Object.entries returns as strings, so rows that need the
 * number convert it back with Number. Paid rows take their payment fields from priceOf by pay id,
 * except the growth packs, which write the price in yuan themselves.
 */
import { ingots } from '../entries';
import { assistancePacks, conditionGifts, firstPart, type GrowthPack, growthPacks, starPacks } from '../giftPacks';
import type { Sample } from '../types';
import { priceOf } from './payItems';

/**
 * Wraps text in colour markup: color('30级') gives '|C:0xffe28a&T:30级|'.
 */
const color = (text: string, rgb = '0xffe28a') => `|C:${rgb}&T:${text}|`;

/** What the player has reached, in the words of the offer. */
const reached = {
  level: (from: number) => `恭喜主公达到${color(`${from}级`)}！`,
  stage: (from: number) => `恭喜主公攻至${color(`第${from}关`)}！`,
};

/**
 * needs chooses the sentence in reached, so it has to be one of the keys there. type counts the
 * gifts of a group from 1 and also picks the discount picture.
 */
export const NewLimitedPackConfig: Sample<'NewLimitedPackConfig'> = Object.fromEntries(
  Object.entries(conditionGifts).map(([group, { needs, gifts }]) => [
    group,
    gifts.map(({ from, tab, part: [payId, , reward] }, at) => ({
      index: Number(group),
      type: at + 1,
      tab,
      lable: `ui_thzl_box${group}`,
      discount: `ui_thzl_zk${at + 1}`,
      slogan: `${reached[needs](from)}特惠礼包限时开启。`,
      ...priceOf(payId),
      reward,
    })),
  ]),
);

export const growgiftBaseConfig: Sample<'growgiftBaseConfig'> = Object.fromEntries(
  Object.entries(growthPacks).map(([id, { openid = 0 }]) => [
    id,
    {
      Id: Number(id),
      openid,
      icon: `ui_czlb_icon${id}`,
      name: `ui_czlb_name${id}`,
      banner: 'ui_czlb_banner',
      bt: `ui_czlb_bt${id}`,
    },
  ]),
);

/**
 * The factor between what a growth pack costs and the higher value shown beside it: 60 yuan would
 * be shown as 180.
 */
const worthMore = 3;

/**
 * Puts the part bought with ingots first (costtype 0) and the parts paid in yuan after it
 * (costtype 1). The first paid part still shows the icon of the pack, later ones the chest effect.
 * There are three names, so a pack can have two paid parts at most.
 */
function growthParts(id: number, pack: GrowthPack): Sample<'growgiftConfig'>[number] {
  const shown = (at: number) => ({ Id: id, index: at + 1, name: ['入门', '进阶', '至尊'][at]! });
  const best = { showtype: 1, show: 'eff_ui_czlb_baoxiang' };
  const picture = { showtype: 0, show: `ui_czlb_icon${id}` };
  return [
    {
      ...shown(0),
      ...picture,
      costtype: 0,
      gold: ingots(pack.ingots),
      showgold: pack.ingots * worthMore,
      reward: firstPart(pack),
    },
    ...pack.paid.map(([rechargeid, yuan, reward], at) => ({
      ...shown(at + 1),
      ...(at ? best : picture),
      costtype: 1,
      gold: yuan,
      showgold: yuan * worthMore,
      rechargeid,
      reward,
    })),
  ];
}

export const growgiftConfig: Sample<'growgiftConfig'> = Object.fromEntries(
  Object.entries(growthPacks).map(([id, pack]) => [id, growthParts(Number(id), pack)]),
);

/**
 * The first part of a pack carries its tab, label and slogan and has package 1; the later ones
 * have a discount instead. The discount is picked with at - 1 from three texts, so a pack has room
 * for four parts.
 */
export const AssistancePackConfig: Sample<'AssistancePackConfig'> = Object.fromEntries(
  Object.entries(assistancePacks).map(([quality, packs]) => [
    quality,
    packs.map((parts, pack) =>
      parts.map(([payId, , reward], at) => ({
        index: Number(quality),
        type: pack + 1,
        id: at + 1,
        package: at ? 0 : 1,
        ...priceOf(payId),
        reward,
        ...(at
          ? { discount: ['超值六折', '限时五折', '特惠四折'][at - 1] }
          : { tab: `ui_wjzl_tab${quality}_`, lable: 'ui_wjzl_zk', slogan: 'ui_wjzl_tips' }),
      })),
    ),
  ]),
);

/**
 * The first row alone names the tab and its banner; the others leave these keys out.
 */
export const StarLevelPackConfig: Sample<'StarLevelPackConfig'> = Object.fromEntries(
  Object.entries(starPacks).map(([star, parts]) => [
    star,
    parts.map(([payId, , reward], at) => ({
      id: Number(star),
      index: at + 1,
      ...(at ? {} : { tabname: `${star}星礼包`, pic: 'ui_wjzs_banner' }),
      ...priceOf(payId),
      reward,
    })),
  ]),
);
