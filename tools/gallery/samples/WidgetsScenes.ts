/*
 * Fills a stage with live widgets and drives them through their own methods, to show states that a
 * skin alone cannot give. `filling` stretches a screen over the stage and returns it, so that a
 * scene can take the named parts out of it. One scene works on the parts of the widgets skin, the
 * other starts from an empty page and adds costs, progress, menus and a skip button to its `dlg`.
 */
import { CostLine } from '#common/costs/CostLine.ts';
import { CostPanels } from '#common/costs/CostPanels.ts';
import { SectorProgress } from '#common/grids/SectorProgress.ts';
import { ComProgressBar } from '#common/look/ComProgressBar.ts';
import { FlowMenu } from '#common/menus/FlowMenu.ts';
import { SelectSortView } from '#common/menus/SelectSortView.ts';
import { SkipBtn } from '#common/menus/SkipBtn.ts';
import { BtnTabIconType } from '#common/tabs/TabRecord.ts';
import type { Group } from '#engine/display/Group.ts';
import { Image } from '#engine/display/Image.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { ResourceConst } from '#framework/ids/ResourceConst.ts';
import { lordRecord } from '#tests/support/models.ts';
import type { EmptyPageSkin } from './EmptyPageSkin.ts';
import type { WidgetsSampleSkin } from './WidgetsSampleSkin.ts';

const { WOOD, STONE, IRON, COIN } = ResourceConst;

class Widgets extends withSkin<typeof WidgetsSampleSkin>()(Component, 'WidgetsSampleSkin') {}
class Page extends withSkin<typeof EmptyPageSkin>()(Component, 'EmptyPageSkin') {}

/**
 * Returns the screen with its own type, which lets callers destructure the parts of its skin.
 */
function filling<Screen extends Component>(stage: Group, screen: Screen): Screen {
  Object.assign(screen, { width: '100%', height: '100%' });
  return stage.add(screen);
}

export function widgets(stage: Group): void {
  const { tabs, kinds, claim } = filling(stage, new Widgets());
  tabs.openSeclect(1);
  tabs.updateBtnRedPoint(0, 3, 2);
  tabs.updateBtnRedPoint(3, 1);
  kinds.openSeclect(0);
  // `kinds` has three tabs in its skin, and indices 0 to 2 give each of them an icon. Another name
  // there needs another line here.
  kinds.updateBtnIcon(0, BtnTabIconType.WAR);
  kinds.updateBtnIcon(1, BtnTabIconType.ECONOMY);
  kinds.updateBtnIcon(2, BtnTabIconType.LOCK);
  claim.playBtnGetEffect();
}

export function costsAndMenus(stage: Group): void {
  const avatarInfo = lordRecord();
  // Changes the record in place, before any of the widgets below is made. Nothing below is handed
  // the record.
  Object.assign(avatarInfo, { w: 1_860_000, st: 954, i: 720_000 });
  const { dlg } = filling(stage, new Page());
  // Sets the place first, then adds the part and returns it with its own type. So `show`,
  // `updataView` and the like can follow in the same statement, on a part that is already in the
  // page.
  const put = <Kind extends Parameters<Group['add']>[0]>(part: Kind, place: object) =>
    dlg.add(Object.assign(part, place));

  put(new CostPanels(), { left: 38, top: 112 }).show([
    [WOOD, 48_000],
    [STONE, 32_000],
    [IRON, 720_000],
    [COIN, 12_345_678],
  ]);
  put(new CostLine(), { left: 38, top: 196, width: 276 }).show(WOOD, 1200);
  put(new CostLine(), { left: 326, top: 196, width: 276 }).show(COIN, 1200);
  put(new ComProgressBar(), { left: 38, top: 250, width: 276, value: 64 });
  // `entries()` yields index and percentage: 75 has index 2, so its medal stands at 326 + 2 * 70 =
  // 466. The sector is added after the medal and so lies over it.
  for (const [at, percent] of [0, 20, 75, 100].entries()) {
    put(new Image('ui/medal-red'), { left: 326 + at * 70, top: 240, width: 64 });
    put(new SectorProgress({ r: 30 }), { left: 308 + at * 70, top: 222 }).setProgress(percent);
  }

  const choices = { names: ['7 days', '30 days', 'For ever'], selectIdx: 1, callbackFunc: () => undefined };
  put(new SelectSortView(), { left: 38, top: 330, width: 276 }).updataView(choices);
  put(new SelectSortView(), { left: 326, top: 330, width: 276 }).updataView({ ...choices, showType: 1 });

  // Shared by the three menus, which differ only in `menuType` and `dataList`. The width of 188
  // also places the second one: 38 + 188 = 226.
  const looks = { width: 188, height: 300, dafaultSelect: 0, clickCallBack: () => undefined };
  const names = ['Power', 'Load', 'Level'];
  put(new FlowMenu({ ...looks, menuType: 0, dataList: names }), { left: 38, top: 560 });
  put(new FlowMenu({ ...looks, menuType: 1, dataList: names }), { left: 226, top: 560 });
  // Unlike the plain names above, each item is a tuple, whose number may be 1, -1 or absent.
  const gear = [['Quality', 1], ['Level', -1], ['Kind']] as const;
  put(new FlowMenu({ ...looks, menuType: 2, dataList: gear }), { left: 388, top: 720 });

  put(new SkipBtn(), { left: 38, top: 900 }).data = {
    text: "Skip battles <font color='0x96e3ae'>always</font>",
    isShow: true,
  };
}
