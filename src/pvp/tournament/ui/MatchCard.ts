/*
 * Draws a match as two halves, one for each side, with head, name, level, power and a row of
 * generals. A single call to show fills everything from the match, and a missing side is drawn
 * with empty or zero values, so nothing of an earlier match remains. The result decides which
 * marks appear; those for the loser need a flag that must be set before that call.
 */
import { ResDataPath } from '../../../assets/ResDataPath';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection';
import { Component } from '../../../engine/ui/Component';
import { group } from '../../../engine/ui/Group';
import { rowList } from '../../../engine/ui/List';
import { image, label } from '../../../engine/ui/parts';
import { part, skin, skinned } from '../../../engine/ui/skin';
import { whole } from '../../../ui/framework/skinParts';
import type { Contender, Match } from '../vlwsModel';
import { VLWSHeadItem } from './VLWSHeadItem';

const shownGenerals = 5;
/**
 * Values of a match's result. Any other, such as the 0 that stands in for a missing one, leaves
 * both sides unmarked.
 */
const [ownerWon, enemyWon] = [1, 2];

/**
 * Two halves of 252, the second from 260 on, fill the card's height of 512 with a gap of 8.
 */
const side = { left: 0, right: 0, height: 252 } as const;
const head = { x: 22, y: 10, width: 84, height: 84 } as const;
const line = { x: 124, wordWrap: false } as const;
const mark = { right: 18, y: 20, width: 130, height: 68, visible: false } as const;
const generals = { itemRenderer: VLWSHeadItem, horizontalCenter: 0, y: 102, gap: 10 } as const;

const MatchCardSkin = skin(
  'MatchCardSkin',
  { width: 680, height: 512 },
  group(
    side,
    image({ source: 'ui_vlws_lan', ...whole }),
    image('BlueHead', head),
    label('BlueName', { look: 'heading', ...line, y: 18, maxWidth: 390 }),
    label('BlueLv', { ...line, y: 58 }),
    label('BluePower', { look: 'outlined', ...line, x: 230, y: 58 }),
    image('BlueWin', { source: 'ui_vlws_sheng', ...mark }),
    image('BlueLose', { source: 'ui_vlws_bai', ...mark }),
    rowList('blueGenerals', generals),
  ),
  group(
    { ...side, y: 260 },
    image({ source: 'ui_vlws_hong', ...whole }),
    image('RedHead', head),
    label('RedName', { look: 'heading', ...line, y: 18, maxWidth: 390 }),
    label('RedLv', { ...line, y: 58 }),
    label('RedPower', { look: 'outlined', ...line, x: 230, y: 58 }),
    image('RedWin', { source: 'ui_vlws_sheng', ...mark }),
    image('RedLose', { source: 'ui_vlws_bai', ...mark }),
    rowList('redGenerals', generals),
  ),
);

/** Both sides of a match of the tournament: its owner is blue, his enemy red. */
export class MatchCard extends skinned(Component, MatchCardSkin) {
  /** Whether the loser is marked, too. */
  hasLosers = false;

  show({ owner, enemy, result = 0 }: Match): void {
    this._showSide('Blue', owner);
    this._showSide('Red', enemy);
    this.blueGenerals.dataProvider = lineOf(owner);
    this.redGenerals.dataProvider = lineOf(enemy);
    this.BlueWin.visible = result === ownerWon;
    this.RedWin.visible = result === enemyWon;
    this.BlueLose.visible = this.hasLosers && result === enemyWon;
    this.RedLose.visible = this.hasLosers && result === ownerWon;
  }

  /**
   * The prefix picks the parts by name, so both halves of the skin must name theirs alike.
   */
  private _showSide(side: 'Blue' | 'Red', { name = '', level = 0, power = 0, sex = 0 }: Contender = {}): void {
    this[`${side}Head`].source = ResDataPath.GetRoundHeadImgName(sex);
    this[`${side}Name`].text = name;
    this[`${side}Lv`].text = `Lv.${level}`;
    this[`${side}Power`].text = `战力 ${power}`;
  }
}

/**
 * Cuts first and filters afterwards, so a gap is not filled from further back: ids 7, 0, 9, 4, 2,
 * 8 give 7, 9, 4, 2. The id is copied to dbid because VLWSHeadItem reads that field.
 */
function lineOf({ list = [] }: Contender = {}): ArrayCollection {
  const known = list.slice(0, shownGenerals).filter(({ id }) => id);
  return new ArrayCollection(known.map((general) => ({ data: { ...general, dbid: general.id }, isSelf: false })));
}

export const matchCard = part(MatchCard);
