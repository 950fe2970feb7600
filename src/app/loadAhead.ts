import { ResVersionManager } from '../assets/ResVersionManager';
import { hostPage } from '../core/host/page';
import { resources } from '../engine/res/ResourceManager';

/** The catalogue's paths are relative to this folder. */
export const RESOURCES = 'resource/';

export const catalogueFile = (): string =>
  `${RESOURCES}${hostPage().TEST_LOAD_ATLAS ? 'default_at' : 'default'}.res.json`;

/**
 * Loads the tables while the player still signs in. A page may call it as soon as it has defined `verData` and
 * `WindowData`; what fails here is loaded again when the game starts.
 */
export async function loadAhead(): Promise<void> {
  ResVersionManager.Init();
  if (await resources.loadCatalogue(catalogueFile(), RESOURCES)) await resources.loadGroup('preload');
}
