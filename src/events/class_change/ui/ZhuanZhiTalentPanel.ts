/*
 * Shows the talent tree of one profession as nine fixed slots joined by lines. The slots and lines
 * are built once, when the children are created; _show then asks for the row of each slot, passes
 * it to the slot and lets _light choose the pictures of the lines that lead there. Lines are found
 * again by name, so building and lighting must use the same naming.
 */
import { GG } from '../../../core/registry/GG';
import { button } from '../../../engine/ui/Button';
import { Group, group } from '../../../engine/ui/Group';
import type { Image } from '../../../engine/ui/Image';
import { image, label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { commonWindowBg } from '../../../ui/framework/CommonWindowBg';
import { FullView } from '../../../ui/framework/FullView';
import { joinLine } from '../../../ui/widgets/small/joinLine';
import type { TalentRow } from '../tables';
import { ZhuanZhiConst } from '../ZhuanZhiConst';
import type { ZhuanZhiInfo } from '../ZhuanZhiInfo';
import { ZhuanZhiTalentSkillItem } from './ZhuanZhiTalentSkillItem';

const size = { width: 720, height: 1070 } as const;

const ZhuanZhiTalentSkin = skin(
  'ZhuanZhiTalentSkin',
  {},
  commonWindowBg('commonWindowBg'),
  group(
    { ...size, horizontalCenter: 0, verticalCenter: -13, touchEnabled: false, touchThrough: true },
    image({ source: 'ui_tyzy_hd', alpha: 0.5, x: 210, y: 24, width: 300, height: 56 }),
    label('lbPoints', { look: 'heading', horizontalCenter: -20, y: 38, wordWrap: false }),
    button('btnHint', { skinName: 'HelpButtonSkin', x: 440, y: 20 }),
    group('gpLines', { ...size, touchEnabled: false }),
    group('gpSlots', { ...size, touchEnabled: false, touchThrough: true }),
  ),
);

/** One on top, then two, three, two, and the greatest below. */
const places = [1, 2, 3, 2, 1].flatMap((count, row) =>
  Array.from({ length: count }, (_, column) => ({ x: 360 + 210 * (column - (count - 1) / 2), y: 160 + 195 * row })),
);
/** The lines of the tree: each slot with those that lead to it. */
const links: readonly (readonly [slot: number, ...before: number[]])[] = [
  [2, 1],
  [3, 1],
  [4, 2],
  [5, 2, 3],
  [6, 3],
  [7, 4, 5],
  [8, 5, 6],
  [9, 7, 8],
];
/**
 * The line from slot 2 to slot 5 is gpLine52. Slots have one digit, so no two pairs share a name.
 */
const nameOfLine = (slot: number, before: number): string => `gpLine${slot}${before}`;

/** The talents of a profession, with lines from each to those that lead there. */
export class ZhuanZhiTalentPanel extends skinned(FullView, ZhuanZhiTalentSkin) {
  private _profession = 0;
  /**
   * Index 0 is slot 1. The item has its anchor in the middle, so a place is the centre of a slot:
   * slot 2 lies at 255, 355 and slot 4 at 150, 550, and the line between them runs from centre to
   * centre.
   */
  private readonly _slots = places.map((place) => Object.assign(new ZhuanZhiTalentSkillItem(), place));

  protected override childrenCreated(): void {
    super.childrenCreated();
    for (const slot of this._slots) this.gpSlots.addChild(slot);
    for (const [slot, ...others] of links) {
      for (const before of others) {
        const line = this.gpLines.addChild(new Group());
        line.name = nameOfLine(slot, before);
        line.addChild(joinLine(places[before - 1]!, places[slot - 1]!));
      }
    }
  }

  override OnOpen(profession = 0): void {
    this._profession = profession;
    this.commonWindowBg.title = '研修';
    super.OnOpen();
    this.commonWindowBg.setBg(ZhuanZhiConst.GetTalentBgIcon(profession));
    this.AddClick(this.btnHint, () => GG.UserTips.InfoTip('提升职业等级时获得'));
    this.follow(this._show);
  }

  private _show(): void {
    const info = GG.ZhuanZhiModel.GetZhuanZhiInfo(this._profession);
    // For a profession that is not active the tree stays as it is.
    if (!info?.isAct) return;
    this.lbPoints.text = `天赋点：${info.talentNum}`;
    this._slots.forEach((slot, index) => {
      // Slots count from 1, hence index + 1.
      const talent = ZhuanZhiConst.GetTalentSkillId(this._profession, index + 1) ?? 0;
      const row = info.GetTalentSkillCfg(talent, Math.max(0, info.GetTalentLv(talent) - 1), index + 1);
      // A slot without a row is hidden, and the lines to it are left alone.
      slot.visible = row !== undefined;
      if (!row) return;
      slot.show(info, row);
      this._light(info, row);
    });
  }

  /** Updates the lines that lead to a talent. */
  private _light(info: ZhuanZhiInfo, { position, preskill }: TalentRow): void {
    // Each condition has its own line, so slot 5 may have the one from 2 lit and the one from 3
    // not.
    for (const [talent, level] of preskill) {
      const line = this.gpLines.getChildByName(nameOfLine(position, info.GetTalentPos(talent) ?? 0));
      // A talent without a position gives slot 0, and a pair that `links` doesn't hold has no line
      // either; both are skipped here.
      if (!(line instanceof Group)) continue;
      // The chosen function is called detached from ZhuanZhiConst, so neither of the two may rely
      // on `this`.
      const look = info.CheckTalentSkill(talent, level) ? ZhuanZhiConst.GetTalentLLine : ZhuanZhiConst.GetTalentALine;
      for (const picture of line.children) (picture as Image).source = look(this._profession);
    }
  }
}
