import { beforeEach, expect, test } from 'vitest';
import { createModules } from '../src/app/modules';
import { plainStore, setConfig } from '../src/config/testing';
import { startTestHost } from '../src/core/host/testLauncher';
import { type Kernel, startKernel } from '../src/core/testing';
import { TagType } from '../src/redpoint/constants/TagType';
import { rules } from '../src/redpoint/tags';

let kernel: Kernel;

beforeEach(() => {
  startTestHost();
  kernel = startKernel();
  setConfig(plainStore({}));
  createModules();
});

test('before the server has told anything, no rule fails, and only those are red that always are', () => {
  const red = Object.values(rules).filter((rule) => {
    try {
      return rule.isRed?.() || Object.values(rule.isRedByKey?.() ?? {}).includes(true);
    } catch (error) {
      kernel.errors.push(new Error(`${TagType[rule.id]} fails`, { cause: error }));
      return false;
    }
  });
  expect(red.map(({ id }) => TagType[id])).toEqual([]);
});
