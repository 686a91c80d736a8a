import type { BaseButton } from '#common/buttons/BaseButton.ts';
import { FlowMenu } from '#common/menus/FlowMenu.ts';
import { assign } from '#engine/assign.ts';
import type { Group } from '#engine/display/Group.ts';
import { App } from '#framework/App.ts';
import { HeroKind } from '#framework/ids/HeroKind.ts';
import { HeroSortType } from '../hero/HeroConst.ts';
import { heroKinds } from './heroWindow.ts';

/** Each entry has a value and the id of its word. */
type Entries<Value> = readonly (readonly [value: Value, word: number])[];

interface HeroWindow {
  readonly sortBtn: BaseButton;
  readonly kindBtn: BaseButton;
  readonly sortGp: Group;
  readonly kindGp: Group;
  readonly dimGp: Group;
}

/** One of the two: its button bears the entry that is chosen. */
class Menu<Value> {
  value: Value | undefined;
  private menu: FlowMenu | undefined;

  constructor(
    private readonly name: number,
    private readonly button: BaseButton,
    readonly holder: Group,
  ) {}

  /** Chooses the first entry. */
  fill(entries: Entries<Value>, changed: () => void): void {
    const choose = (index: number) => {
      const [value, word = 0] = entries[index] ?? [];
      this.value = value;
      this.button.label = App.tr(10133, App.tr(this.name), App.tr(word));
    };
    const { width } = assign(this.holder, { height: 38 + 70 * entries.length });
    this.menu?.destroy();
    this.menu = new FlowMenu({
      menuType: 0,
      dafaultSelect: 0,
      width,
      height: this.holder.height,
      dataList: entries.map(([, word]) => App.tr(word)),
      clickCallBack(index) {
        choose(index);
        changed();
      },
    });
    this.holder.add(this.menu);
    choose(0);
  }
}

/** The menus of a `heroWindow`: the order of the heroes, and their troops. One at most is open. */
export class HeroMenus {
  private readonly order: Menu<HeroSortType>;
  private readonly kinds: Menu<HeroKind>;

  constructor(
    private readonly view: HeroWindow,
    private readonly changed: () => void,
  ) {
    const { sortBtn, kindBtn, sortGp, kindGp, dimGp } = view;
    this.order = new Menu(7026, sortBtn, sortGp);
    this.kinds = new Menu(7027, kindBtn, kindGp);
    sortBtn.on('tap', () => this.show(sortGp));
    kindBtn.on('tap', () => this.show(kindGp));
    dimGp.on('tap', () => this.show());
  }

  get sort(): HeroSortType {
    return this.order.value ?? HeroSortType.combat;
  }

  get kind(): HeroKind {
    return this.kinds.value ?? HeroKind.All;
  }

  fill(orders: Entries<HeroSortType>, kinds: Entries<HeroKind> = heroKinds): void {
    const changed = () => {
      this.show();
      this.changed();
    };
    this.order.fill(orders, changed);
    this.kinds.fill(kinds, changed);
    this.show();
  }

  /** Without a menu's group both are hidden. */
  show(shown?: Group): void {
    this.view.dimGp.visible = shown !== undefined;
    for (const { holder } of [this.order, this.kinds]) holder.visible = holder === shown;
  }
}
