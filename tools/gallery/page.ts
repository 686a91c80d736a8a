/// <reference types="vite/client" />
/** The page on which the gallery draws layouts and screens: the client with its tables, without login or server. */
import '../../src/engine/layout/register.ts';
import '../../src/engine/controls/register.ts';
import '../../src/engine/scroll/register.ts';
import '../../src/framework/start/services.ts';
import '../../src/common/register.ts';
import { PlatformAdapter } from '../../src/boot/platform/PlatformAdapter.ts';
import { clock } from '../../src/engine/clock.ts';
import { Fill } from '../../src/engine/display/Fill.ts';
import type { Group } from '../../src/engine/display/Group.ts';
import { stage } from '../../src/engine/display/Stage.ts';
import { Log } from '../../src/engine/Log.ts';
import { Component } from '../../src/engine/layout/Component.ts';
import type { LayoutNode } from '../../src/engine/layout/node.ts';
import { addSkins } from '../../src/engine/layout/skins.ts';
import { resources } from '../../src/engine/resource/ResourceManager.ts';
import { Tween } from '../../src/engine/tween/Tween.ts';
import { App } from '../../src/framework/App.ts';
import { LayerManager } from '../../src/framework/scene/LayerManager.ts';
import { content } from '../../src/framework/start/content.ts';
import { initConfig } from '../../src/framework/start/initConfig.ts';
import { initModule } from '../../src/framework/start/initModule.ts';
import { configs } from '../../src/modules/configs.ts';
import { modules } from '../../src/modules/modules.ts';

type Skins = Record<string, LayoutNode>;
const samples = import.meta.glob<Skins>('./samples/*Skin.ts', { eager: true });
/** What needs more than a layout: lists with entries, and screens, which `App.ViewManager` opens. */
const scenes: Record<string, (stage: Group) => void> = Object.assign(
  {},
  ...Object.values(import.meta.glob<object>('./samples/*Scenes.ts', { eager: true })),
);
const skins = import.meta.glob<Skins>('../../src/{common,modules}/**/*Skin.ts', { eager: true });
const texts = import.meta.glob<Record<string, string>>('../../resource/texts/texts/*.json', {
  eager: true,
  import: 'default',
});

const frames = (count: number) =>
  new Promise<void>((done) => {
    const next = (left: number) => (left === 0 ? done() : requestAnimationFrame(() => next(left - 1)));
    next(count);
  });

/** Lays a screen over the cover that separates it from what lies below. */
async function show(name: string): Promise<void> {
  App.ViewManager.closeAll();
  Tween.resumeAll();
  stage.removeAll();
  stage.add(Object.assign(new Fill('#0f1c24'), { width: '100%', height: '100%' } as const));
  for (const layer of Object.values(LayerManager)) {
    // Some views don't close.
    layer.removeAll();
    stage.add(layer);
  }
  const fill = scenes[name];
  if (fill) fill(stage);
  else stage.add(Object.assign(new Component(), { skinName: name, width: '100%', height: '100%' } as const));
  await frames(20);
  await resources.idle();
  await frames(3);
}

async function start(): Promise<void> {
  const canvas = document.createElement('canvas');
  document.body.append(canvas);
  await stage.show(canvas);
  const load = async (url: string) => (await fetch(url)).json();
  resources.addConfig(await load('/resource/default.res.json'), '/resource/');
  globalThis.platform = new PlatformAdapter();
  Object.assign(content, { configs, modules });
  await initConfig();
  App.localStrings = Object.assign({}, ...Object.values(texts));
  for (const module of [...Object.values(skins), ...Object.values(samples)]) addSkins(module);
  await resources.loadFonts();
  initModule();
  App.readyNotify = true;
  clock.onFrame(() => App.TimerManager.onEnterFrame());
  const names = [...Object.values(samples).flatMap((module) => Object.keys(module)), ...Object.keys(scenes)];
  Object.assign(globalThis, { gallery: { show, names } });
}

start().catch((error) => Log.error('The gallery could not start:', error));
