/*
 * Puts item icons on the stage in their various forms: single ones in many states, pooled ones
 * spread over shared layers, a list of rewards and lines of gains. Each exported function is a
 * picture of its own and expects an empty stage. All but the gains begin with the two grounds,
 * which must be added first to lie behind the icons. Amounts and flags mostly follow from an
 * item's index, so a picture comes out the same every time.
 */
import { ItemConfig } from '#common/items/ItemConfig.ts';
import { ItemShow } from '#common/items/ItemShow.ts';
import { CommIconRender } from '#common/items/icons/CommIconRender.ts';
import { EquipIconBase } from '#common/items/icons/EquipIconBase.ts';
import { IconItemGroup } from '#common/items/icons/IconItemGroup.ts';
import { ItemIconBase } from '#common/items/icons/ItemIconBase.ts';
import { ItemIconView } from '#common/items/icons/ItemIconView.ts';
import { CommonListBase } from '#common/lists/CommonListBase.ts';
import { Fill } from '#engine/display/Fill.ts';
import { Group } from '#engine/display/Group.ts';

/** Silk on the left, dark ground on the right: icons stand on both. */
function grounds(stage: Group): void {
  // Only the left 320 are painted; on the right the stage's own background shows.
  stage.add(Object.assign(new Fill('#efdcb4'), { width: 320, height: '100%' } as const));
}

/** The icons in their states, and in all their sizes. */
export function icons(stage: Group): void {
  grounds(stage);
  // The width is set only when one is given, so that other icons keep the size they have by
  // themselves.
  const add = (x: number, y: number, width?: number) => {
    const icon = stage.add(new ItemIconBase());
    Object.assign(icon, { x, y, ...(width && { width }) });
    return icon;
  };
  // The same set is drawn twice, 320 apart, once for each ground.
  for (const left of [20, 340]) {
    [30201, 30001, 30002, 31009].forEach((id, at) => {
      // Two to a line: index 3 lands at left + 140 and 160 from the top.
      const icon = add(left + (at % 2) * 140, 20 + Math.floor(at / 2) * 140);
      icon.update({ id, c: 12_345 });
      icon.showName(true);
    });
    const cream = add(left, 300);
    cream.update({ id: 30104, c: 5 }, true, false, true);
    cream.showName(true);
    const backed = add(left + 150, 300);
    backed.update({ id: 30506, c: 5 }, true);
    backed.showBg(true);
    [84, 72, 60, 48].forEach((width, at) => {
      const icon = add(left + at * 76, 450, width);
      icon.update({ id: 30204, c: 120 });
    });
    const chosen = add(left, 550);
    chosen.update({ id: 36005, c: 40 });
    chosen.showLeftIcon(true);
    chosen.selected(true);
    const hero = stage.add(new ItemIconView());
    hero.update(20001);
    Object.assign(hero, { x: left + 150, y: 550 });
    // This icon gets its name, picture and quality directly, not an item's id as the others do.
    const gear = stage.add(new EquipIconBase());
    gear.update({ name: 'Ash Spear', icon: 'icon/spear', quality: 6, sl: 12, isProtected: true });
    gear.showName();
    Object.assign(gear, { x: left, y: 690 });
    const fresh = stage.add(new ItemIconView());
    fresh.update(30203, 3);
    fresh.isNew = true;
    Object.assign(fresh, { x: left + 150, y: 690 });
  }
}

/** A row of the bag, 5,000 of it would cost no more. */
export function pooledIcons(stage: Group): void {
  grounds(stage);
  // All icons share these four groups, one above the other in the order they are added. The cast
  // is needed because map() returns an array of unknown length, while addTo() is given exactly
  // four.
  const layers = [0, 1, 2, 3].map(() => stage.add(new Group())) as [Group, Group, Group, Group];
  [30001, 30104, 30201, 31009, 30506].forEach((id, at) => {
    const icon = new IconItemGroup();
    icon.addTo(...layers);
    icon.setPosition(20 + at * 122, 40);
    // Amounts grow from 1 to 10,000, so each length of number is seen once; the second and the
    // fourth icon are new.
    icon.setData({ item: { id, c: 10 ** at }, isNew: at % 2 === 1 });
  });
}

/** One of each kind of thing, with red dots and ticks. */
export function rewardList(stage: Group): void {
  grounds(stage);
  const list = new CommonListBase({
    render: CommIconRender,
    tileLayout: true,
    itemWidth: 124,
    itemHeight: 138,
    horizontalGap: 0,
    verticalGap: 0,
  });
  // The width of 620 holds five tiles of 124, so the sixteen ids take four rows, 552 high in all.
  const holder = stage.add(Object.assign(new Group(), { x: 10, y: 20, width: 620, height: 900 }));
  holder.add(list);
  list.open();
  const ids = [
    2, 16, 30016, 30506, 31009, 20005, 40001, 50001, 60001, 70001, 80011, 81001, 82021, 90001, 110001, 36005,
  ];
  // With five to a row, the remainder by 5 is the column: red dots stand in the second, ticks in
  // the third. From the ninth item on, hideEff is set, so both cases are in one picture. Names of
  // more than 12 characters get a colour flag, shorter ones none.
  list.refreshList(
    ids.map((id, at) => ({
      item: { id, c: at + 1 },
      showNum: true,
      showName: true,
      showLeftIcon: true,
      rtRed: at % 5 === 1,
      cTick: at % 5 === 2,
      hideEff: at > 7,
      uid: undefined,
      color: ItemConfig.getItemName(id).length > 12 ? true : undefined,
    })),
  );
}

/** What the player got, on its way up. */
export function gains(stage: Group): void {
  // The lines stand 70 apart, from 300 down to 510. Icon and name are set by separate calls, so
  // both need the same id and amount.
  [30201, 31009, 2, 36005].forEach((id, at) => {
    const line = stage.add(Object.assign(new ItemShow(), { x: 320, y: 300 + at * 70 }));
    line.setIconView(id, 12_345);
    line.setText('0xffe27a', ItemConfig.getItemName(id), 12_345);
  });
}
