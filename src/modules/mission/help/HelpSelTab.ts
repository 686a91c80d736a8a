import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { HelpSelTabSkin } from './HelpSelTabSkin.ts';

/** One system of the game, at the left side of the help. */
export class HelpSelTab extends rowOf(HelpSelTabSkin)<{ readonly name: string; readonly selected: boolean }> {
  protected override dataChanged(): void {
    const { name, selected } = this.data;
    this.tabImg.source = selected ? 'ui/panel-chosen' : 'ui/panel-dark';
    this.nameLb.look = selected ? 'c b' : 'c b night muted';
    this.nameLb.markup = App.tr(selected ? 7543 : 7544, name);
  }
}
