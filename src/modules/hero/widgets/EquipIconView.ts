import type { NameColour } from '#common/items/icons/nameColour.ts';
import { ThingIcon } from '#common/items/icons/ThingIcon.ts';

interface Looks {
  readonly name?: string;
  readonly nameColor?: NameColour;
  readonly icon?: string;
  readonly frame?: string;
  /** Its level, and how often it was refined. */
  readonly lvTxt?: string;
  readonly rLvTxt?: string;
  /** Picture of its set. */
  readonly sIcon?: string;
  readonly showLock?: boolean;
  readonly showNew?: boolean;
  readonly isPiece?: boolean;
  /** With the name below it. */
  readonly showMore?: boolean;
}

/** An icon of gear that is told every picture and word, for screens that have no record of the piece. */
export class EquipIconView extends ThingIcon {
  private handler: (() => unknown) | undefined;

  set looks({ name, nameColor, icon, frame, lvTxt, rLvTxt, sIcon, showLock, showNew, isPiece, showMore }: Looks) {
    this.showThing({ name: name ?? '', icon: icon ?? '' }, nameColor);
    if (frame) this.show('frame', frame);
    this.show('sort', sIcon);
    this.show('lock', showLock);
    this.show('fresh', showNew);
    this.show('shard', isPiece);
    this.write('count', lvTxt);
    this.write('level', rLvTxt);
    this.foot.visible = showMore ?? true;
  }

  setItemHandler<Parameter>(handler: (parameter: Parameter) => unknown, owner: unknown, parameter: Parameter): void {
    this.handler = () => handler.call(owner, parameter);
  }

  protected override tapped(): void {
    this.handler?.();
  }
}
