import { rowsOf } from '../../config/tables';
import { BaseClass } from '../../core/registry/BaseClass';
import { GG } from '../../core/registry/GG';
import { random } from '../../engine/base/random';
import type { StoryRow } from '../tables';

/** One line of a story, and who says it. */
export class StoryDescCF {
  readonly id: number;
  readonly content: string;
  readonly nextId: number | undefined;
  readonly generalId: number | undefined;
  readonly monsterId: number | undefined;
  readonly name: string | undefined;

  constructor({ id, content, nextId, generalId, monsterId, name }: StoryRow) {
    this.id = id;
    this.content = content;
    this.nextId = nextId;
    this.generalId = generalId;
    this.monsterId = monsterId;
    this.name = name;
  }

  isPlayer(): boolean {
    return !this.generalId && !this.monsterId;
  }

  isOver(): boolean {
    return !this.nextId;
  }

  /** Foes speak from the right. */
  isRight(): boolean {
    return Boolean(this.monsterId);
  }
}

export class StoryDescVO extends StoryDescCF {}

/** All lines of all stories, and what monsters say when a skill hits them. */
export class DialogDataManager extends BaseClass {
  private readonly dataCache = new Map<string, StoryDescVO>();

  constructor() {
    super();
    for (const row of rowsOf(GG.Config.StoryDescConfig)) this.dataCache.set(`sd_${row.id}`, new StoryDescVO(row));
  }

  /** Whether a speaker, by his avatar, has something to say to a skill. */
  hasBubble(speaker: number | string, skillId: number): boolean {
    return this._linesOf(speaker, skillId).length > 0;
  }

  /** One of his lines. */
  getBubble(speaker: number | string, skillId: number): string | undefined {
    const lines = this._linesOf(speaker, skillId);
    return lines[Math.floor(random() * lines.length)];
  }

  private _linesOf(speaker: number | string, skillId: number): readonly string[] {
    return GG.Config.BubbleDialogConfig?.[speaker]?.[skillId] ?? [];
  }

  getStory(id: number): StoryDescVO | undefined {
    return this.dataCache.get(`sd_${id}`);
  }
}
