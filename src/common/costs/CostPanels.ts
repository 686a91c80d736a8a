import { assign } from '#engine/assign.ts';
import { registerClass } from '#engine/classes.ts';
import { Cost } from '#engine/controls/Cost.ts';
import { Group } from '#engine/display/Group.ts';
import { getMore } from '../items/getMore.ts';
import { formatStock } from '../text/numbers.ts';
import { costOf } from './costOf.ts';
import { ownedText } from './costText.ts';
import { hearGains } from './hearGains.ts';

const gap = 12;

type PanelCost = readonly [id: number, amount: number, except?: string];

/**
 * Up to four costs side by side, each with what the player owns. What is lacking is red, and a tap on it leads to where
 * there is more.
 */
export class CostPanels extends Group {
  /** The panels share its whole width, instead of being as wide as the usual four. */
  fills = false;
  /** For dark ground. */
  night = false;
  private costs: readonly PanelCost[] = [];
  private readonly panels: Cost[] = [];

  constructor() {
    super();
    this.flow = 'row';
    this.gap = gap;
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
    const width = this.fills ? (this.width - gap * (this.costs.length - 1)) / this.costs.length : undefined;
    while (this.panels.length < this.costs.length) this.panels.push(this.newPanel(this.panels.length));
    for (const [index, panel] of this.panels.entries()) {
      const cost = this.costs[index];
      panel.visible = cost !== undefined;
      if (!cost) continue;
      const [id, amount, except] = cost;
      const { owned, ...told } = costOf(id, amount, except);
      assign(panel, { ...told, have: ownedText(amount, owned, formatStock) });
      if (width) panel.width = width;
    }
  }

  private newPanel(index: number): Cost {
    return this.add(assign(new Cost(), { night: this.night })).on('tap', () => getMore(this.costs[index]?.[0] ?? 0));
  }
}

registerClass('CostPanels', CostPanels);
