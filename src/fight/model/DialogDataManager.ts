import { rowsOf } from '../../config/tables';
import { BaseClass } from '../../core/registry/BaseClass';
import { GG } from '../../core/registry/GG';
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

/** All lines of all stories. */
export class DialogDataManager extends BaseClass {
  private readonly dataCache = new Map<string, StoryDescVO>();

  constructor() {
    super();
    for (const row of rowsOf(GG.Config.StoryDescConfig)) this.dataCache.set(`sd_${row.id}`, new StoryDescVO(row));
  }

  getStory(id: number): StoryDescVO | undefined {
    return this.dataCache.get(`sd_${id}`);
  }
}
