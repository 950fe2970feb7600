/*
 * Carries the events of the main city to its views: a caller uses the shared instance, and the
 * method called passes its own name and arguments on to `doFunc`. A listener may implement just
 * the events it needs.
 */
import { BaseNotify } from '../../core/events/BaseNotify';
import type { ThingInfo } from '../records/ThingInfo';

/** A figure of a map went another way or stopped. */
export interface EntityMove {
  /**
   * Like the direction and the place, this may be missing, so a listener has to settle what it
   * does then.
   */
  playerid?: number;
  /** Of the keypad, 5 for standing. */
  dir?: number;
  x?: number;
  y?: number;
}

/** What the main city tells its views. */
export interface CityListener {
  enterMainCity(): void;
  exitMainCity(): void;
  addCityEntitys(players: ThingInfo[]): void;
  delCityEntity(message: { playerid?: number }): void;
  moveCityEntity(move: EntityMove): void;
  updateCityLineInfos(): void;
  addCityBoxEntitys(boxes: ThingInfo[]): void;
  /** `isOwn`: the player took it himself. */
  delCityBoxEntity(box: number, isOwn: boolean): void;
}

/**
 * Implementing the listener's own interface makes the compiler demand a sending method for every
 * event, with matching arguments.
 */
export class CityNotify extends BaseNotify<CityListener> implements CityListener {
  static get n(): CityNotify {
    return CityNotify.ins();
  }

  enterMainCity(): void {
    this.doFunc('enterMainCity');
  }

  exitMainCity(): void {
    this.doFunc('exitMainCity');
  }

  addCityEntitys(players: ThingInfo[]): void {
    this.doFunc('addCityEntitys', players);
  }

  delCityEntity(message: { playerid?: number }): void {
    this.doFunc('delCityEntity', message);
  }

  moveCityEntity(move: EntityMove): void {
    this.doFunc('moveCityEntity', move);
  }

  updateCityLineInfos(): void {
    this.doFunc('updateCityLineInfos');
  }

  addCityBoxEntitys(boxes: ThingInfo[]): void {
    this.doFunc('addCityBoxEntitys', boxes);
  }

  delCityBoxEntity(box: number, isOwn: boolean): void {
    this.doFunc('delCityBoxEntity', box, isOwn);
  }
}
