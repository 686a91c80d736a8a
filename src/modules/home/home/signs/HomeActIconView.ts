import { PopupSign, type SignInfo } from '#common/bars/RoundSign.ts';
import type { PlateInfo } from '#common/bars/StatePlate.ts';
import type { Group } from '#engine/display/Group.ts';
import { stage } from '#engine/display/Stage.ts';
import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { HomeActIconSkin } from './HomeActIconSkin.ts';

/** More scrolls. The sixth row is cut, and shows that there are others. */
const mostHeight = 850;
const edges = 42;

/** All that has a sign over the city or the world, behind “All”. */
export class HomeActIconView extends viewOf(HomeActIconSkin) {
  override open(): void {
    super.open();
    this.refresh();
  }

  /** The bar calls it when its own signs have changed. */
  refresh(): void {
    const bar = App.ViewManager.getOpenView(ViewConst.HomeHead);
    if (!bar) return;
    this.showPlates(bar.hiddenPlates());
    this.fill(this.passingGrp, bar.passingSigns());
    this.fill(this.lastingGrp, bar.lastingSigns());
    const { height } = this.scroller.contents;
    this.dlg.dlgHeight = Math.min(height + edges, mostHeight, stage.height - 200);
  }

  /** The way that a tap chose leads on from the map, not from here. */
  private leaving<Info extends SignInfo | PlateInfo>(info: Info): Info {
    const open = () => {
      App.ViewManager.closeView(this);
      info.open();
    };
    return { ...info, open };
  }

  private showPlates(plates: readonly PlateInfo[]): void {
    this.platesGp.visible = plates.length > 0;
    this.plateGrp.show(plates.map((plate) => this.leaving(plate)));
  }

  private fill(group: Group, signs: readonly SignInfo[]): void {
    if (group.parent) group.parent.visible = signs.length > 0;
    const old = group.children as readonly PopupSign[];
    for (const [at, sign] of signs.entries()) (old[at] ?? group.add(new PopupSign())).show(this.leaving(sign));
    for (const sign of old.slice(signs.length)) sign.destroy();
  }
}
