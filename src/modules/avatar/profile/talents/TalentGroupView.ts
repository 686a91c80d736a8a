import { assign } from '#engine/assign.ts';
import { Group } from '#engine/display/Group.ts';
import { ItemRenderer } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { TalentShowRow } from '../config/rows.ts';
import { linksBelow, middles } from './links.ts';
import { TalentView } from './TalentView.ts';

/** A row of a tree. */
export interface TalentRowData {
  readonly list: readonly TalentShowRow[];
  /** Talents in the next row; 0 for none. */
  readonly nxt: number;
  /** The page. */
  readonly idx: number;
}

const leafWidth = 138;

export class TalentGroupView extends ItemRenderer<TalentRowData> {
  private readonly lines = this.add(assign(new Group(), { left: 0, top: 0, width: 564, height: 160 }));
  private leaves: TalentView[] = [];

  constructor() {
    super();
    this.width = 564;
    this.height = 156;
  }

  protected override dataChanged(): void {
    const { list, nxt, idx } = this.data;
    const player = modelOf(ControllerConst.Avatar);
    if (!player) return;
    for (const surplus of this.leaves.splice(list.length)) surplus.destroy();
    while (this.leaves.length < list.length) this.leaves.push(this.add(new TalentView((talent) => this.open(talent))));
    const states = list.map(({ talentid }) => player.getTalentStatus(talentid, idx));
    for (const [at, leaf] of this.leaves.entries()) {
      leaf.left = (middles[list.length]?.[at] ?? 0) - leafWidth / 2;
      const [talent, status] = [list[at], states[at]];
      if (talent && status) leaf.setData(talent, status);
    }
    for (const old of [...this.lines.children]) old.destroy();
    const unlocked = states.map(({ unlock }) => unlock);
    for (const line of linksBelow(unlocked, nxt)) this.lines.add(line);
  }

  private open({ talentid }: TalentShowRow): void {
    App.ViewManager.open(ViewConst.TalentDetailView, { talentid, pagIdx: this.data.idx });
  }
}
