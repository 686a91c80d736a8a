import { registerClass } from '#engine/classes.ts';
import { ViewMapUtils } from '#framework/ViewMapUtils.ts';
import { BaseButton } from '../buttons/BaseButton.ts';
import { ShowUtils } from './ShowUtils.ts';
import { whyClosed } from './whyClosed.ts';

/** The button of an empty page. With `to` it leads to that screen, and is only there while the lord may go there. */
export class LeadButton extends BaseButton {
  /** `ViewMapingIndex` */
  to: number | undefined;

  constructor() {
    super();
    this.on('added', () => {
      if (this.to !== undefined)
        this.visible = whyClosed(this.to, ViewMapUtils.getViewMap(this.to), false) === undefined;
    });
    this.on('tap', () => this.to !== undefined && ShowUtils.jumpToDlg(this.to));
  }
}

registerClass('LeadButton', LeadButton);
