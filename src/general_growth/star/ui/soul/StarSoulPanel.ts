/*
 * A window with four tabs over the soul of one place. `OnOpen` stores the place, and
 * `UpdateContent` fetches its soul from the model, shows the page of the selected tab and gives it
 * that soul. The pages draw and send on their own; the window shares only place and soul with
 * them.
 */
import { GG } from '../../../../core/registry/GG';
import { group, row } from '../../../../engine/ui/Group';
import { image, label } from '../../../../engine/ui/parts';
import { skinned } from '../../../../engine/ui/skin';
import { tabBar } from '../../../../engine/ui/TabBar';
import { PopupView, popupSkin } from '../../../../ui/framework/PopupView';
import { CommonTabItem } from '../../../../ui/framework/tabItems';
import { UIHelper } from '../../../../ui/widgets/UIHelper';
import { StarSoulUtil } from '../../starSouls';
import { soulGrowthPage } from './SoulGrowthPage';
import { soulResonancePage } from './SoulResonancePage';
import { soulStarPage } from './SoulStarPage';
import { soulTalentPage } from './SoulTalentPage';
import { width } from './soulPage';

const starSoulSkin = popupSkin(
  'starSoulSkin',
  { title: '星魂', width: width + 64, gap: 20 },
  row(
    { gap: 20, align: 'center' },
    image('imgSoul', { width: 110, height: 110 }),
    label('labName', { look: 'title', wordWrap: false }),
  ),
  tabBar('tabBar', { itemRenderer: CommonTabItem }),
  group(
    { width },
    soulTalentPage('talent'),
    soulGrowthPage('growth'),
    soulResonancePage('resonance'),
    soulStarPage('stars'),
  ),
);

/** The soul that strengthens the stars of a place, and its four ways to grow. */
export class StarSoulPanel extends skinned(PopupView, starSoulSkin) {
  private _place = 0;

  protected override childrenCreated(): void {
    super.childrenCreated();
    // The order must match `pages` in `UpdateContent`, which are picked by the tab index: index 2
    // is both 共鸣 and `resonance`.
    const names = ['天赋', '成长', '共鸣', '升星'];
    this.tabBar.dataProvider = names.map((name) => ({ name }));
    this.tabBar.selectedIndex = 0;
  }

  override OnOpen(place = 0): void {
    super.OnOpen();
    // Set before `UpdateContent` is followed, since that looks up the soul by this place.
    this._place = place;
    this.AddItemClick(this.tabBar, () => this.follow(this.UpdateContent));
    this.follow(this.UpdateContent);
  }

  UpdateContent(): void {
    const soul = GG.JiangXingModel.soulMap.get(this._place);
    const pages = [this.talent, this.growth, this.resonance, this.stars];
    pages.forEach((page, index) => {
      // The pages share one group, so at most one may be visible. Without a soul none is, and the
      // test also assures `showSoul` of a soul. A hidden page is not filled; choosing its tab
      // comes back here and does so.
      const isShown = soul !== undefined && index === this.tabBar.selectedIndex;
      UIHelper.SetVisible(page, isShown);
      if (isShown) page.showSoul(this._place, soul);
    });
    const { icon = '', name } = StarSoulUtil.getTypeConfig(0, soul?.skill.id ?? 0) ?? {};
    this.imgSoul.source = icon;
    this.labName.text = name;
  }
}
