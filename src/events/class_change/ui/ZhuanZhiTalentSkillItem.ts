/*
 * Draws one slot of the talent tree and opens the talent's own panel on a tap. The skin holds two
 * groups in the same place, one with a frame for skills and one plain, and show fills the one that
 * fits the row. The helpers for picture and level text are exported; the text reads like 2/5,
 * where the second number counts the rows of the talent.
 */
import { ResDataPath } from '../../../assets/ResDataPath';
import { GG } from '../../../core/registry/GG';
import { group } from '../../../engine/ui/Group';
import { image, label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { Component } from '../../../ui/framework/Component';
import { whole } from '../../../ui/framework/skinParts';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import { isTalentOpen } from '../classChangeRules';
import type { TalentRow } from '../tables';
import type { ZhuanZhiInfo } from '../ZhuanZhiInfo';

const size = 112;
/**
 * Shared by both groups, so the text sits in the same place, 28 below the edge of the slot.
 */
const level = { look: 'number', horizontalCenter: 0, bottom: -28, wordWrap: false } as const;

const ZhuanZhiTalentSkillItemSkin = skin(
  'ZhuanZhiTalentSkillItemSkin',
  { width: size, height: size, anchorOffsetX: size / 2, anchorOffsetY: size / 2 },
  group(
    'gpSkill',
    whole,
    image({ source: ResDataPath.DEFAULT_QUALITY, ...whole }),
    image('imgSkill', { left: 9, right: 9, top: 9, bottom: 9 }),
    label('lbSkill', level),
  ),
  group('gpPlain', whole, image('imgPlain', { left: 6, right: 6, top: 6, bottom: 6 }), label('lbPlain', level)),
);

/**
 * Either field is enough: a row with skillid 0 but iconType 1 still takes its picture from the
 * skills.
 */
const isSkill = ({ skillid, iconType }: TalentRow): boolean => Boolean(skillid || iconType);

export const pictureOfTalent = (row: TalentRow): string =>
  isSkill(row) ? ResDataPath.GetSkillImgPath(row.icon) : row.icon;

/** How far a talent is learnt, and how far it can be. */
export const levelOfTalent = (info: ZhuanZhiInfo, { id, type }: TalentRow): string =>
  `${info.GetTalentLv(id)}/${GG.Config.zhuanzhitalentskillConfig?.[type]?.[id]?.length ?? 0}`;

/** A slot of the tree; grey until the talents before it are learnt. */
export class ZhuanZhiTalentSkillItem extends skinned(Component, ZhuanZhiTalentSkillItemSkin) {
  private _row: TalentRow | undefined;

  /**
   * May be called again with another row: both groups are switched each time, so a slot can change
   * from one kind to the other.
   */
  show(info: ZhuanZhiInfo, row: TalentRow): void {
    this._row = row;
    const isOfSkill = isSkill(row);
    this.gpSkill.visible = isOfSkill;
    this.gpPlain.visible = !isOfSkill;
    const [picture, text] = isOfSkill ? [this.imgSkill, this.lbSkill] : [this.imgPlain, this.lbPlain];
    picture.source = pictureOfTalent(row);
    text.text = levelOfTalent(info, row);
    // A talent with no conditions is in colour, as an empty list passes. If it needs one talent at
    // 3 and another at 1, the levels 3 and 0 leave it grey. This touches the picture alone; a tap
    // still opens the panel.
    UIHelper.SetGrayFilter(picture, !isTalentOpen(row, (talent) => info.GetTalentLv(talent)));
  }

  protected override addEvents(): void {
    this.AddClick(this, () => {
      // Reads the row at the tap, so the latest one counts; before the first show a tap does
      // nothing.
      if (this._row) GG.ViewManager.open('ZhuanZhiTalentUpPanel', this._row.type, this._row.id);
    });
  }
}
