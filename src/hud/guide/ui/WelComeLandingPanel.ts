import { MessageDef } from '../../../core/events/MessageDef';
import { GameLogUtil } from '../../../core/host/GameLogUtil';
import { GamePointType } from '../../../core/host/GamePointType';
import { GG } from '../../../core/registry/GG';
import { button } from '../../../engine/ui/Button';
import { rowList } from '../../../engine/ui/List';
import { image, label } from '../../../engine/ui/parts';
import { skinned } from '../../../engine/ui/skin';
import { PopupView, popupSkin } from '../../../ui/framework/PopupView';
import { ItemBaseNotName } from '../../../ui/widgets/item/itemVariants';

/** Milliseconds until the popup has reached its place. */
const handDelay = 100;

const WelComeLandingSkin = popupSkin(
  'welComeLandingSkin',
  { title: '欢迎来到三国' },
  image({ source: 'ui_welcome_banner', width: 556, height: 220 }),
  label({ text: '乱世英雄，起于微末。\n备下薄礼，助你一臂之力！', look: 'body', textAlign: 'center', lineSpacing: 8 }),
  rowList('rewardList', { itemRenderer: ItemBaseNotName, gap: 20 }),
  button('gotoImg', { label: '踏上征程', width: 240 }),
);

/** Greets a new player with gifts. After it, the first quest begins. */
export class WelComeLandingPanel extends skinned(PopupView, WelComeLandingSkin) {
  override OnOpen(): void {
    super.OnOpen();
    const { givegold, givebyuan, givesilver, giveweapon } = GG.Config.GuideBaseConfig;
    this.rewardList.dataProvider = [givegold, givebyuan, givesilver, giveweapon];
    this.AddClick(this.gotoImg, this.CloseSelf);
    this.AddTimer(handDelay, 1, () => GG.GuideUtil.Finish(this, this.gotoImg));
  }

  override OnClose(): void {
    GG.GameLogic.SendWelcome();
    GG.MessageCenter.dispatch(MessageDef.UPDATE_MAIN_TASK);
    GameLogUtil.Point(GamePointType.START_GAME);
  }
}
