import type { Sproto } from '../../../../net/schema';
import { ComHeroHeadIconNotName } from '../../../../ui/widgets/heads/ComHeroHeadIcon';
import { LifeBar } from './LifeBar';

/** A general of the enemy. With `info` he is one of the player's, whose wounds are known. */
type Rival = Sproto['expedition_rival'] & { info?: object; mPetDbid?: number };

export class JMGPreviewHeadItem extends ComHeroHeadIconNotName {
  private readonly _life = this.addChild(new LifeBar());

  protected override dataChanged(): void {
    const { isSelf, dbid = 0, id = 0, star, level, info, mPetDbid = 0 } = (this.data as Rival | undefined) ?? {};
    if (isSelf) this.SetHeroInfo(dbid);
    else this.ShowKind(id, star, level);
    this._life.visible = info !== undefined;
    this._life.show(mPetDbid);
  }
}
