import { commonList } from '#common/lists/nodes.ts';
import { commonDlg } from '#common/nodes.ts';
import { formatStock } from '#common/text/numbers.ts';
import { Ticker } from '#common/time/Countdown.ts';
import { DateUtils } from '#common/time/DateUtils.ts';
import { progressBar } from '#engine/controls/nodes.ts';
import { heading, headingEnd } from '#engine/layout/furniture/blocks.ts';
import { skin } from '#engine/layout/node.ts';
import { image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import type { BaseModel } from '#framework/BaseModel.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import type { Notice } from '#framework/Notice.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import type { WorldController } from '../../main/WorldController.ts';
import type { CityBattleGround } from '../../world/records/CityBattleGround.ts';
import type { ViewDotMsg } from '../../world/records/ViewDotMsg.ts';
import { showShare } from '../../world/showShare.ts';
import { WorldConfig } from '../../world/WorldConfig.ts';
import { WorldConst } from '../../world/WorldConst.ts';
import { SysCityWarItem } from './SysCityWarItem.ts';

const listTop = 324;

const SysCityWarViewSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'commonDlg',
    { title: tr(3411), dlgHeight: 360 },
    image({ source: 'ui/field', at: [34, 62, 524, 200] }),
    image('cityImg', { at: [38, 76, 196] }),
    label('nameLb', { at: [242, 78, 306, 34], look: 'h' }),
    label('cdLb', { at: [242, 118, 306, 28], look: 'b bad' }),
    label('defArmyLb', { at: [242, 168, 306, 28], look: 's' }),
    label('wallDefTitleLb', { at: [242, 208, 60, 28], look: 's', text: tr(3412) }),
    progressBar('wallDefBar', { at: [296, 209, 248, 26], colour: 'lake' }),
    heading({ at: [34, 274, 524, 36] }, tr(3413), headingEnd('troopsLb', {})),
    commonList('list', { row: SysCityWarItem, gap: 8, at: [34, listTop, 524, 408] }),
  ),
);

/** The fight for one system city as it goes on: its guards, its wall and the armies that stand there. */
export class SysCityWarView extends viewOf(SysCityWarViewSkin)<WorldController> {
  private cityId = 0;
  private readonly clock = new Ticker(
    this,
    (left) => {
      this.cdLb.text = App.tr(3437, DateUtils.formatByType(1000 * left, 1));
    },
    () => App.ViewManager.closeView(this),
  );

  /** A late push may have left the record of another city. */
  private get ground(): CityBattleGround | undefined {
    const ground = this.controller.model.getCityBattleGround();
    return ground?.cid === this.cityId ? ground : undefined;
  }

  override open(dot: ViewDotMsg): void {
    super.open();
    this.cityId = dot.getSid();
    const city = WorldConfig.getCity(this.cityId);
    if (!city || !this.showTime()) return;
    this.nameLb.text = city.name;
    this.cityImg.source = city.cityicon;
    this.troopsLb.text = App.tr(3438, 0);
    this.fit(0);
    this.showStrength(dot.getNpcDef(), dot.getWallDef());
    this.dataReloaded();
  }

  override dataReloaded(): void {
    this.applyFunc(WorldConst.CITYBGLOAD_REQ, this.cityId);
  }

  override close(): void {
    super.close();
    this.clock.stop();
    this.applyFunc(WorldConst.CITYQUIT_REQ, 2, this.cityId);
  }

  override updateByModel(_model: BaseModel, notice?: Notice): void {
    const { ground } = this;
    if (!ground || (notice !== ProtoType.WORLD_CITYBGLOAD_RES && notice !== ProtoType.WORLD_BATTLEGROUND_PUSH)) return;
    this.showStrength(ground.getNpcTroops(), ground.getWallDef());
    this.troopsLb.text = App.tr(3438, formatStock(ground.getTotalTroops()));
    const armies = ground.getArmys();
    this.list.refreshList(armies);
    this.fit(armies.length);
    this.showTime();
  }

  /** The window is as high as the armies are many; more than four scroll. */
  private fit(armies: number): void {
    this.commonDlg.dlgHeight = listTop + Math.min(4, armies) * 104 + 36;
  }

  /** False if the fight is over: then the view has closed. */
  private showTime(): boolean {
    const { ground } = this;
    const isOver = ground?.getCd() === 0;
    if (isOver) App.ViewManager.closeView(this);
    else this.clock.start(ground?.countdown);
    return !isOver;
  }

  private showStrength(guards = 0, wall = 0): void {
    const { armynum = 0, durable = 0 } = WorldConfig.getCity(this.cityId) ?? {};
    this.defArmyLb.text = App.tr(3436, formatStock(guards), formatStock(armynum));
    showShare(this.wallDefBar, wall, durable);
  }
}
