import { registerClass } from '#engine/classes.ts';
import { formatStock } from '../../text/numbers.ts';
import type { ThingRow } from '../ItemRow.ts';
import type { NameColour } from './nameColour.ts';
import { showDetail } from './showDetail.ts';
import { ThingIcon } from './ThingIcon.ts';

/** The row of a buff; with a count where it is one of several. */
interface Buff extends ThingRow {
  readonly c?: number;
}

/** An effect that lasts for a time. A tap shows what it is. */
export class BuffIconBase extends ThingIcon {
  data: Buff | undefined;

  constructor() {
    super();
    this.on('removed', () => this.selected(false));
  }

  setData(buff: Buff): void {
    this.update(buff);
  }

  update(buff: Buff, hidesGlow = false, colour?: NameColour): void {
    this.data = buff;
    this.showThing(buff, colour, hidesGlow);
    this.write('count', buff.c ? formatStock(buff.c) : '');
  }

  protected override tapped(): void {
    if (!this.data) return;
    this.playTap();
    showDetail(this.data.id);
  }

  showName(isShown = false): void {
    this.foot.visible = isShown;
  }

  showNum(isShown = false): void {
    this.setWordsVisible('count', isShown);
  }

  selected(isSelected = false): void {
    this.show('chosen', isSelected);
  }
}

registerClass('BuffIconBase', BuffIconBase);
