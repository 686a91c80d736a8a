import { assign } from '#engine/assign.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ResourceConst } from '#framework/ids/ResourceConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { formatStock } from '../../text/numbers.ts';
import { getItemCount } from '../held.ts';
import { GetResourceSkin } from './GetResourceSkin.ts';
import { waysTo } from './resourceWays.ts';

const { WOOD, STONE, IRON, FOOD, SILVER } = ResourceConst;

/** Each bar with its resource. */
const stocks = [
  ['wood', WOOD],
  ['rock', STONE],
  ['iron', IRON],
  ['food', FOOD],
  ['silver', SILVER],
] as const;

/** What stands above and below the list. */
const around = 160 + 38;
/** From one row to the next. */
const rowStep = 104;
/** Rows that fit. */
const mostRows = 5;

/** All ways to more of a resource that the player lacks. */
export class GetResourceView extends viewOf(GetResourceSkin) {
  protected override childrenCreated(): void {
    this.tabs.onSelectHandler = (resource) => this.changeTab(resource);
  }

  override open(resource: number = WOOD): void {
    super.open();
    // As high as the longest list: the window stays where it is when the tab changes.
    const rows = Math.max(...stocks.map(([, id]) => waysTo(id).length));
    this.dlg.dlgHeight = around + Math.min(mostRows, rows) * rowStep;
    this.changeTab(resource);
  }

  override updateByModel(): void {
    this.changeTab(this.tabs.getCurView());
  }

  changeTab(resource: number): void {
    this.tabs.openSeclect(resource);
    this.list.refreshList(waysTo(resource));
    const city = modelOf(ControllerConst.Build);
    for (const [bar, id] of stocks) {
      const owned = getItemCount(id);
      assign(this[bar], {
        maximum: city?.getResStora(id) || owned,
        value: owned,
        label: formatStock(owned),
      });
    }
  }
}
