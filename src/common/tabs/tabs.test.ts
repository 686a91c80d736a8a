import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { clock } from '#engine/clock.ts';
import '#engine/controls/register.ts';
import { Stage } from '#engine/display/Stage.ts';
import { toStage } from '#engine/input/touch.ts';
import { Log } from '#engine/Log.ts';
import '#engine/layout/register.ts';
import { App } from '#framework/App.ts';
import { GuideConst } from '#framework/ids/GuideConst.ts';
import '#framework/start/services.ts';
import { ListDirection } from '../lists/ListDirection.ts';
import { UIUtils } from '../look/UIUtils.ts';
import type { BtnTab } from './BtnTab.ts';
import { ButtonList } from './ButtonList.ts';
import { TabType } from './TabType.ts';

let stage: Stage;
let undo: (() => void)[];
beforeEach(() => {
  stage = new Stage();
  undo = [clock.takeOver(), Log.listen(() => undefined)];
});
afterEach(() => {
  stage.removeAll();
  vi.restoreAllMocks();
  for (const each of undo) each();
});

const tabOf = (bar: ButtonList, index: number) => bar.list.rowAt(index) as BtnTab;
function tap(bar: ButtonList, index: number): void {
  const { x, y } = toStage(tabOf(bar, index), 20, 20);
  stage.touches.begin(x, y);
  stage.touches.end(x, y);
}
const marked = (bar: ButtonList) => bar.dataArray.filter(({ selected }) => selected).map(({ view }) => view);

test('a tap moves the mark only if the screen accepts it', () => {
  const asked: number[] = [];
  const bar = stage.add(
    UIUtils.getButtonList(['Wares', 'Honour', 'Night'], [11, 12, 13], (key) => {
      asked.push(key);
      if (key !== 13) bar.openSeclect(key);
    }),
  );
  const changes = vi.fn();
  bar.on('change', changes);
  bar.openSeclect(11);
  for (const index of [2, 1, 1]) tap(bar, index);
  expect([asked, marked(bar), bar.getCurView(), bar.selectedIndex]).toEqual([[13, 12, 12], [12], 12, 1]);
  expect(changes).toHaveBeenCalledTimes(1);
});

test('a bar that opens views has one of them open', () => {
  const open = new Set<number>([99]);
  vi.spyOn(App.ViewManager, 'isOpen').mockImplementation((id) => open.has(id));
  vi.spyOn(App.ViewManager, 'close').mockImplementation((id) => void open.delete(id));
  vi.spyOn(App.ViewManager, 'open').mockImplementation((id) => void open.add(id) as undefined);
  const bar = stage.add(new ButtonList(['Members', 'Ranks'], [21, 22]));
  bar.openSeclectView(21);
  tap(bar, 1);
  bar.openSeclectView(404);
  expect([[...open], marked(bar)]).toEqual([[99, 22], [22]]);
  bar.release();
  expect([...open]).toEqual([99]);
  bar.openSeclect(21);
  bar.release();
  expect([...open]).toEqual([99]);
});

test('tabs share the width; hidden ones leave it to the others', () => {
  const bar = stage.add(Object.assign(new ButtonList(['A', 'B', 'C']), { width: 572 }));
  const widths = () => bar.list.items.map((_, index) => tabOf(bar, index).width);
  expect(widths()).toEqual([189, 189, 189]);
  const hidden = bar.getItemByView(1);
  if (hidden) hidden.isShow = false;
  bar.updateBtnSelected();
  expect([widths(), tabOf(bar, 1).lbName.text]).toEqual([[285, 285], 'C']);
  bar.setBtnWdith(120);
  expect([widths(), bar.width]).toEqual([[120, 120], 242]);
});

test('dots and badges', () => {
  const bar = stage.add(new ButtonList(['A', 'B'], [5, 6]));
  const dot = () => tabOf(bar, 1).redGrp.value;
  const shown = [[3], [3, 2], [12, 2], [0, 2]].map(([count = 0, type]) => {
    bar.updateBtnRedPoint(6, count, type);
    return dot();
  });
  expect(shown).toEqual([true, 3, '9+', false]);
});

test('tabs at the side of a page stand below each other', () => {
  const style = { tabType: TabType.SECTAB, itemW: 140, itemH: 66, gap: 9 };
  const bar = stage.add(new ButtonList(['A', 'B', 'C'], [1, 2, 3], undefined, style));
  bar.init(undefined, ListDirection.vertical);
  expect([bar.width, bar.height, tabOf(bar, 2).y]).toEqual([140, 216, 150]);
});

test('the tutorial finds tabs by their names, as long as they are there', () => {
  const targets = new Set<number>();
  const setNewGuideFinger = (_part: unknown, finger: number) => targets.add(finger);
  const setNewGuideFingerDel = (_part: unknown, finger: number) => targets.delete(finger);
  vi.spyOn(App, 'NewGuideManager', 'get').mockReturnValue({ setNewGuideFinger, setNewGuideFingerDel } as never);
  App.localStrings = { 10018: 'Drills', 5512: 'Daily' };
  const bar = stage.add(new ButtonList(['Gear', 'Drills'], [31, 32]));
  stage.settle();
  expect([...targets]).toEqual([GuideConst.hero_exercise_tab]);
  bar.removeFromParent();
  expect(targets.size).toBe(0);
});
