import { ShowUtils } from '#common/jumps/ShowUtils.ts';
import { commonList } from '#common/lists/nodes.ts';
import { button } from '#common/nodes.ts';
import { TipsConfig } from '#common/tips/TipsConfig.ts';
import { footButtons, footer } from '#engine/layout/furniture/feet.ts';
import { hall, onFloor, quietHall } from '#engine/layout/furniture/halls.ts';
import { between } from '#engine/layout/furniture/lists.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ViewMapingIndex } from '#framework/ids/ViewMapingIndex.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import type { LeagueController } from '../LeagueController.ts';
import { LeagueActResItem } from './LeagueActResItem.ts';

const LeagueActResSkin = skin(
  { width: '100%', height: '100%' },
  hall(
    'warehouse',
    between(),
    commonList('list', { row: LeagueActResItem, gap: 8, ...onFloor, top: 90 }),
    quietHall('noneGp', { room: 'warehouse', keeper: 'xunYu', title: tr(5363), line: tr(5364) }),
    group(
      { at: [10, 10, 544, 70] },
      frame('ui/panel-dark'),
      label('tipLb', { left: 14, right: 14, centerY: 0, look: 'night s lines' }),
    ),
  ),
  footer(
    84,
    footButtons(
      12,
      button('mineBtn', { colour: 'blue', label: tr(20555) }),
      button('collectBtn', { colour: 'gold', label: tr(5294) }),
    ),
  ),
);

const rulesOfPool = 8;

/** The common pool, from which every member takes his share. */
export class LeagueActResView extends viewOf(LeagueActResSkin)<LeagueController> {
  protected override childrenCreated(): void {
    this.tipLb.text = TipsConfig.getHelpContent(rulesOfPool);
    this.collectBtn.on('tap', () => ShowUtils.jumpToDlg(ViewMapingIndex.WorldBase));
    this.mineBtn.on('tap', () => App.ViewManager.open(ViewConst.LeagueActMine));
  }

  override open(): void {
    super.open();
    this.updateByModel();
  }

  override dataReloaded(): void {
    this.updateByModel();
  }

  override updateByModel(): void {
    const resources = this.controller.model.getLeagueResList();
    this.list.refreshList(resources);
    this.noneGp.visible = resources.length === 0;
  }
}
