import { formatStock } from '#common/text/numbers.ts';
import { say } from '#common/tips/say.ts';
import { footer } from '#engine/layout/furniture/feet.ts';
import { between } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import { label } from '#engine/layout/nodes.ts';
import { App } from '#framework/App.ts';
import { RankIds } from '#framework/ids/RankIds.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import type { ViewId } from '#framework/view/Screens.ts';
import { rankTable } from '#modules/chat/rank/RankTable.ts';
import { askForRanks, forgetRanks, ranking, sharePlace } from '#modules/chat/rank/ranking.ts';
import { shareButton } from '#modules/chat/rank/shareButton.ts';
import { LeagueHRank } from '../../hegemony/LeagueHConst.ts';
import type { WarController } from '../war/War.ts';

const LeagueHegemonyRankContSkin = skin(
  { width: '100%', height: '100%' },
  label('tipLb', { at: [42, 236, 556, 26], look: 'c s muted' }),
  rankTable('table', { rankType: RankIds.LeagueHWin, onlyAtEnd: true, ...between(268, 128) }),
  footer(
    128,
    label('rankLb', { at: [24, 14, 390, 32], look: 'night b' }),
    label('winLb', { at: [24, 48, 390, 28], look: 'night s' }),
    label('powerLb', { at: [24, 78, 390, 28], look: 'night s muted' }),
    shareButton('shareBtn', { top: 34 }),
  ),
);

/** Texts of the lines about the own place, and of the tip. */
const words = { lords: { wins: 5443, power: 5431, tip: 5469 }, alliances: { wins: 5433, power: 5432, tip: 5470 } };

/** The ranking of the lords by their wins, or of the alliances. */
export class LeagueHegemonyRankContView extends viewOf(LeagueHegemonyRankContSkin)<WarController> {
  private isOfAlliances = false;

  protected override childrenCreated(): void {
    this.table.onMore = () => this.askForPage();
    this.shareBtn.on('tap', this.share, this);
  }

  private get type(): RankIds {
    return this.controller.war.rankings[this.isOfAlliances ? LeagueHRank.League : LeagueHRank.Win];
  }

  override open(view: ViewId): void {
    super.open();
    this.isOfAlliances = this.controller.war.ranks[1][0] === view;
    this.table.rankType = this.type;
    this.tipLb.text = App.tr(this.words.tip);
    // Until the ranking has come, nothing of the last time is shown.
    for (const label of [this.rankLb, this.winLb, this.powerLb]) label.markup = '';
    this.table.show([]);
    this.askForPage();
  }

  private get words() {
    return this.isOfAlliances ? words.alliances : words.lords;
  }

  private askForPage(): void {
    askForRanks(this.type);
  }

  override dataReloaded(): void {
    this.askForPage();
  }

  override updateByModel(): void {
    const ranks = ranking();
    const me = ranks?.getMyRank();
    if (!me) return;
    const { r, w, p, tp } = me;
    this.rankLb.markup = this.controller.war.placeText(this.isOfAlliances, r);
    this.winLb.text = App.tr(this.words.wins, Number(w ?? 0));
    this.powerLb.text = App.tr(this.words.power, formatStock((this.isOfAlliances ? tp : p) ?? 0));
    this.table.show(ranks?.getRankListDatas() ?? []);
  }

  /** An alliance goes by the name in its row. */
  private share(): void {
    const ranks = ranking();
    const me = ranks?.getMyRank();
    if (!me || me.r <= 0) {
      say(20196);
      return;
    }
    const tn = ranks?.as?.findLast(({ r }) => r === me.r)?.tn ?? '';
    sharePlace(this.shareBtn, this.type, { ...me, tn });
  }

  override close(): void {
    super.close();
    forgetRanks();
  }
}
