import { skin, skinned } from '../../../engine/ui/skin';
import { TagType } from '../../../redpoint/constants/TagType';
import { miniChatPanel } from '../../../social/chat/ui/MiniChatPanel';
import { BaseEuiView } from '../../../ui/framework/BaseEuiView';
import { LayerManager, ViewLayerLevel } from '../../../ui/framework/LayerManager';
import { GameMapChildType, mapHost } from '../../../ui/framework/mapHost';
import { GmConsole } from '../GmConsole';

/** Where the chat stands: over the menu, in a battle over the skills and beside the switch for them, on the field low
 * over the quest. */
const overMenu = { right: 8, bottom: 148, height: 92 };
const overSkills = { right: 130, bottom: 290, height: 92 };
const overQuest = { right: 8, bottom: 414, height: 64 };
const places: Readonly<Partial<Record<GameMapChildType, typeof overMenu>>> = {
  [GameMapChildType.Hang]: overQuest,
  [GameMapChildType.Fight]: overSkills,
};

const GameFightSceneSkin = skin('GameFightSceneSkin', {}, miniChatPanel('miniChat', { left: 8, ...overMenu }));

/** What lies beneath all other panels of the main screen: the last lines of the chat. */
export class GameSceneView extends skinned(BaseEuiView, GameFightSceneSkin) {
  static override LAYER_LEVEL = LayerManager.UI_USER_INFO;
  static override VIEW_LAYER_LEVEL = ViewLayerLevel.BOTTOM;

  protected override initUI(): void {
    new GmConsole();
  }

  override OnOpen(): void {
    this.miniChat.openPanel();
    this.registerTag(TagType.FriendMain, this.miniChat.btnFriend.redPoint);
  }

  override OnResume(): void {
    Object.assign(this.miniChat, places[mapHost().getCurMap()] ?? overMenu);
  }

  override OnClose(): void {
    this.miniChat.closePanel();
  }

  /** Kept for the next opening. */
  override destoryView(): void {}
}
