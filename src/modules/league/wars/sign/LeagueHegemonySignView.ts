import { IconViewType } from '#common/heads/IconViewType.ts';
import { formatStock } from '#common/text/numbers.ts';
import { Ticker } from '#common/time/Countdown.ts';
import { DateUtils } from '#common/time/DateUtils.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { AvatarConfig } from '#modules/avatar/profile/AvatarConfig.ts';
import { WorldUtils } from '#modules/world/world/WorldUtils.ts';
import { LeagueHState } from '../../hegemony/LeagueHConst.ts';
import { LeagueConst } from '../../league/LeagueConst.ts';
import { lineOf, type WarController } from '../war/War.ts';
import { LeagueHegemonySignSkin } from './LeagueHegemonySignSkin.ts';

const { Close, Open, SignStart, SignEnd, BattleIn, BattleEnd } = LeagueHState;

/** What is told of the phases whose time does not run down. */
const untimed: Partial<Record<LeagueHState, number>> = {
  [Close]: 5472,
  [Open]: 5434,
  [BattleIn]: 5473,
  [BattleEnd]: 5484,
};

/** The phase of the war, who has signed up, and who has won the last one. */
export class LeagueHegemonySignView extends viewOf(LeagueHegemonySignSkin)<WarController> {
  private readonly clock = new Ticker(this, (left) => this.showState(DateUtils.formatByType(1000 * left, 1)));

  protected override childrenCreated(): void {
    const { war } = this.controller;
    const { texts, shares } = lineOf(war, App.tr(5404), App.tr(5478), App.tr(5492), App.tr(5485), App.tr(5407));
    this.titles.fill(texts, shares);
    this.daysLb.text = App.tr(5460, war.days());
    this.joinBtn.on('tap', () => war.join());
    this.leagueGp.on('tap', this.showLeague, this);
    this.lordGp.on('tap', this.showLord, this);
    this.list.onSelect = ({ league }) => league && league.i > 0 && App.ViewManager.open(war.roster, league);
  }

  override open(): void {
    super.open();
    this.updateByModel();
  }

  override updateByModel(): void {
    const { war, model } = this.controller;
    const { s, ls } = model;
    const isFighting = s === SignEnd || s === BattleIn;
    this.joinBtn.label = App.tr(isFighting ? 5420 : s === SignStart && model.isSign() ? 5436 : 5415);
    this.joinBtn.enabled = isFighting || s === SignStart;
    this.countLb.text = war.countText(s < SignStart ? 0 : model.lm);
    this.clock.start(model.rest);
    this.showChampions();
    const isEmpty = ls.length === 0;
    const isEarly = isEmpty && s < SignStart;
    this.headGp.visible = !isEarly;
    this.earlyGp.visible = isEarly;
    this.emptyGp.visible = isEmpty && !isEarly;
    this.list.refreshList(
      ls.map((league, at) => {
        const { n = '', sn = '', c, l = 0, s: power = 0 } = league;
        return { ...lineOf(war, String(at + 1), n, sn, String(c || l), formatStock(power)), league };
      }),
    );
  }

  private showState(left: string): void {
    const { war, model } = this.controller;
    const text = untimed[model.s];
    this.stateLb.markup = text ? App.tr(text) : war.signText(left);
  }

  /** The champions are known between two wars. */
  protected get hasChampions(): boolean {
    const { s } = this.controller.model;
    return s === Open || s === BattleEnd;
  }

  protected showChampions(): void {
    const { hasChampions, controller } = this;
    const { mn, mw, mv, mic, ln, lf, lt } = controller.model;
    const hasLord = hasChampions && !!mn;
    this.leagueFlag.visible = hasChampions;
    this.leagueFlag.setData(lf || 1, lt || 1);
    this.lordIcon.visible = hasLord;
    if (hasLord) this.lordIcon.update(mic, undefined, IconViewType.ROLE, false, mv);
    this.vipImg.source = hasChampions && mv > 0 ? AvatarConfig.getVipIcon(mv) : '';
    this.leagueNameLb.text = hasChampions ? ln : App.tr(5461);
    this.lordNameLb.text = hasChampions ? mn : App.tr(5461);
    this.winsLb.text = hasLord ? App.tr(5458, mw) : '';
  }

  private showLeague(): void {
    const { war, model } = this.controller;
    if (war.isOfServer && this.hasCards && model.llid)
      this.applyControllerFunc(ControllerConst.League, LeagueConst.LEAGUE_VIEW_REQ, model.llid);
  }

  private showLord(): void {
    const { war, model } = this.controller;
    if (war.isOfServer && this.hasCards && model.ma) WorldUtils.getPlayerInfo(model.ma);
  }

  private get hasCards(): boolean {
    const { s } = this.controller.model;
    return s <= Open || s >= BattleEnd;
  }
}
