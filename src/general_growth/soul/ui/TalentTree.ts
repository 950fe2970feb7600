import { GG } from '../../../core/registry/GG';
import { group } from '../../../engine/ui/Group';
import type { Image } from '../../../engine/ui/Image';
import { image } from '../../../engine/ui/parts';
import { part, skin, skinned } from '../../../engine/ui/skin';
import { Component } from '../../../ui/framework/Component';
import { whole } from '../../../ui/framework/skinParts';
import { joinLine } from '../../../ui/widgets/small/joinLine';
import { GeneralSoulConst } from '../GeneralSoulConst';
import type { GeneralSoulInfo } from '../GeneralSoulInfo';
import { lookOfTree, type TreeLook } from '../soulLooks';
import type { SoulTalentRow } from '../tables';
import { TalentSkillItem } from './TalentSkillItem';

const TalentTreeSkin = skin(
  'TalentTreeSkin',
  { width: 696, height: 470 },
  image('imgBg', whole),
  image('imgHead', { x: 24, y: 24, width: 74, height: 74 }),
  group('gpLines', whole),
  group('gpSlots', whole),
);

/** One on top, then two, three, two, and the greatest below. */
const places = [1, 2, 3, 2, 1].flatMap((count, row) =>
  Array.from({ length: count }, (_, column) => ({ x: 348 + 170 * (column - (count - 1) / 2), y: 50 + 92 * row })),
);

/** The talents of a soul, with lines from each to those that lead there. */
export class TalentTree extends skinned(Component, TalentTreeSkin) {
  /** Called with the talent that the player taps. */
  onChoose: ((talent: SoulTalentRow) => void) | undefined;
  private _tree = 0;
  private _talents: readonly SoulTalentRow[] = [];
  /** By the talents at their ends. */
  private readonly _lines = new Map<string, Image>();
  private readonly _slots = places.map((place) => this.gpSlots.addChild(Object.assign(new TalentSkillItem(), place)));

  show(soul: GeneralSoulInfo, chosen: SoulTalentRow): void {
    const tree = soul.GetTalentType();
    const look = lookOfTree(tree);
    if (tree !== this._tree) this._build(tree, look);
    this.imgHead.source = GeneralSoulConst.GetGeneralSoulIcon(soul.id);
    this._talents.forEach((talent, index) => {
      const slot = this._slots[index]!;
      const { isUnLock, preIdData } = GG.GeneralSoulModel.CheckerTanlentSkillUnlock(soul.id, talent.id);
      slot.setState(isUnLock, soul.GetTalentLevel(talent.id));
      slot.setChoose(talent === chosen);
      for (const [id, isReached] of Object.entries(preIdData)) {
        const line = this._lines.get(`${id}-${talent.id}`);
        if (line) line.source = isReached ? look.lines.lit : look.lines.dark;
      }
    });
  }

  protected override addEvents(): void {
    this._slots.forEach((slot, index) => {
      this.AddClick(slot, () => this._talents[index] && this.onChoose?.(this._talents[index]));
    });
  }

  private _build(tree: number, look: TreeLook): void {
    this._tree = tree;
    this._talents = GG.GeneralSoulModel.GetTaletGroupByType(tree).slice(0, places.length);
    this.imgBg.source = look.ground;
    this.gpLines.removeChildren();
    this._lines.clear();
    this._slots.forEach((slot, index) => {
      const talent = this._talents[index];
      slot.visible = talent !== undefined;
      if (!talent) return;
      slot.setSkill(talent, look);
      for (const { id } of talent.pretalent ?? []) {
        const from = places[this._talents.findIndex((other) => other.id === id)];
        if (from) this._lines.set(`${id}-${talent.id}`, this.gpLines.addChild(joinLine(from, places[index]!)));
      }
    });
  }
}

export const talentTree = part(TalentTree);
