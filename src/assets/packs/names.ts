import type { ResourceItem } from '../../engine/res/Catalogue';

const ASSETS = 'resource/assets';

/** How the textures of one kind of device are named. */
export interface PackNames {
  readonly ending: string;
  readonly folder: string;
}

export const androidNames: PackNames = { ending: '.ktx', folder: 'resource/ktxassets_e' };
export const appleNames: PackNames = { ending: '.pvr.ktx', folder: 'resource/ktxassets_p' };

export const addressOf = (item: Pick<ResourceItem, 'root' | 'url'>): string => item.root + item.url;

export const fileNameOf = (address: string): string => address.slice(address.lastIndexOf('/') + 1);

/** Only these pictures have transparent parts, and so a second texture for them. */
export const isPng = (item: ResourceItem): boolean => item.url.includes('.png');

export const alphaAddress = (color: string, { ending }: PackNames): string => color.replace(ending, `_alpha${ending}`);

export const packAddress = (picture: string, { folder }: PackNames): string => `${picture.replace(ASSETS, folder)}k`;
