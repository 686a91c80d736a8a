import { ItemConfig } from '../../../src/common/items/ItemConfig.ts';
import { ItemShow } from '../../../src/common/items/ItemShow.ts';
import { CommIconRender } from '../../../src/common/items/icons/CommIconRender.ts';
import { EquipIconBase } from '../../../src/common/items/icons/EquipIconBase.ts';
import { IconItemGroup } from '../../../src/common/items/icons/IconItemGroup.ts';
import { ItemIconBase } from '../../../src/common/items/icons/ItemIconBase.ts';
import { ItemIconView } from '../../../src/common/items/icons/ItemIconView.ts';
import { CommonListBase } from '../../../src/common/lists/CommonListBase.ts';
import { Fill } from '../../../src/engine/display/Fill.ts';
import { Group } from '../../../src/engine/display/Group.ts';
import { App } from '../../../src/framework/App.ts';
import { ControllerConst } from '../../../src/framework/ids/ControllerConst.ts';
import { ViewConst } from '../../../src/framework/ids/ViewConst.ts';

/** Silk on the left, dark ground on the right: icons stand on both. */
function grounds(stage: Group): void {
  stage.add(Object.assign(new Fill('#efdcb4'), { width: 320, height: '100%' } as const));
}

/** The icons in their states, and in all their sizes. */
export function icons(stage: Group): void {
  grounds(stage);
  const add = (x: number, y: number, width?: number) => {
    const icon = stage.add(new ItemIconBase());
    Object.assign(icon, { x, y, ...(width && { width }) });
    return icon;
  };
  for (const left of [20, 340]) {
    [30201, 30001, 30002, 31009].forEach((id, at) => {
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
  const layers = [0, 1, 2, 3].map(() => stage.add(new Group())) as [Group, Group, Group, Group];
  [30001, 30104, 30201, 31009, 30506].forEach((id, at) => {
    const icon = new IconItemGroup();
    icon.addTo(...layers);
    icon.setPosition(20 + at * 122, 40);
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
  const holder = stage.add(Object.assign(new Group(), { x: 10, y: 20, width: 620, height: 900 }));
  holder.add(list);
  list.open();
  const ids = [
    2, 16, 30016, 30506, 31009, 20005, 40001, 50001, 60001, 70001, 80011, 81001, 82021, 90001, 110001, 36005,
  ];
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

const open =
  (view: number, ...args: unknown[]) =>
  () =>
    void App.ViewManager.open(view, ...args);

export const itemDetail = open(ViewConst.ItemDetailView, 31009);
export const itemInBag = open(ViewConst.ItemDetailView, 30001, true);
export const buffDetail = open(ViewConst.ItemDetailView, 50001);
export const wish = open(ViewConst.SelectItemDetail, { id: 30002, pos: 1, state: true });

/** A bag with one of each second item, and a warehouse that is half full. */
function bag(): void {
  const item = Object.keys(ItemConfig.base).flatMap((id, at) => (at % 2 ? [] : [{ id: Number(id), c: at + 1 }]));
  App.ControllerManager.getControllerModel(ControllerConst.Pack)?.doLoadData({ item });
}

export function getResource(): void {
  bag();
  App.ViewManager.open(ViewConst.GetResource, 4);
}

export function useOrBuy(): void {
  bag();
  App.ViewManager.open(ViewConst.ItemListUse, [30401, 30402, 30403], () => undefined);
}

const recipes = {
  31501: { compound: '31001:5', cost: '2:100', tips: 'Three seals make a stone.' },
  31502: { compound: '30999:5', cost: '2:100' },
  31503: { jump: 36, tips: 'It can’t be made. Look for it in the shop.' },
};
const compose = (keyObj: object) => () => {
  bag();
  App.ViewManager.open(ViewConst.ItemComposeView, { keyObj, callback: () => undefined });
};
export const composeItem = compose(recipes);
export const composeNothing = compose({ 31503: recipes[31503] });

const ten = [2, 30016, 30506, 31009, 30201, 40001, 36005, 30002, 110001, 7].map((id, at) => ({
  item: { id, c: at + 1 },
}));
const cells = ten.map((cell) => ({ ...cell, showNum: true, showName: true, color: true }));
const tokenData = { costID: 30001, costNum: 10 };

export const revealTen = open(ViewConst.CommGetRewardView, {
  awardItems: ten,
  tokenData,
  tipLb: 'Three more rounds bring a hero',
});
export const revealOne = open(ViewConst.CommGetRewardView, { awardItems: ten.slice(3, 4), viewLayout: 1 });
export const revealThree = open(ViewConst.CommGetRewardView, { awardItems: ten.slice(0, 3), viewLayout: 1 });
export const rewards = open(ViewConst.RewardShowView, {
  topLab: 'In this box is one of these things. Nobody knows which, not even the man who packed it.',
  botLab: 'Opened at once',
  renderData: cells,
});
export const fewRewards = open(ViewConst.RewardShowView, {
  renderData: cells.slice(0, 2),
  btnData: { label: 'Claim' },
});
export const shipCargo = open(ViewConst.RewardDetailView, {
  list: cells.slice(0, 5),
  title: 'The Ship',
  handler: () => undefined,
});
export const records = open(ViewConst.CommGetRecordView, {
  itemDataList: Array.from({ length: 20 }, (_, at) => ({
    itemList: ten.map(({ item }) => item).slice(0, 1 + (at % 7)),
    leftTip: `Rank ${at + 1}`,
    rightTip: '2 d 04 h',
  })),
});

/** What the player got, on its way up. */
export function gains(stage: Group): void {
  [30201, 31009, 2, 36005].forEach((id, at) => {
    const line = stage.add(Object.assign(new ItemShow(), { x: 320, y: 300 + at * 70 }));
    line.setIconView(id, 12_345);
    line.setText('0xffe27a', ItemConfig.getItemName(id), 12_345);
  });
}
