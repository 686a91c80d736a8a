import { registerClass } from '#engine/classes.ts';
import { App } from '#framework/App.ts';
import { SceneConsts } from '#framework/ids/SceneConsts.ts';
import { ViewMapUtils } from '#framework/ViewMapUtils.ts';
import type { ViewId } from '#framework/view/Screens.ts';
import { BaseButton } from '../buttons/BaseButton.ts';
import { CommonDlg } from '../dialogs/CommonDlg.ts';
import { ShowUtils } from './ShowUtils.ts';
import { isSystemOpen, whyClosed } from './whyClosed.ts';

/** A screen that no row of a table names, and the system (`SystemId`) with which it opens. */
export type SystemScreen = readonly [system: number, view: ViewId];

/**
 * The button of an empty page or window. With `to` or `play` it leads there, and is only there while the lord may go there. A
 * window closes, for it would lie over that screen.
 */
export class LeadButton extends BaseButton {
  /** `ViewMapingIndex` */
  to: number | undefined;
  play: SystemScreen | undefined;

  constructor() {
    super();
    this.on('added', this.showIfOpen, this);
    this.on('tap', this.lead, this);
  }

  showIfOpen(): void {
    const { play, to } = this;
    if (play) this.visible = isSystemOpen(play[0], false);
    if (to !== undefined) this.visible = whyClosed(to, ViewMapUtils.getViewMap(to), false) === undefined;
    // Until he has reached his city, a new lord would lose his lesson there.
    if (play || to !== undefined) this.visible &&= App.SceneManager.getCurrScene() !== SceneConsts.GUIDECHAPTER;
  }

  private lead(): void {
    const { play, to } = this;
    if (!play && to === undefined) return;
    let holder = this.parent;
    while (holder && !(holder instanceof CommonDlg)) holder = holder.parent;
    holder?.onClickClose();
    if (play) App.ViewManager.open(play[1]);
    else if (to !== undefined) ShowUtils.jumpToDlg(to);
  }
}

registerClass('LeadButton', LeadButton);
