/*
 * Gives the sparring battle its settings and files its name under its instance.
 */
import { fieldOf } from '../campaign';
import type { Sample } from '../types';

export const sparring = { function: 122, level: 18, instance: 5760, ground: fieldOf(2) };

export const battles: Sample<'InstanceConfig'> = { [sparring.instance]: { name: '比武切磋' } };
