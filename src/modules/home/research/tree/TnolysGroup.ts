import { assign } from '#engine/assign.ts';
import { Group } from '#engine/display/Group.ts';
import { Image } from '#engine/display/Image.ts';
import { ItemRenderer } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOfResearch } from '../modelOfResearch.ts';
import type { ScienceRow } from '../ScienceConfig.ts';
import { links, middles, rowSize } from './links.ts';
import { TnolyView } from './TnolyView.ts';

/** A row of a tree, and how many studies stand in the next one. */
export interface TreeRow {
  readonly list: readonly ScienceRow[];
  readonly nxt: number;
}

const open = (science: ScienceRow) => {
  const isRunning = modelOfResearch().getFinishTnoly()?.id === science.id;
  App.ViewManager.open(isRunning ? ViewConst.TnolySpeedView : ViewConst.TnolyResearchView, science);
};

export class TnolysGroup extends ItemRenderer<TreeRow> {
  private readonly lines = this.add(new Group());
  private readonly nodes: TnolyView[] = [];

  constructor() {
    super();
    assign<TnolysGroup>(this, rowSize);
  }

  pictureAt = (at: number): Image | undefined => this.nodes[at]?.frameImg;

  protected override dataChanged(): void {
    const { list, nxt } = this.data;
    while (this.nodes.length > list.length) this.nodes.pop()?.destroy();
    while (this.nodes.length < list.length) this.nodes.push(this.add(new TnolyView({ tapped: open })));
    const unlocked = list.map((science, index) => this.showNode(index, science));
    for (const line of [...this.lines.children]) line.destroy();
    for (const [index, place] of links(list.length, nxt).entries()) {
      const isLit = list.length === nxt ? unlocked[index] : unlocked.every(Boolean);
      this.lines.add(assign(new Image(`ui/link-${isLit ? 'on' : 'off'}`), place));
    }
  }

  private showNode(index: number, science: ScienceRow): boolean {
    const node = this.nodes[index] as TnolyView;
    const count = this.data.list.length;
    const status = modelOfResearch().getTnolyStatus(science.id);
    node.width = count === 4 ? 136 : 156;
    node.left = (middles[count]?.[index] ?? 0) - node.width / 2;
    node.setTnolyTreeData(science, status);
    return status.unlock;
  }
}
