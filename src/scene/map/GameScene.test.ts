import { beforeEach, describe, expect, it, vi } from 'vitest';
import { plainStore } from '../../config/testing';
import { type GameParts, GG } from '../../core/registry/GG';
import { Container } from '../../engine/display/Container';
import { GameMapChildType, mapHost, setMapHost } from '../../ui/framework/mapHost';
import { startUi } from '../../ui/testing';
import { GameMapFromType, GameMapType } from '../constants/GameMapType';
import { GameScene } from './GameScene';
import type { MapView } from './MapView';

const { Hang, Fight, MainCity, City, Activity } = GameMapChildType;

const calls: string[] = [];
let isInBattle = false;
let isInActivity = false;

/** Fakes of the map root and of the models that it uses. */
beforeEach(() => {
  startUi();
  const host = mapHost();
  vi.spyOn(console, 'log').mockImplementation(() => {});
  calls.length = 0;
  isInBattle = isInActivity = false;
  const note = (name: string) => () => calls.push(name);
  const tables = { CityXStateConfig: { 1: { range: 20 }, 2: { range: 50 }, 3: { range: 100 } } };
  GG.initModule({ createModules() {}, config: plainStore(tables) } as unknown as GameParts);
  Object.assign(GG, {
    FightModel: { isInMap: () => isInBattle },
    ActivityCityModel: { isInMap: () => isInActivity },
    CityModel: { enter: note('enter city'), leave: note('leave city') },
  });
  GameScene.reset();
  GameScene.Init(Object.assign(new Container(), { refMap: note('show') }) as unknown as MapView);
  return () => {
    vi.restoreAllMocks();
    GameScene.reset();
    setMapHost(host);
  };
});

describe('what the screen shows', () => {
  it('is a battle before an activity, and both before the idle field', () => {
    const show = () => {
      GameScene.SetShowState(GameMapType.Fight, undefined, true);
      return GameScene.GetCurMap();
    };
    isInActivity = true;
    expect(show()).toBe(Activity);
    isInBattle = true;
    expect(show()).toBe(Fight);
    isInBattle = isInActivity = false;
    expect(show()).toBe(Hang);
    expect(calls).toEqual(['show', 'show', 'show']);
  });

  it('changes only when something else is asked for', () => {
    expect(GameScene.SetShowState(GameMapType.Fight)).toBe(false);
    expect([calls, GameScene.GetPrevMapType()]).toEqual([[], GameMapChildType.None]);
  });

  it('is the city only once the server lets the player in', () => {
    expect(GameScene.SetShowState(GameMapType.City)).toBe(true);
    expect([GameScene.GetCurMap(), calls]).toEqual([City, ['enter city']]);
    GameScene.SetShowState(GameMapType.Fight);
    expect(calls).toEqual(['enter city', 'leave city', 'show']);
    expect([GameScene.GetPrevMapType(), GameScene.GetPrevMapType()]).toEqual([City, GameMapChildType.None]);
  });

  it('stays the main city when a battle behind it ends', () => {
    GameScene.SetShowState(GameMapType.MainCity);
    expect(GameScene.SetShowState(GameMapType.Fight, undefined, true, GameMapFromType.ExitFight)).toBe(false);
    expect(GameScene.GetCurMap()).toBe(MainCity);
  });

  it('marks lines of the city by how crowded they are', () => {
    expect([0, 20, 21, 100, 101].map((count) => GameScene.GetPointSource(count).split('_').at(-1))).toEqual([
      'lv',
      'lv',
      'huang',
      'hong',
      'lv',
    ]);
  });
});
