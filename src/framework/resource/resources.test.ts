import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { GameCfg } from '#boot/gameCfg.ts';
import { clock } from '#engine/clock.ts';
import { resources } from '#engine/resource/ResourceManager.ts';
import { App } from '../App.ts';
import { forgetInstances } from '../kit/BaseClass.ts';
import '../start/services.ts';
import { Md5VersionControl } from './Md5VersionControl.ts';
import { ResVersionManager } from './ResVersionManager.ts';

test.each([
  ['resource/assets/a.png', 'resource/assets/a.png?t=7'],
  [
    'https://resource.example.com/v1/resource/assets/a.png',
    'https://resource.example.com/v1/resource/assets/a.png?t=7',
  ],
  ['resource/assets/a.png?size=2', 'resource/assets/a.png?size=2&t=7'],
  ['resource/assets/new.png', 'resource/assets/new.png?t=1.2'],
  ['https://heads.example.com/9.png', 'https://heads.example.com/9.png?t=1.2'],
])('%s is fetched as %s', (url, versioned) => {
  ResVersionManager.resVersionData = { 'assets/a.png': 7 };
  globalThis._gameCfg_ = { version: '1.2' } as GameCfg;
  expect(new Md5VersionControl((path) => ResVersionManager.resVersionData?.[path]).getVirtualUrl(url)).toBe(versioned);
});

let unloaded: string[];
let giveBack: () => void;
beforeEach(() => {
  giveBack = clock.takeOver();
  forgetInstances();
  unloaded = [];
  vi.spyOn(resources, 'release').mockImplementation((file) => void unloaded.push(file));
  const file = (name: string) => [name, { kind: 'json', url: name }] as const;
  const [a, b] = [['a1', 'a2', 'a3', 'a4', 'a5'], ['b1']];
  resources.addConfig({ files: Object.fromEntries([...a, ...b].map(file)), groups: { a, b }, pictures: {} });
});
afterEach(() => {
  vi.restoreAllMocks();
  giveBack();
});

const frames = (count: number) => {
  for (let done = 0; done < count; done++) App.TimerManager.onEnterFrame();
  return unloaded.splice(0).join(' ');
};

test('groups are unloaded one after the other, two files a frame', () => {
  App.ResourceUtils.destroyGroup('a');
  App.ResourceUtils.destroyGroup('b');
  expect(frames(1)).toBe('a1 a2');
  App.ResourceUtils.destroyGroup('a');
  expect([frames(1), frames(1), frames(1), frames(5)]).toEqual(['a1 a2', 'a3 a4', 'a5 b1', '']);
  expect(App.TimerManager.count()).toBe(0);
});

test('a group that is wanted again in time keeps the rest of its files', () => {
  App.ResourceUtils.addCommGroupsRef(['a']);
  App.ResourceUtils.removeCommGroupsRef(['a', 'b']);
  expect(frames(1)).toBe('a1 a2');
  App.ResourceUtils.addCommGroupsRef(['a']);
  expect(frames(5)).toBe('');
});
