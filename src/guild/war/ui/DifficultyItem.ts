/*
 * Draws a card for one difficulty of an attack, with its picture, stars, power percentage and
 * score, and a button that starts the fight. The owner first calls show, which stores the player
 * and the difficulty and locks the button, and then allow once it knows whether a fight is
 * possible. A tap passes the two stored values to the guild war model.
 */
import { GG } from '../../../core/registry/GG';
import { Touch } from '../../../engine/input/touch';
import { button } from '../../../engine/ui/Button';
import { Component } from '../../../engine/ui/Component';
import { row } from '../../../engine/ui/Group';
import { image, label } from '../../../engine/ui/parts';
import { part, skin, skinned } from '../../../engine/ui/skin';
import { pictures } from '../../../engine/ui/theme';
import { whole } from '../../../ui/framework/skinParts';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import type { WarDifficulty } from '../tables';

const star = { source: 'ui_lmz_xing', width: 30, height: 30 } as const;
const line = { horizontalCenter: 0, wordWrap: false } as const;

const DifficultyItemSkin = skin(
  'DifficultyItemSkin',
  { width: 178, height: 276 },
  image({ source: pictures.panel, ...whole }),
  image('diffImg', { width: 84, height: 84, horizontalCenter: 0, y: 12 }),
  row('starGp', { horizontalCenter: 0, y: 98, gap: 2 }, image(star), image(star), image(star)),
  label('diffLab', { ...line, y: 134 }),
  label('addScore', { look: 'heading', size: 22, ...line, y: 162 }),
  button('btnChallenge', { label: '挑战', horizontalCenter: 0, bottom: 12, width: 150, height: 56 }),
);

/** One of the ways to attack a stronghold. */
export class DifficultyItem extends skinned(Component, DifficultyItemSkin) {
  private playerId = 0;
  private _difficulty = 1;

  constructor() {
    super();
    // Registered once here and not in show, so calling show again adds no second handler. The
    // handler reads the fields at the time of the tap.
    this.btnChallenge.addEventListener(Touch.TAP, this._challenge, this);
  }

  /** `difficulty` is at the same time the stars that can be won. */
  show(playerId: number, difficulty: number, { power, record }: WarDifficulty): void {
    this.playerId = playerId;
    this._difficulty = difficulty;
    this.diffImg.source = `ui_lmz_icon${difficulty}`;
    this.diffLab.text = `${power}%难度`;
    this.addScore.text = `+${record}战绩`;
    const stars = this.starGp.children as Component[];
    // Stars stay visible from the right end of the row: with three stars and difficulty 2, places
    // 1 and 2 pass at >= 1 and place 0 is hidden.
    for (const [at, one] of stars.entries()) UIHelper.SetVisible(one, at >= stars.length - difficulty);
    // Locked until the owner calls allow; otherwise a card shown again for another player would
    // keep the state of the previous one.
    this.allow(false);
  }

  allow(canFight: boolean): void {
    this.btnChallenge.enabled = canFight;
    UIHelper.SetGrayFilter(this.btnChallenge, !canFight);
  }

  private _challenge(): void {
    GG.GuildWarModel.ChallengePlayer(this.playerId, this._difficulty);
  }
}

export const difficultyItem = part(DifficultyItem);
