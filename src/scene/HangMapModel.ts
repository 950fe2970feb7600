import { C2sProtocol } from '../net/ids/c2s';
import type { S2cProtocol } from '../net/ids/s2c';
import type { PushOf } from '../net/messages';
import type { MapData } from './map/MapData';
import { MapModelBase } from './models/MapModelBase';

type StageInfo = PushOf<typeof S2cProtocol.sc_raid_chapter_init_info>;

/** The idle field. */
export class HangMapModel extends MapModelBase {
  /** Scene of the field; 0 before the first stage. */
  MapID = 0;
  protected info: StageInfo | undefined;
  protected mapData: MapData | undefined;
  /** Size of the last wave. */
  protected monsterLen = 0;

  getMapID(): number {
    return this.MapID;
  }

  getMainGeneral(): number {
    return this.mainPlayer;
  }

  isInMap(): boolean {
    return true;
  }

  /** The stage that the field belongs to. */
  getCid(): number {
    return this.info?.cid ?? 0;
  }

  /** The power from which on the battle with the stage's boss may be skipped. */
  getSkipPower(): number {
    return this.info?.jbutton ?? 0;
  }

  /** Begins the field of another stage. */
  init(map: MapData, info: StageInfo): void {
    this.resetEntitys();
    this.mapData = map;
    this.info = info;
  }

  /** Tells the server of a wave. */
  requestRefHang(): void {
    this.Rpc(C2sProtocol.cs_raid_wave_complete, { killCount: this.monsterLen });
  }
}
