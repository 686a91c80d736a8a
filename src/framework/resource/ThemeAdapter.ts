import type { LayoutNode } from '#engine/layout/node.ts';
import { addSkins, skinNames } from '#engine/layout/skins.ts';
import { resources } from '#engine/resource/ResourceManager.ts';
import { App } from '../App.ts';

/** Brings the layouts that all screens share, which the build has put into one file. */
export class ThemeAdapter {
  /** Rejects when the file can't be loaded. Layouts that are there already are taken as they are. */
  async getTheme(): Promise<void> {
    if (skinNames().length > 0) return;
    const url = `${App.gameCfg.resURL}resource/gameUi.json`;
    addSkins(await resources.loader.loadJson<Record<string, LayoutNode>>(url));
  }
}
