/// <reference types="vite/client" />
/** Runs within the client and shows what the gallery asks for. Time and drawing stand still in between. */
import '../../src/main.ts';
import { clock } from '#engine/clock.ts';
import { Fill } from '#engine/display/Fill.ts';
import { Group } from '#engine/display/Group.ts';
import { fadeTime } from '#engine/display/Image.ts';
import { stage } from '#engine/display/Stage.ts';
import { Component } from '#engine/layout/Component.ts';
import type { LayoutNode } from '#engine/layout/node.ts';
import { resources } from '#engine/resource/ResourceManager.ts';
import { Tween } from '#engine/tween/Tween.ts';
import { App } from '#framework/App.ts';
import { SceneConsts } from '#framework/ids/SceneConsts.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { later } from '#framework/later.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import { scenes } from './openings.ts';
import { remember } from './remember.ts';
import { textFaults } from './textFaults.ts';
import { allViews, knowEventPages, type Opening, openView, viewNamed } from './views.ts';

/** Layouts can be drawn before they have a screen. */
const layouts: Readonly<Record<string, LayoutNode>> = Object.assign(
  {},
  ...Object.values(import.meta.glob<object>('../../src/{common,modules}/**/*Skin.ts', { eager: true })),
);

const { UI_Main, UI_Popup, UI_Tips, UI_Tips_Top } = LayerManager;
const pictures = new Map<string, () => void>();

function board(): Group {
  const group = new Group();
  Object.assign(group, { width: '100%', height: '100%', touchEnabled: true });
  group.add(Object.assign(new Fill('#0f1c24'), { width: '100%', height: '100%' } as const));
  return UI_Main.add(group);
}

/** Lets replies arrive, and so many milliseconds of the game pass. */
async function wait(milliseconds: number): Promise<void> {
  const latest = performance.now() + 3 * milliseconds;
  for (let time = 0; time < milliseconds; time += 50) {
    // On a busy machine a reply takes its time; one that never comes holds up only this picture.
    do await new Promise((done) => setTimeout(done, 5));
    while (App.MessageCenter.awaitsAnyReply() && performance.now() < latest);
    clock.advance(50);
  }
}

const addView = (opening: Opening) => {
  pictures.set(opening.name, () => openView(opening));
  return opening.name;
};

const sceneChanged = async () => {
  while (App.SceneManager.isChanging) await wait(50);
};

/** Only pictures of the world begin there: others would have it behind them after one of these. */
async function leaveWorld(name: string): Promise<void> {
  if (App.SceneManager.getCurrScene() !== SceneConsts.WORLD || name.startsWith('WorldBase')) return;
  App.ViewManager.getOpenView(ViewConst.HomeBottom)?.enterCity();
  await sceneChanged();
}

/** Views that come up over any picture when the server has news. */
const unasked = ['ScoreFly', 'WorldRedBorder', 'BossWarn', 'HornScrolling'] as const;

const everyView = allViews();
let restore = () => {};

const gallery = {
  /** Before the login, which runs five times as fast then. */
  hold(): void {
    clock.takeOver(Date.now());
    const run = setInterval(() => clock.advance(50), 10);
    gallery.ready = () => {
      clearInterval(run);
      knowEventPages();
      restore = remember();
    };
  },
  ready: () => {},

  /** Names of the pictures that a name stands for: of a view, a scene or a layout. */
  find(name: string): string[] {
    const [scene, skin] = [scenes[name], layouts[name]];
    if (scene) pictures.set(name, () => scene(board()));
    else if (skin) {
      const whole = { skin, width: '100%', height: '100%' } as const;
      pictures.set(name, () => board().add(Object.assign(new Component(), whole)));
    } else return viewNamed(name).map(addView);
    return [name];
  },

  /** The name of the next picture of all views, until there is none. */
  next(): string | undefined {
    const { value } = everyView.next();
    return value && addView(value);
  },

  async show(name: string, isForTexts = false): Promise<void> {
    App.ViewManager.closeScenceUi();
    Tween.resumeAll();
    // Some views don't close.
    for (const layer of [UI_Main, UI_Popup, UI_Tips, UI_Tips_Top]) layer.removeAll();
    // Looking for a page may have opened others.
    later.Toast?.closeAllTips();
    // A new lord's tutorial would stand before each.
    LayerManager.GUIDE.visible = name.startsWith('Guide');
    await leaveWorld(name);
    restore();
    await wait(50);
    pictures.get(name)?.();
    if (App.SceneManager.isChanging) {
      // The first picture of the world only leads there: what it puts on the map would go with the old scene.
      await sceneChanged();
      pictures.get(name)?.();
    }
    // Celebrations show all they have after a second.
    await wait(1100);
    for (const news of unasked) if (!name.startsWith(news)) App.ViewManager.close(ViewConst[news]);
    // Time runs faster here than at the server, which then refuses what the client believes to be due.
    later.Toast?.closeAllTips();
    if (isForTexts) return stage.settle();
    resources.reloadShown();
    // An animation asks for its pictures only when its file has come, a list when its rows are laid out.
    do {
      stage.settle();
      await resources.idle();
      await new Promise((done) => setTimeout(done));
    } while (resources.isBusy);
    clock.advance(fadeTime);
    stage.draw();
  },

  textFaults: () => textFaults(stage),
};

Object.assign(globalThis, { gallery });
