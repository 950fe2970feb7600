import { ThingCamp, ThingType } from '../../battle/constants/things';
import { HangNotify } from '../../battle/models/HangNotify';
import { ownSide } from '../../battle/records/ownSide';
import { ThingInfo } from '../../battle/records/ThingInfo';
import { GG } from '../../core/registry/GG';
import { openAnew } from '../../fight/result/BattleFinishData';
import { GameScene } from '../../scene/map/GameScene';

const beforeTheEdge = 100;

/** A general comes onto the idle field, which waits until he has told his story. */
export function tellStory(generalId: number, storyId: number, onEnd: () => void): void {
  const map = GameScene.GetMap();
  const { hangView } = map;
  const { x, y } = hangView.GetRightMiddle();
  const looks = ownSide.describeGeneral(generalId);
  const teller = ThingInfo.createHang(generalId, ThingCamp.Red, x - beforeTheEdge, y, ThingType.General, looks);
  // He may fight for the player at the same time.
  teller.setHandler(GG.HangMapModel.randomThingID());
  HangNotify.n.addHangEntitys([teller]);
  map.hangMapPause(false);
  const end = () => {
    onEnd();
    map.hangMapPause(true);
    // His figure may still be on its way.
    teller.isLeave = true;
    hangView.ctlInfo.atr.delEntity(teller.handler);
  };
  if (!openAnew('StoryDialogBaseView', storyId, end)) end();
}
