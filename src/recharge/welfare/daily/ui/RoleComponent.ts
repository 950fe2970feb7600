import { RoleShowType } from '../../../../battle/constants/things';
import { Component } from '../../../../engine/ui/Component';
import { image, label } from '../../../../engine/ui/parts';
import { part, skin, skinned } from '../../../../engine/ui/skin';
import type { Sproto } from '../../../../net/schema';
import { generalShowPanel } from '../../../../shared/general/GeneralShowPanel';

const line = { horizontalCenter: 0, wordWrap: false } as const;

const RoleComponentSkin = skin(
  'RoleComponentSkin',
  { width: 200, height: 268 },
  image({ source: 'ui_jjc_tai', horizontalCenter: 0, y: 152, width: 170, height: 46 }),
  generalShowPanel('figure', { x: 100, y: 178, scaleX: 0.56, scaleY: 0.56 }),
  label('lvTxt', { look: 'outlined', ...line, y: 206 }),
  label('nameTxt', { look: 'heading', size: 20, ...line, y: 234, maxWidth: 196 }),
);

const someone = 20017;

/** A figure with its name and level. */
export class RoleComponent extends skinned(Component, RoleComponentSkin) {
  static setlv(slot: RoleComponent | undefined, level: number, color: number): void {
    if (!slot) return;
    slot.lvTxt.text = `Lv.${level}`;
    slot.lvTxt.textColor = color;
  }

  setName(name: string, color: number): void {
    this.nameTxt.text = name;
    this.nameTxt.textColor = color;
  }

  /** Any avatar. */
  showRole(avatar = 0): void {
    this.figure.SetUpdateAvatarId(avatar || someone);
  }

  /** A player in his clothes, on his mount. */
  showPlayer({ sex = 0, shows = [] }: Sproto['welfare_rank']): void {
    const { Fashion, God, Ride } = RoleShowType;
    this.figure.SetUpdateAvatarId2(sex, shows[Fashion] ?? 0, shows[God], 0, shows[Ride]);
  }
}

export const roleComponent = part(RoleComponent);
