import { registerClass } from '#engine/classes.ts';
import { App } from '#framework/App.ts';
import { BuildId } from '#framework/ids/BuildId.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ResourceConst } from '#framework/ids/ResourceConst.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { getResourcesStr } from '../../text/amounts.ts';
import { getItemCount } from '../held.ts';
import './GetReItemRender.ts';
import type { GetResourceSkin } from './GetResourceSkin.ts';
import { waysTo } from './resourceWays.ts';

const { WOOD, STONE, IRON, FOOD, SILVER } = ResourceConst;

/** Bar, resource, and how much of it the warehouse holds. */
const stocks = [
  ['wood', WOOD, 'stoWood'],
  ['rock', STONE, 'stoStone'],
  ['iron', IRON, 'stoIron'],
  ['food', FOOD, 'stoFood'],
  ['silver', SILVER, 'stoSilver'],
] as const;

/** All ways to more of a resource that the player lacks. */
export class GetResourceView extends viewOf<typeof GetResourceSkin>('GetResourceSkin') {
  protected override childrenCreated(): void {
    this.tabs.onSelectHandler = (resource) => this.changeTab(resource);
  }

  override open(resource: number = WOOD): void {
    super.open();
    this.changeTab(resource);
  }

  override updateByModel(): void {
    this.changeTab(this.tabs.getCurView());
  }

  changeTab(resource: number): void {
    this.tabs.openSeclect(resource);
    this.list.refreshList(waysTo(resource));
    const warehouse = App.ControllerManager.getControllerModel(ControllerConst.Build)?.getBuildDataById(
      BuildId.WAREHOUSE,
    );
    for (const [bar, id, limit] of stocks) {
      const owned = getItemCount(id);
      Object.assign(this[bar], { maximum: warehouse?.[limit] || owned, value: owned, label: getResourcesStr(owned) });
    }
  }
}

registerClass('GetResourceView', GetResourceView);
