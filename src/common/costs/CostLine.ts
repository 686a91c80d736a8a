import { assign } from '#engine/assign.ts';
import { registerClass } from '#engine/classes.ts';
import { Group } from '#engine/display/Group.ts';
import { Image } from '#engine/display/Image.ts';
import { Label } from '#engine/display/Label.ts';
import { getMore } from '../items/getMore.ts';
import { formatCount } from '../text/numbers.ts';
import { costOf } from './costOf.ts';
import { hearGains } from './hearGains.ts';

/** What the player owns of one cost, and the cost. If that is too little it is red, and a tap leads to where there is more. */
export class CostLine extends Group {
  private id = 0;
  private amount = 0;
  /** On dark ground. */
  private ground = '';
  private readonly icon = this.add(assign(new Image(), { width: 36 }));
  private readonly amounts = this.add(assign(new Group(), { flow: 'row', cross: 'center' } as const));
  private readonly have = this.amounts.add(new Label());
  private readonly need = this.amounts.add(new Label());

  constructor() {
    super();
    this.flow = 'row';
    this.gap = 8;
    this.align = 'center';
    this.cross = 'center';
    this.on('tap', () => getMore(this.id));
    hearGains(this, () => this.refresh());
  }

  set night(isNight: boolean) {
    this.ground = isNight ? 'night' : '';
    this.refresh();
  }

  get enough(): boolean {
    return !costOf(this.id, this.amount).lacking;
  }

  show(id: number, amount: number): void {
    this.id = id;
    this.amount = amount;
    this.refresh();
  }

  /** The player has gained or spent something. */
  refresh(): void {
    const { icon, have, lacking } = costOf(this.id, this.amount);
    this.touchEnabled = lacking;
    this.icon.source = icon;
    assign(this.have, { text: `${have}/`, look: `${this.ground} ${lacking ? 'h bad' : 's muted'}` });
    assign(this.need, { text: formatCount(this.amount), look: `${this.ground} h` });
  }
}

registerClass('CostLine', CostLine);
