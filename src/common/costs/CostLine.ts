import { assign } from '#engine/assign.ts';
import { registerClass } from '#engine/classes.ts';
import { Group } from '#engine/display/Group.ts';
import { Image } from '#engine/display/Image.ts';
import { Label } from '#engine/display/Label.ts';
import { getMore } from '../items/getMore.ts';
import { formatCount } from '../text/numbers.ts';
import { costOf } from './costOf.ts';
import { ownedText } from './costText.ts';
import { hearGains } from './hearGains.ts';

/** One cost in a line, with what the player owns. If that is too little it is red, and a tap leads to where there is more. */
export class CostLine extends Group {
  private id = 0;
  private amount = 0;
  /** On dark ground. */
  private ground = '';
  private readonly icon = this.add(assign(new Image(), { width: 36 }));
  private readonly need = this.add(new Label('', 'h'));
  private readonly have = this.add(new Label('', 's muted'));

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
    const { icon, owned, lacking } = costOf(this.id, this.amount);
    this.touchEnabled = lacking;
    this.icon.source = icon;
    this.need.text = `${formatCount(this.amount)}${lacking ? ',' : ''}`;
    this.need.look = `${this.ground} h${lacking ? ' bad' : ''}`;
    this.have.look = `${this.ground} s muted`;
    this.have.text = ownedText(this.amount, owned);
  }
}

registerClass('CostLine', CostLine);
