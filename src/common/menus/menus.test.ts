import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { clock } from '#engine/clock.ts';
import type { SelectSortBtn } from './SelectSortBtn.ts';
import '#engine/controls/register.ts';
import { Label } from '#engine/display/Label.ts';
import type { Part } from '#engine/display/Part.ts';
import { Stage } from '#engine/display/Stage.ts';
import { toStage } from '#engine/input/touch.ts';
import { Log } from '#engine/Log.ts';
import '#engine/layout/register.ts';
import { ItemRenderer } from '#engine/scroll/ItemRenderer.ts';
import '#engine/scroll/register.ts';
import { App } from '#framework/App.ts';
import { GridPanelView } from '../grids/GridPanelView.ts';
import { FlowMenu } from './FlowMenu.ts';
import type { FlowMenuItem } from './FlowMenuItem.ts';
import { SelectSortView } from './SelectSortView.ts';

let stage: Stage;
let undo: (() => void)[];
beforeEach(() => {
  stage = new Stage();
  undo = [clock.takeOver(), Log.listen(() => undefined)];
  App.localStrings = { 3309: '{0}', 3310: '<u>{0}</u>' };
});
afterEach(() => {
  stage.removeAll();
  for (const each of undo) each();
});

function tap(part: Part): void {
  const { x, y } = toStage(part, part.width / 2, part.height / 2);
  stage.touches.begin(x, y);
  stage.touches.end(x, y);
}

test('a menu grows upwards and marks what was tapped', () => {
  const clickCallBack = vi.fn();
  const dataList = ['Power', 'Load', 'Level'];
  const looks = { width: 300, height: 400, dafaultSelect: 0, clickCallBack };
  const menu = stage.add(new FlowMenu({ ...looks, menuType: 0, dataList }));
  const items = menu.children as readonly FlowMenuItem[];
  const chosen = () => items.map(({ selectedImg }) => selectedImg.visible);
  expect([items.map(({ y, height }) => 400 - y - height), chosen()]).toEqual([
    [20, 90, 160],
    [true, false, false],
  ]);
  tap(items[2] as Part);
  tap(items[2] as Part);
  expect([chosen(), clickCallBack.mock.calls]).toEqual([
    [false, false, true],
    [[2], [2]],
  ]);
  menu.close();
  expect(menu.children.length).toBe(0);
});

test('entries for gear have an arrow of a scale, or none', () => {
  const dataList = [['Quality', 0], ['Level']] as const;
  const looks = { width: 300, height: 400, dafaultSelect: 9, clickCallBack: () => undefined };
  const menu = stage.add(new FlowMenu({ ...looks, menuType: 2, dataList }));
  const arrows = () =>
    (menu.children as readonly FlowMenuItem[]).map(({ iconImg }) => iconImg.visible && iconImg.scaleY);
  expect(arrows()).toEqual([0, false]);
  menu.refreshData([-1]);
  expect(arrows()).toEqual([-1, false]);
});

test('a choice marks its entry and tells it', () => {
  const callbackFunc = vi.fn();
  const view = stage.add(Object.assign(new SelectSortView(), { width: 300 }));
  view.updataView({ names: ['7 days', '<u>For ever</u>'], selectIdx: 0, showType: 1, callbackFunc });
  const rows = () => [0, 1].map((index) => view.btnDataGrp.rowAt(index) as SelectSortBtn);
  tap(rows()[1] as Part);
  expect(rows().map((row) => [row.nameLab.text, row.lightImg.visible, row.gouGrp.visible])).toEqual([
    ['7 days', false, false],
    ['For ever', true, false],
  ]);
  expect(callbackFunc.mock.calls).toEqual([[1]]);
});

class Cell extends ItemRenderer<string> {
  private readonly words = this.add(new Label());
  protected override dataChanged(): void {
    this.words.text = this.data;
  }
}

test('a grid is as large as its cells, and empty when it comes back', () => {
  const tapped = vi.fn();
  const sized = (options: object, count: number) => {
    const grid = stage.add(new GridPanelView<string>({ itemRenderer: Cell, _handler: tapped, ...options }));
    grid.updateList(Array.from({ length: count }, (_, index) => `no ${index}`));
    return grid;
  };
  const grid = sized({ itemWidth: 120, itemHeight: 140, horizontalGap: 30 }, 9);
  expect([grid.width, grid.height, sized({ colCnt: 1, itemHeight: 140, verticalGap: 50 }, 3).height]).toEqual([
    570, 420, 520,
  ]);
  expect([sized({}, 0).height, grid.rowAt(5)?.x, grid.rowAt(5)?.y]).toEqual([0, 150, 140]);
  stage.add(grid);
  tap(grid.rowAt(5) as Part);
  expect(tapped.mock.calls).toEqual([['no 5', 5]]);
  grid.removeFromParent();
  expect(stage.add(grid).items).toEqual([]);
});
