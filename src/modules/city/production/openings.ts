import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ProResolveCategroy } from '#framework/ids/ProResolveCategroy.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { loadedModel } from '#tests/support/models.ts';
import type { Openings } from '#tools/gallery/openings.ts';
import type { ProductionTaskVo } from './messages.ts';
import { ProductionConfig } from './ProductionConfig.ts';
import { ProCategory, ProShopCategroy } from './ProductionConst.ts';
import type { Selection } from './refunds.ts';
import { ownedThings } from './resolving/ownedThings.ts';

const { ProductionView, ProductResloveMainView, ProductShopView } = ViewConst;
const { equip, book, artifact, armor, feather, godsuit, devices } = ProResolveCategroy;

const queues: ProductionTaskVo[] = [
  { id: 1, tid: 30, num: 3, cd: 0 },
  { id: 2, tid: 59, num: 20, cd: 4000 },
  { id: 3, tid: 4, num: 50, cd: -1 },
];
const atWork = (records: ProductionTaskVo[]) => (): [number, number] => {
  ProductionConfig.getWorkshop()?.updateProductQueues(records);
  return [ProductionView, ProCategory.proIng];
};

/** The first `count` stacks of a category, each as a whole. */
const chosen = (category: ProResolveCategroy, count: number): [Selection, ProResolveCategroy] => [
  new Map(
    ownedThings(category)
      .slice(0, count)
      .map(({ uid, num }) => [uid, num]),
  ),
  category,
];

export const openings: Openings = {
  ProductionMainView: [],
  'ProductionMainView.teams': atWork(queues),
  'ProductionMainView.idle': atWork([]),
  'ProductionMainView.items': [ProductResloveMainView],
  ...Object.fromEntries(
    Object.entries({ equip, book, artifact, armor, feather, godsuit, devices }).map(([name, category]) => [
      `ProductionMainView.${name}`,
      [ProductResloveMainView, category],
    ]),
  ),
  'ProductionMainView.noRegalia'() {
    const regalia = loadedModel(ControllerConst.Godsuit);
    regalia.gsVoObj = {};
    regalia.updateData({ ws: {} });
    return [ProductResloveMainView, godsuit];
  },
  'ProductionMainView.chosen': {
    args: [ProductResloveMainView, equip],
    after() {
      const { owned } = App.ViewManager.getOpenView(ProductResloveMainView) ?? {};
      for (const piece of owned?.listData.slice(-7) ?? []) owned?.onSelect?.(piece as never, 0);
    },
  },
  ...Object.fromEntries(
    Object.entries(ProShopCategroy).map(([name, category]) => [
      `ProductionMainView.${name}Shop`,
      [ProductShopView, category],
    ]),
  ),
  'ProductionMainView.bought'() {
    const workshop = ProductionConfig.getWorkshop();
    workshop?.refreshBuyNum(workshop.shopIds.slice(0, 4));
    return [ProductShopView];
  },
  ProductInfoView: [59],
  'ProductInfoView.gear': [30],
  ProductSelectItemView: [{ uid: 30_201, showHasNum: 120, clickFun: () => undefined }],
  ProductionResolveView: () => chosen(ProResolveCategroy.item, 3),
  'ProductionResolveView.gear': () => chosen(equip, 12),
  'ProductionResolveView.books': () => chosen(book, 12),
  'ProductionResolveView.wings': () => chosen(feather, 2),
  'ProductionResolveView.regalia': () => chosen(godsuit, 2),
  ProductionScreenView() {
    const model = modelOf(ControllerConst.Production);
    model?.initScreenData();
    for (const button of [1003, 1004, 2002, 3001]) model?.getScreenBtnDataByKey(equip, button, true, true);
    return [equip];
  },
  'ProductionScreenView.books': [book],
  'ProductionScreenView.relics': [artifact],
  'ProductionScreenView.items': [ProResolveCategroy.item],
};
