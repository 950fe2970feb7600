/*
 * Four plates built alike: a skin lays out a label, in three of them over a stretched picture, and
 * the class hands its properties straight on to the parts inside. No text is kept beside the
 * label, so a getter answers with what the label holds now. They extend `Component` and not
 * `Button`, and their skins define no states.
 */
import { Component } from '../../../engine/ui/Component';
import { image, label } from '../../../engine/ui/parts';
import { part, skin, skinned } from '../../../engine/ui/skin';
import { pictures } from '../../../engine/ui/theme';
import { whole } from '../../framework/skinParts';

/** Small plates with a text on them. Skins set what they show. */

const middle = { horizontalCenter: 0, verticalCenter: 0, wordWrap: false } as const;

const CmLabelSkin = skin('CmLabelSkin', { touchEnabled: false }, label('label'));

export class CmLabel extends skinned(Component, CmLabelSkin) {
  /**
   * Numbers, null and undefined go to the label as they are; nothing is converted here.
   */
  set text(value: string | number | null | undefined) {
    this.label.text = value;
  }

  /**
   * Without a name the font stays as it was.
   */
  SetLabelFont(font?: string): void {
    if (font) this.label.fontFamily = font;
  }
}

const CommonBottonSkin = skin(
  'CommonBottonSkin',
  { minWidth: 150, minHeight: 62 },
  image('imgBottonBg', { source: pictures.buttonYellow, ...whole }),
  label('titleLabel', { ...middle, look: 'button' }),
);

export class CommonBotton extends skinned(Component, CommonBottonSkin) {
  get TitleName(): string {
    return this.titleLabel.text;
  }
  /**
   * `TitleName` and `title` write to the same label, so the later one wins.
   */
  set TitleName(value: string) {
    this.titleLabel.text = value;
  }
  /**
   * Can only be set; to read the text back, use `TitleName`.
   */
  set title(value: string) {
    this.titleLabel.text = value;
  }

  /** 0 leaves the ground as the skin has it. */
  set bgAlpha(value: number) {
    if (value) this.imgBottonBg.alpha = value;
  }

  /**
   * Unlike `bgAlpha`, this also accepts 0, which makes the ground wholly transparent.
   */
  setBottonBgAlpha(alpha: number): void {
    this.imgBottonBg.alpha = alpha;
  }
}

/**
 * The ground has no part name here, so the class offers no way to change its alpha.
 */
export const CommonBotton2Skin = skin(
  'CommonBotton2Skin',
  { minWidth: 150, minHeight: 62 },
  image({ source: pictures.buttonBlue, ...whole }),
  label('titleLabel', { ...middle, look: 'button' }),
);

export class CommonBotton2 extends skinned(Component, CommonBotton2Skin) {
  /**
   * There is no getter for either name on this plate, so reading them gives undefined.
   */
  set TitleName(value: string) {
    this.titleLabel.text = value;
  }
  set title(value: string) {
    this.titleLabel.text = value;
  }
}

const CommonGetWaySkin = skin(
  'CommonGetWaySkin',
  { minWidth: 240, minHeight: 48 },
  image({ source: pictures.row, ...whole }),
  label('lbTitle', { ...middle, look: 'heading' }),
);

/** Heads the ways in which something can be had. */
export class CommonGetWay extends skinned(Component, CommonGetWaySkin) {
  /**
   * Here, as on `CommonBotton`, the text can be read back.
   */
  get TitleName(): string {
    return this.lbTitle.text;
  }
  set TitleName(value: string) {
    this.lbTitle.text = value;
  }
  set title(value: string) {
    this.lbTitle.text = value;
  }
}

export const cmLabel = part(CmLabel);
export const commonBotton = part(CommonBotton);
export const commonBotton2 = part(CommonBotton2);
export const commonGetWay = part(CommonGetWay);
