import { askFirst } from '#common/alerts/askFirst.ts';
import { commonList } from '#common/lists/nodes.ts';
import { button, fullDlg } from '#common/nodes.ts';
import { formatCount } from '#common/text/numbers.ts';
import { DateUtils } from '#common/time/DateUtils.ts';
import { SecondTick } from '#common/time/SecondTick.ts';
import { TipsConfig } from '#common/tips/TipsConfig.ts';
import { assign } from '#engine/assign.ts';
import { backdrop, progressBar } from '#engine/controls/nodes.ts';
import { emptyNote, timer, view } from '#engine/layout/furniture/blocks.ts';
import { between } from '#engine/layout/furniture/lists.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import type { RowClass } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import type { BaseModel } from '#framework/BaseModel.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import type { Notice } from '#framework/Notice.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { worldModel } from '#modules/world/world/neighbours.ts';
import type { ViewDotMsg } from '#modules/world/world/records/ViewDotMsg.ts';
import { LeagueConst } from '../LeagueConst.ts';
import type { LeagueController } from '../LeagueController.ts';
import { LeaguePower } from '../LeagueEnums.ts';
import { LeagueUtil } from '../LeagueUtil.ts';
import { buildingHelp, buildingRowsOf } from './buildingRows.ts';

/** With a foot the screen has a button that sends an army. */
const buildingPage = (row: RowClass<unknown>, hasFoot: boolean) =>
  skin(
    { width: '100%', height: '100%' },
    fullDlg(
      'fullDlg',
      { silk: 'camp' },
      group(
        { left: 0, right: 0, top: 112, height: 226 },
        view(
          { top: 0, bottom: 0 },
          // Its middle without the lanterns, which would stand in the shade at the foot.
          backdrop({ source: 'stage/open', left: 0, right: 0, top: 0, bottom: -110 }),
          image('iconImg', { centerX: 0, centerY: -10, height: 176 }),
          image({ source: 'ui/shade-foot', left: 0, right: 0, bottom: 0, height: 90 }),
          label('posLb', { left: 16, bottom: 8, width: 240, height: 30, look: 'lit s b' }),
          label('infoLb', { right: 16, bottom: 8, width: 280, height: 30, look: 'r lit s b' }),
          button('delBtn', { face: 'v1_btn_chaichu_png', right: 10, top: 8, width: 110, height: 120 }),
        ),
      ),
      label('desLb', { at: [42, 346, 556, 48], look: 's muted lines' }),
      group(
        { at: [38, 400, 564, 50] },
        frame('ui/panel-light'),
        progressBar('statusBar', { at: [12, 11, 340, 28], slideDuration: 0 }),
        timer('timeLb', { at: [12, 11, 340, 28], look: 'b' }),
        label('armyLb', { at: [16, 0, 534, 50], look: 'r b' }),
      ),
      emptyNote('emptyGp', { top: 460, icon: 'icon/army', title: tr('这里还没有人'), line: tr(5365) }),
      commonList('list', { row, gap: 6, ...between(460, hasFoot ? 84 : 0) }),
      group(
        { left: 36, width: 568, bottom: 40, height: 84, visible: hasFoot },
        frame('ui/foot'),
        label('boostLb', { at: [24, 0, 330, 84], look: 'night s good' }),
        button('joinBtn', { colour: 'gold', at: [362, 12, 190, 60] }),
      ),
    ),
  );

/**
 * The base of the screens of one building of the alliance, with the rows of its list: what it is, how it stands, who is there,
 * and the button that pulls it down. The screen goes when the building does.
 */
