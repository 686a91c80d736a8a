import { curtain } from '#engine/display/Curtain.ts';
import type { Group } from '#engine/display/Group.ts';
import { Component, type NoClash, withSkin } from '#engine/layout/Component.ts';
import type { LayoutNode, PartsOf } from '#engine/layout/node.ts';
import { App } from '../App.ts';
import type { AskedOf, BaseController, FunctionId, ModuleFunction } from '../BaseController.ts';
import type { BaseModel } from '../BaseModel.ts';
import type { Notice } from '../Notice.ts';

/**
 * Base of all screens. The view manager makes them, calls `open` each time they are asked for, and `close` when they go.
 * `viewOf` gives a screen the parts of its layout:
 *
 *     export class BagMainView extends viewOf(BagMainSkin)<PackController> {
 *       protected override childrenCreated(): void {
 *         this.sellBtn.on('tap', this.sell, this);
 *       }
 *
 *       override open(category: PackCategory): void {
 *         super.open();
 *         this.show(category);
 *       }
 *     }
 */
// biome-ignore lint/suspicious/noExplicitAny: a view that does not say whose it is
export class BaseUiView<Controller extends BaseController = BaseController<any>> extends Component {
  readonly controller: Controller;
  /** What the view is put into: a layer, or a group of the view that holds it. Only the view manager changes it. */
  myParent: Group;
  /** Resources of this view alone, and those that it shares with others. */
  protected _resGroup: string | undefined;
  protected _commGroups: readonly string[] = [];
  /** Shared groups that this view keeps loaded. */
  #held: readonly string[] = [];
  #isOpen = false;

  constructor(controller: Controller, parent: Group) {
    super();
    this.controller = controller;
    this.myParent = parent;
    this.width = '100%';
    this.height = '100%';
  }

  topView(): void {
    this.myParent.add(this);
  }

  bottomView(): void {
    this.myParent.add(this, 0);
  }

  /** `release_` and a word for the screen, or the id of its event. The build gives the group the pictures named here. */
  setResGp(group: string): void {
    this._resGroup = group;
  }

  setCommGroups(groups: readonly string[]): void {
    this._commGroups = groups;
  }

  applyFunc<Type extends ModuleFunction = ModuleFunction>(
    id: FunctionId<Type>,
    ...args: Parameters<Type>
  ): ReturnType<Type> | undefined {
    return this.controller.applyFunc(id, ...args);
  }

  applyControllerFunc<Id extends number, Type extends ModuleFunction = ModuleFunction>(
    module: Id,
    id: AskedOf<Id, Type>,
    ...args: Parameters<Type>
  ): ReturnType<Type> | undefined {
    return this.controller.applyControllerFunc(module, id, ...args);
  }

  addToParent(): void {
    if (this.parent === this.myParent) return;
    curtain.drop('screen');
    this.myParent.add(this);
  }

  initData(): void {}

  /**
   * For long lists of what is known without asking: draws what will most likely show first while the player still looks at his
   * city, in steps of a few milliseconds. A list hears of other entries only on the stage: `refreshDataSource` tells it.
   */
  *drawAhead(): Generator<void> {}

  /** Also called when the view is asked for while it is open. */
  // biome-ignore lint/suspicious/noExplicitAny: each view says what it takes
  open(..._args: any[]): void {
    this.#isOpen = true;
    if (this._resGroup) App.ResourceUtils.cancelDesGroup(this._resGroup);
    const fresh = this._commGroups.filter((group) => !this.#held.includes(group));
    this.#held = [...this.#held, ...fresh];
    App.ResourceUtils.addCommGroupsRef(fresh);
  }

  /** Whoever leaves this screen loses what he has begun: the back key does what its close sign does, and no banner leads away. */
  get holdsPlayer(): boolean {
    return false;
  }

  isShow(): boolean {
    return this.#isOpen;
  }

  // biome-ignore lint/suspicious/noExplicitAny: each view says what it takes
  close(..._args: any[]): void {
    this.#isOpen = false;
    App.NewGuideManager?.showCloseGuideByStep();
  }

  /** The view is not kept for another time: gives up its resources. */
  destory(): void {
    if (this._resGroup) App.ResourceUtils.destroy(this._resGroup);
    App.ResourceUtils.removeCommGroupsRef(this.#held);
    this.#held = [];
  }

  setVisible(visible: boolean): void {
    this.visible = visible;
  }

  /**
   * Asks again for what the view asks for as it opens, and for the tab that shows: it has stayed open through a reconnect, and
   * all models are new, or something was refused.
   */
  dataReloaded(): void {}

  /** The window has another size, and all sizes are worked out anew: what the view has measured once is measured again. */
  windowResized(): void {}

  /** Something in a model has changed whose list of views names this one; the notice says what. */
  updateByModel(_model: BaseModel, _notice?: Notice, ..._details: unknown[]): void {}
}

/** The base of a screen with that layout, whose named parts are its members, and with the controller that owns it. */
export const viewOf = <Layout extends LayoutNode>(skin: Layout) =>
  withSkin(BaseUiView, skin) as unknown as new <Controller extends BaseController = BaseUiView['controller']>(
    controller: Controller,
    parent: Group,
  ) => BaseUiView<Controller> & NoClash<PartsOf<Layout>, BaseUiView>;
