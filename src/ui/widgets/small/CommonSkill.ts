/*
 * Shows one skill or effect picture on top of the default quality frame. `setSkillIcon` turns its
 * arguments into a picture name, either directly or through `iconOf`, which reads the config
 * tables, and `ResDataPath` makes the image source from that name.
 */
import { ResDataPath } from '../../../assets/ResDataPath';
import { compactField } from '../../../config/compact';
import { GG } from '../../../core/registry/GG';
import { Component } from '../../../engine/ui/Component';
import { image } from '../../../engine/ui/parts';
import { part, skin, skinned } from '../../../engine/ui/skin';
import { whole } from '../../framework/skinParts';

/** How a skill's picture is named. */
export enum CommonSkillPathType {
  /**
   * The value is an id, whose `icon` field is looked up.
   */
  SkillID = 0,
  /**
   * The value is itself the picture's name, so `isEffect` makes no difference.
   */
  SkillIcon = 1,
}

export const CommonSkillSkin = skin(
  'CommonSkillSkin',
  { width: 90, height: 90 },
  image({ source: ResDataPath.DEFAULT_QUALITY, ...whole }),
  image('imgSkill', { left: 6, right: 6, top: 6, bottom: 6 }),
);

/** The picture of a skill. */
export class CommonSkill extends skinned(Component, CommonSkillSkin) {
  /** `isEffect` takes the picture of an effect with that id. */
  setSkillIcon(kind: CommonSkillPathType, value: number | string, isEffect = false): void {
    const name =
      kind === CommonSkillPathType.SkillIcon ? value : kind === CommonSkillPathType.SkillID && iconOf(value, isEffect);
    // An id without an icon, a value of 0 and an unknown kind all end up as '' here.
    this.imgSkill.source = ResDataPath.GetSkillImgPath(name || '');
  }
}

/**
 * The tables are read from `GG.Config` at each call, so the config has to be there before an id is
 * shown.
 */
function iconOf(id: number | string, isEffect: boolean): string | undefined {
  const { SkillsConfig, SkillsConfig_keys, EffectsConfig, EffectsConfig_keys } = GG.Config;
  return isEffect
    ? compactField(EffectsConfig, EffectsConfig_keys, id, 'icon')
    : compactField(SkillsConfig, SkillsConfig_keys, id, 'icon');
}

export const commonSkill = part(CommonSkill);
