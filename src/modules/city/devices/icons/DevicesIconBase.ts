import { registerClass } from '#engine/classes.ts';
import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { StarredIcon } from '#modules/equip/widgets/StarredIcon.ts';
import { DevicesConfig } from '../DevicesConfig.ts';
import type { SlotState } from '../DevicesModel.ts';

export interface DeviceCell extends SlotState {
  readonly clicked?: (cell: DeviceCell) => unknown;
  /** As large as a slot of the yard. */
  readonly isBigBg?: boolean;
  /** False: it does not glow. */
  readonly isEff?: boolean;
  readonly isRedDot?: number;
  /** Its mere presence, even as false, leaves the taps to the list. */
  readonly isEnabled?: boolean;
}

const [smallSide, largeSide] = [96, 144];

/** A device with its name, or a slot that is empty or locked. */
export class DevicesIconBase extends StarredIcon {
  protected override readonly glowOf = DevicesConfig.getEffByQuality;
  private cell: DeviceCell = {};

  constructor() {
    super();
    this.showName(true);
  }

  set data(cell: DeviceCell) {
    this.cell = cell;
    const { vo, pos = 0, isLock = false, isBigBg = false, isEff = true, isRedDot = 0 } = cell;
    const { name = '', quality = 0, icon, bigicon } = vo?.conf ?? {};
    const isLarge = isBigBg || !vo;
    this.mostSide = isBigBg ? largeSide : smallSide;
    const [title, colour] = vo ? [isBigBg && vo.lv > 0 ? `${name} +${vo.lv}` : name] : this.invite(pos, isLock);
    this.showThing({ name: title, quality, icon: isBigBg ? bigicon : icon }, colour, isBigBg || !isEff);
    const frame = isLarge ? DevicesConfig.getBigFrameByQuality(quality) : DevicesConfig.getFrameByQuality(quality);
    this.show('frame', vo ? frame : isLock ? 'ui/slot-free' : 'ui/slot-empty');
    this.show('mark', vo ? '' : isLock ? 'ui/sign-plus' : 'icon/lock');
    this.show('plate', isBigBg);
    this.showLevel(isBigBg ? 0 : vo?.lv);
    this.showStar(vo?.slv);
    this.setRedDot(isRedDot);
  }

  /** What an empty slot says, and a locked one. */
  private invite = (slot: number, isOpen: boolean): [text: string, colour: string] =>
    isOpen ? [App.tr('放入器械'), '#96e3ae'] : [App.tr(21180, DevicesConfig.getBuildUpLv(slot) ?? ''), '#ff9a80'];

  showName(isShown = false): void {
    this.foot.visible = isShown;
  }

  protected override tapped(): void {
    const { clicked, vo } = this.cell;
    if (!clicked && ('isEnabled' in this.cell || !vo)) return;
    this.playTap();
    if (clicked) clicked(this.cell);
    else App.ViewManager.open(ViewConst.DevicesDetailView, { vo });
  }
}

registerClass('DevicesIconBase', DevicesIconBase);
