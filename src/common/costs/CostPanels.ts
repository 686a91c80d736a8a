import { assign } from '#engine/assign.ts';
import { registerClass } from '#engine/classes.ts';
import { Cost } from '#engine/controls/Cost.ts';
import { Group } from '#engine/display/Group.ts';
import { getMore } from '../items/getMore.ts';
import { costOf } from './costOf.ts';
import { hearGains } from './hearGains.ts';

type PanelCost = readonly [id: number, amount: number, except?: string];

/**
 * Up to four costs side by side, each with what the player owns. What is lacking is red, and a tap on it leads to where
 * there is more.
 */
export class CostPanels extends Group {
  private costs: readonly PanelCost[] = [];
  private readonly panels: Cost[] = [];

  constructor() {
    super();
    this.flow = 'row';
    this.gap = 12;
    hearGains(this, () => this.refresh());
  }

  get enough(): boolean {
    return this.costs.every(([id, amount]) => !costOf(id, amount).lacking);
  }

  show(costs: readonly PanelCost[]): void {
    this.costs = costs;
    this.refresh();
  }

  /** The player has gained or spent something. */
  refresh(): void {
    while (this.panels.length < this.costs.length) this.panels.push(this.newPanel(this.panels.length));
    for (const [index, panel] of this.panels.entries()) {
      const cost = this.costs[index];
      panel.visible = cost !== undefined;
      if (!cost) continue;
      const [id, amount, except] = cost;
      assign(panel, costOf(id, amount, undefined, except));
    }
  }

  private newPanel(index: number): Cost {
    return this.add(new Cost()).on('tap', () => getMore(this.costs[index]?.[0] ?? 0));
  }
}

registerClass('CostPanels', CostPanels);
