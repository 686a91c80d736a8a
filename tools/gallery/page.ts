/// <reference types="vite/client" />
/** The page on which the gallery draws layouts: the widgets alone, without login or server. */
import '../../src/engine/layout/register.ts';
import '../../src/engine/controls/register.ts';
import '../../src/engine/scroll/register.ts';
import '../../src/framework/start/services.ts';
import '../../src/common/register.ts';
import { Fill } from '../../src/engine/display/Fill.ts';
import { stage } from '../../src/engine/display/Stage.ts';
import { Log } from '../../src/engine/Log.ts';
import { Component } from '../../src/engine/layout/Component.ts';
import type { LayoutNode } from '../../src/engine/layout/node.ts';
import { addSkins } from '../../src/engine/layout/skins.ts';
import { resources } from '../../src/engine/resource/ResourceManager.ts';
import { App } from '../../src/framework/App.ts';

type Skins = Record<string, LayoutNode>;
const samples = import.meta.glob<Skins>('./samples/*Skin.ts', { eager: true });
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
async function show(skinName: string): Promise<void> {
  stage.removeAll();
  const cover = Object.assign(new Fill('#0f1c24'), { width: '100%', height: '100%' } as const);
  const screen = Object.assign(new Component(), { skinName, width: '100%', height: '100%' } as const);
  stage.add(cover);
  stage.add(screen);
  await resources.idle();
  await frames(3);
}

async function start(): Promise<void> {
  const canvas = document.createElement('canvas');
  document.body.append(canvas);
  await stage.show(canvas);
  const load = async (url: string) => (await fetch(url)).json();
  resources.addConfig(await load('/resource/default.res.json'), '/resource/');
  App.localStrings = Object.assign({}, ...Object.values(texts));
  for (const module of [...Object.values(skins), ...Object.values(samples)]) addSkins(module);
  await resources.loadFonts();
  const names = Object.values(samples).flatMap((module) => Object.keys(module));
  Object.assign(globalThis, { gallery: { show, names } });
}

start().catch((error) => Log.error('The gallery could not start:', error));