export function buildingView<Entry>(row: RowClass<Entry>, hasFoot = true) {
  abstract class BuildingView extends viewOf(buildingPage(row as RowClass<unknown>, hasFoot))<LeagueController> {
    private given: ViewDotMsg | undefined;
    private readonly tick = new SecondTick(this, () => this.updateCd());

    /** After a new connection the map has another record of the same building. */
    protected get dot(): ViewDotMsg | undefined {
      return this.given && (worldModel().getViewDotMsgByStartDotKey(this.given.startDotKey) ?? this.given);
    }

    protected override childrenCreated(): void {
      this.delBtn.on('tap', this.clickDelBtn, this);
      this.joinBtn.on('tap', () => this.dot && this.join(this.dot));
    }

    override open(dot: ViewDotMsg): void {
      super.open();
      this.given = dot;
      this.initBaseData(dot);
      this.list.refreshList([]);
      this.emptyGp.visible = false;
      this.delBtn.visible = this.isOwn && LeagueUtil.getIsMyPowerEnough(LeaguePower.power5);
      this.tick.start();
      this.dataReloaded();
    }

    override close(): void {
      super.close();
      this.tick.stop();
      this.given = undefined;
    }

    override dataReloaded(): void {
      if (this.dot) this.load(this.dot);
    }

    /** Asks the server for what the list shows. */
    protected abstract load(dot: ViewDotMsg): void;
    protected join(_dot: ViewDotMsg): void {}

    protected get isOwn(): boolean {
      return LeagueUtil.getLeague()?.id === this.dot?.getAllianceId();
    }

    protected showRows(entries: readonly Entry[]): void {
      this.list.refreshList(entries);
      this.emptyGp.visible = entries.length === 0;
    }

    protected initBaseData(dot: ViewDotMsg): void {
      const { name = '', icon = '' } = buildingRowsOf(dot.t)[dot.getTid()] ?? {};
      this.fullDlg.title = name;
      this.iconImg.source = icon;
      this.posLb.text = App.tr(5184, dot.getX(), dot.getY());
      this.desLb.text = TipsConfig.getHelpContent(buildingHelp[dot.t] ?? 0) ?? '';
    }

    private clickDelBtn(): void {
      const { dot } = this;
      if (!dot) return;
      const { LEAGUE_CANCEL_DISMANTLE_REQ, LEAGUE_DISMANTLE_BUILD_REQ } = LeagueConst;
      const [question, order] = dot.getIsDel()
        ? [5193, LEAGUE_CANCEL_DISMANTLE_REQ]
        : [5192, LEAGUE_DISMANTLE_BUILD_REQ];
      askFirst(App.tr(question, buildingRowsOf(dot.t)[dot.getTid()]?.name), () =>
        this.applyFunc(order, dot.getLeagueBuildId() ?? 0),
      );
    }

    private updateCd(): void {
      const { dot } = this;
      const status = dot && this.statusOf(dot);
      const [text = '', share] = status ?? [];
      this.timeLb.visible = !!status && share === undefined;
      this.timeLb.text = text;
      this.statusBar.visible = share !== undefined;
      // Nothing else stands beside it on the screen of a tower.
      this.statusBar.width = this.armyLb.text ? 340 : 540;
      if (share !== undefined) assign(this.statusBar, { label: text, value: 100 * share });
      this.armyLb.look = status ? 'r b' : 'b';
      const isGivenUp = !!dot?.getIsDel();
      this.delBtn.face = isGivenUp ? 'v1_btn_chexiaochaichu_png' : 'v1_btn_chaichu_png';
      // Nobody is called to a building that the alliance is giving up.
      this.joinBtn.colour = isGivenUp ? 'blue' : 'gold';
    }

    /** The words of the bar, and how far it is filled; or a time that runs down. */
    protected statusOf(dot: ViewDotMsg): readonly [text: string, share?: number] | undefined {
      if (dot.getIsDel()) return [App.tr(5175, DateUtils.formatByType(dot.getDelCd(), 1))];
      const [value, most] = [dot.getBuildValue(), dot.getBuildValueMax()];
      return [App.tr(5185, formatCount(value), formatCount(most)), most > 0 ? value / most : 0];
    }

    override updateByModel(_model: BaseModel, notice?: Notice, ...details: unknown[]): void {
      const { LEAGUE_DISMANTLE_BUILD_RES, LEAGUE_CANCEL_DISMANTLE_RES } = ProtoType;
      if (notice === LEAGUE_DISMANTLE_BUILD_RES || notice === LEAGUE_CANCEL_DISMANTLE_RES) this.updateCd();
      else if (notice === ProtoType.DISAPPEARDOT_PUSH && this.given?.getIsDotPosIn(Number(details[0])))
        App.ViewManager.closeView(this);
    }
  }
  return BuildingView;
}
