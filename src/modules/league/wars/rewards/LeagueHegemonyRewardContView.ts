import { commonList } from '#common/lists/nodes.ts';
import { footer } from '#engine/layout/furniture/feet.ts';
import { between } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import { label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import type { ViewId } from '#framework/view/Screens.ts';
import { LeagueHRewardState } from '../../hegemony/LeagueHConst.ts';
import type { WarController } from '../war/War.ts';
import { LeagueHegemonyRewardItem } from './LeagueHegemonyRewardItem.ts';

const LeagueHegemonyRewardContSkin = skin(
  { width: '100%', height: '100%' },
  commonList('list', {
    row: LeagueHegemonyRewardItem,
    leadsTo: ({ state }) => state === LeagueHRewardState.Can,
    gap: 8,
    isNest: true,
    ...between(242),
  }),
  footer(
    84,
    label('rankLb', { at: [24, 12, 520, 30], look: 'night b' }),
    label('tipLb', { at: [24, 42, 520, 28], look: 'night s muted', text: tr(5471) }),
  ),
);

/** The rewards for the lord's place, or for that of his alliance. */
export class LeagueHegemonyRewardContView extends viewOf(LeagueHegemonyRewardContSkin)<WarController> {
  private isOfAlliance = false;

  override open(view: ViewId): void {
    super.open();
    this.isOfAlliance = this.controller.war.rewards[1][0] === view;
    this.updateByModel();
  }

  override updateByModel(): void {
    const { isOfAlliance } = this;
    const { war, model } = this.controller;
    this.rankLb.markup = war.placeText(isOfAlliance, isOfAlliance ? model.lr : model.or);
    this.tipLb.visible = isOfAlliance;
    this.rankLb.top = isOfAlliance ? 12 : 27;
    this.list.refreshList(
      (isOfAlliance ? model.legReward : model.winReward).map((tier) => ({
        tier,
        state: model.stateOf(tier),
        claim: () => this.applyFunc(war.ask.award, tier.type),
      })),
    );
  }
}
