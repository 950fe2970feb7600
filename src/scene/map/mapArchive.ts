import { ResDataPath } from '../../assets/ResDataPath';
import { MapData } from '../../battle/map/MapData';
import type { MapFile } from '../../battle/map/mapFile';
import { Output, OutputType } from '../../core/helpers/Output';
import { GG } from '../../core/registry/GG';
import { resources } from '../../engine/res/ResourceManager';
import { openZip, type ZipEntries } from '../../engine/res/zip';
import '../../battle/models/tables';

const RESOURCE = 'map';

let archive: ZipEntries | undefined;

/** Opens the archive that holds the descriptions of all maps. The downloaded file is then released. */
export function openMapArchive(): void {
  if (archive) return;
  const bytes = resources.getRes(RESOURCE) as Uint8Array | undefined;
  if (!bytes) {
    Output.print(OutputType.Error, 'the archive of the maps is not loaded');
    return;
  }
  useMapArchive(bytes);
  resources.destroyRes(RESOURCE);
}

/** Also for tests: reads maps from these bytes from now on. */
export function useMapArchive(bytes: Uint8Array): void {
  archive = openZip(bytes);
}

/** Reads the map of a scene anew. Nothing, and a line on the console, when there is no such scene or map. */
export function readMap(sceneId: number): MapData | undefined {
  const scene = GG.Config.ScenesConfig[sceneId];
  const file = scene && archive?.get(ResDataPath.GetMapData(scene.mapfilename));
  if (!file) {
    Output.print(OutputType.Error, 'no map for the scene', sceneId, scene?.mapfilename);
    return undefined;
  }
  const map = new MapData(JSON.parse(file.text()) as MapFile);
  map.name = scene.mapfilename;
  map.isVertical = scene.vertical === 1;
  return map;
}
