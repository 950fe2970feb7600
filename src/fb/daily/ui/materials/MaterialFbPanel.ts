/*
 * Shows the material dungeons on top and the difficulties of the chosen one below. KindWindow
 * keeps the choice and calls showDifficulties whenever it changes; this class supplies the kind,
 * the lower list and the targets of the tutorial.
 */
import { DeblockingType } from '../../../../core/deblocking/DeblockingType';
import { GG } from '../../../../core/registry/GG';
import type { DisplayObject } from '../../../../engine/display/DisplayObject';
import { group } from '../../../../engine/ui/Group';
import { list } from '../../../../engine/ui/List';
import { scroller } from '../../../../engine/ui/Scroller';
import { skin, skinned } from '../../../../engine/ui/skin';
import { TagType } from '../../../../redpoint/constants/TagType';
import { commonWindowBg } from '../../../../ui/framework/CommonWindowBg';
import { FbKind } from '../../MaterialFbModel';
import { CaiLiaoFBItem1 } from './CaiLiaoFBItem1';
import { KindWindow, kindControls, page } from './KindWindow';

const MaterialFBSkin = skin(
  'MaterialFBSkin',
  {},
  commonWindowBg('commonWindowBg', { title: '材料副本', bgImgName: 'ui_fuben_bg' }),
  group(
    page,
    kindControls,
    scroller(
      { x: 15, width: 690, top: 150, bottom: 56 },
      list('difficulties', { itemRenderer: CaiLiaoFBItem1, gap: 8 }),
    ),
  ),
);

/**
 * Counted from 0, so this is the sixth dungeon. In guideTo, step 2 chooses position 5 + 2 - 2 = 5
 * and step 3 position 6.
 */
const firstGuidedKind = 5;
const guidedScroll = 291;

/** Dungeons for materials. */
export class MaterialFbPanel extends skinned(KindWindow, MaterialFBSkin) {
  static override ICON = 'ui_fuben_clfb';
  static override TAG = TagType.FBCailiao;
  static override OPENID = DeblockingType.TYPE_2131;

  protected readonly kind = FbKind.Material;

  GetGuideTarget(step = 1): Record<number, DisplayObject | undefined> {
    const targets = this.guideTo(step, firstGuidedKind);
    // Done after guideTo, which has chosen the dungeon and laid out kindList by then. Step 1
    // points at a button, so the list stays where it is.
    if (step > 1) this.kindList.scrollH = guidedScroll;
    return targets;
  }

  protected showDifficulties(): void {
    this.difficulties.dataProvider = GG.MaterialFbModel.difficultiesOf(this.fbid);
  }

  protected firstButton(): DisplayObject | undefined {
    // Lays the list out at once, because rows just assigned may have no renderers yet. An empty
    // list gives undefined as the target.
    this.difficulties.validateNow();
    return (this.difficulties.getElementAt(0) as CaiLiaoFBItem1 | undefined)?.useButton;
  }
}
