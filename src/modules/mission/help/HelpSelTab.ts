import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { HelpSelTabSkin } from './HelpSelTabSkin.ts';

interface HelpTab {
  readonly system: number;
  readonly name: string;
  readonly selected: boolean;
}

/** By `system`. */
const icons = ['palace', 'helmet', 'banner', 'swords', 'chat'];

/** One system of the game, at the head of the help. */
export class HelpSelTab extends rowOf(HelpSelTabSkin)<HelpTab> {
  protected override dataChanged(): void {
    const { system, name, selected } = this.data;
    this.iconImg.source = `icon/${icons[system - 1] ?? 'research'}`;
    this.tabImg.source = selected ? 'ui/panel-chosen' : 'ui/panel-dark';
    this.nameLb.look = selected ? 'c x b' : 'c x b night';
    this.nameLb.markup = App.tr(selected ? 7543 : 7544, name);
  }
}
