import { leagueFlag } from '#common/heads/LeagueFlagItem.ts';
import { commonList } from '#common/lists/nodes.ts';
import { button, buttonList, commonDlg } from '#common/nodes.ts';
import { TabType } from '#common/tabs/TabType.ts';
import { Countdown, Ticker } from '#common/time/Countdown.ts';
import { DateUtils } from '#common/time/DateUtils.ts';
import { assign } from '#engine/assign.ts';
import { windowButtons } from '#engine/layout/furniture/feet.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { LeagueFT } from '#framework/ids/LeagueFT.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { LeagueConfig } from '../LeagueConfig.ts';
import { LeagueConst } from '../LeagueConst.ts';
import type { LeagueController } from '../LeagueController.ts';
import { LeagueFTItem } from './LeagueFTItem.ts';

const { Flag, Totem } = LeagueFT;

/** Of the grid of emblems. */
const columns = 4;
/** Its cells, and the gap between two. */
const [width, height, gap] = [120, 148, 14];

const LeagueFlagViewSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'dlg',
    { title: tr(5269), dlgHeight: 900 },
    group(
      { at: [34, 62, 524, 156] },
      frame('ui/panel-dark'),
      leagueFlag('flag', { at: [14, 8, 140, 140] }),
      label('descLb', { at: [172, 16, 340, 84], look: 'night lines' }),
      label('unlockLb', { at: [172, 112, 340, 28], look: 'night s gilt' }),
    ),
    buttonList('tabList', {
      tabType: TabType.SECTAB,
      names: [tr(5041), tr(5040)],
      views: [Totem, Flag],
      at: [34, 232, 524, 52],
    }),
    commonList('list', {
      row: LeagueFTItem,
      tileLayout: true,
      itemWidth: width,
      itemHeight: height,
      horizontalGap: gap,
      verticalGap: gap,
      at: [34, 298, 524, 476],
    }),
    windowButtons(button('saveBtn', { colour: 'gold', label: tr(5270) })),
  ),
);

/** Both in the table and in the record of an alliance: open for good. */
const free = -1;
const conditions: Readonly<Record<number, number>> = { 1: 5157, 2: 5158, 3: 5159 };

/** Where an alliance gets its emblem: before it is founded, and later on. */
export class LeagueFlagView extends viewOf(LeagueFlagViewSkin)<LeagueController> {
  private readonly chosen = { [Flag]: 0, [Totem]: 0 };
  private isFounding = false;
  private kind: LeagueFT = Totem;
  private readonly unlockTime = new Ticker(
    this,
    (left) => {
      this.unlockLb.text = App.tr(5160, DateUtils.formatByType(1000 * left, 1));
    },
    () => this.showUnlock(),
  );

  protected override childrenCreated(): void {
    this.tabList.onSelectHandler = (kind) => this.showTab(kind as LeagueFT);
    this.list.onSelect = ({ id }) => {
      this.chosen[this.kind] = id;
      this.draw();
    };
    this.saveBtn.on('tap', this.save, this);
  }

  override open(flag: number, totem: number, isFounding = false): void {
    super.open();
    assign(this.chosen, { [Flag]: flag, [Totem]: totem });
    this.isFounding = isFounding;
    this.showTab(Totem);
  }

  private showTab(kind: LeagueFT): void {
    this.kind = kind;
    this.tabList.openSeclect(kind);
    this.draw();
    const row = Math.floor(this.list.listDataSource.findIndex(({ selected }) => selected) / columns);
    const { scContent } = this.list;
    scContent.scrollY = Math.max(0, Math.min(scContent.mostY, row * (height + gap)));
  }

  /** The alliance has won other parts, or bears them now. */
  override updateByModel(): void {
    this.draw();
  }

  private draw(): void {
    const { kind, isFounding } = this;
    const id = this.chosen[kind];
    this.flag.setData(this.chosen[Flag], this.chosen[Totem]);
    this.descLb.text = LeagueConfig.getFTInfoById(id, kind)?.desc ?? '';
    const cs = isFounding ? 1 : 0;
    this.list.refreshList(
      LeagueConfig.getFlagList(kind).map((part) => ({ id: part, selected: part === id, cs, type: kind })),
    );
    this.showUnlock();
  }

  private showUnlock(): void {
    const id = this.chosen[this.kind];
    const unlock = Number(LeagueConfig.getFTInfoById(id, this.kind)?.unlock);
    const own = this.isFounding ? Number(unlock === free) * free : (this.controller.model.league?.getUftTime(id) ?? 0);
    this.saveBtn.enabled = own !== 0;
    this.unlockTime.stop();
    if (own > 0) this.unlockTime.start(new Countdown(own));
    else this.unlockLb.text = own === free ? App.tr(5156) : conditions[unlock] ? App.tr(conditions[unlock]) : '';
  }

  private save(): void {
    const { [Flag]: flag, [Totem]: totem } = this.chosen;
    if (!this.isFounding) {
      this.applyFunc(LeagueConst.LEAGUE_FLAG_MODIFY_REQ, flag, totem);
      return;
    }
    App.ViewManager.open(ViewConst.LeagueCreate, totem, flag);
    App.ViewManager.closeView(this);
  }
}
