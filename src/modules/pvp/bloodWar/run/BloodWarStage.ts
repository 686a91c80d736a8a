import { ListDirection } from '#common/lists/ListDirection.ts';
import { commonList } from '#common/lists/nodes.ts';
import { button } from '#common/nodes.ts';
import { sortedBy } from '#common/records/sortedBy.ts';
import { product } from '#common/text/decimals.ts';
import { formatCount } from '#common/text/numbers.ts';
import { say } from '#common/tips/say.ts';
import { iconLabel, progressBar } from '#engine/controls/nodes.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { onStage } from '#engine/layout/furniture/blocks.ts';
import { footer } from '#engine/layout/furniture/feet.ts';
import { between } from '#engine/layout/furniture/lists.ts';
import { frame, whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { NpcConfig } from '#modules/hero/monsters/NpcConfig.ts';
import { BloodWarConst, FightKind } from '../BloodWarConst.ts';
import type { BloodWarModel } from '../BloodWarModel.ts';
import { ChallengeConfig } from '../ChallengeConfig.ts';
import { BloodWarVo } from '../records/BloodWarVo.ts';
import { BloodWarEffectItemView } from './BloodWarEffectItemView.ts';
import { BloodWarSmallItemView } from './BloodWarSmallItemView.ts';
import { openFormation, sidesOf } from './formation.ts';
import { sweepTarget } from './sweepTarget.ts';

const bonus = <const At extends 0 | 1 | 2 | 3>(at: At) =>
  iconLabel(`attr${at}` as const, {
    left: 150 + 103 * at,
    width: 100,
    top: 0,
    height: 44,
    iconSize: 28,
    gap: 4,
    look: 's b',
  });

const stagePlace = between(336);

const BloodWarStageSkin = skin(
  { width: '100%', height: '100%' },
  group(
    { at: [38, 178, 564, 102] },
    frame('ui/panel-dark'),
    label('lbScore', { at: [18, 8, 400, 30], look: 'night b gilt' }),
    label('lbPro', { at: [18, 38, 528, 26], look: 'night s', leastScale: 0.75 }),
    progressBar('dailyProgress', { at: [18, 68, 468, 22], colour: 'gold', maximum: 100 }),
    image('boxBtn', { source: 'icon/chestSilver', at: [498, 46, 48, 48] }),
  ),
  group(
    { at: [38, 286, 564, 44] },
    label({ at: [8, 0, 142, 44], look: 's b', text: tr(7822) }),
    bonus(0),
    bonus(1),
    bonus(2),
    bonus(3),
  ),
  group('listGp', stagePlace, commonList('fightList', { ...whole, row: BloodWarSmallItemView, gap: 4 })),
  group(
    'effectGp',
    stagePlace,
    onStage('stage/altar', whole, image({ source: 'ui/shade-foot', left: 0, right: 0, bottom: 0, height: 420 })),
    group(
      { left: 62, right: 62, bottom: 354, height: 64 },
      frame('ui/band'),
      label('lbEffect', { left: 0, right: 0, top: 0, height: 62, look: 'title', text: tr(7852) }),
    ),
    commonList('effectList', {
      row: BloodWarEffectItemView,
      direction: ListDirection.horizontal,
      gap: 4,
      left: 2,
      right: 2,
      bottom: 14,
      height: 330,
    }),
  ),
  group(
    'bossGp',
    { ...stagePlace, clip: true, clipCorner: 8 },
    image({ source: 'hero/stage-5', centerX: 0, top: 0, bottom: 0 }),
    image('heroImg', { centerX: 0, bottom: 0, height: '82%' }),
    image({ source: 'ui/shade-foot', left: 0, right: 0, bottom: 0, height: 240 }),
    label('bossNameLb', { left: 0, right: 0, top: 24, height: 46, look: 'title', size: 34 }),
    label('vLb', { left: 24, width: 120, bottom: 100, height: 44, look: 'lit h b' }),
    label('lbGet', { right: 24, width: 160, bottom: 100, height: 44, look: 'lit r b' }),
    button('chaBtn', { colour: 'red', label: tr(3247), centerX: 0, bottom: 24, width: 250, height: 60 }),
  ),
  footer(
    84,
    label('tTimes', { at: [24, 12, 320, 60], look: 'night b' }),
    button('sweepBtn', { colour: 'blue', label: tr(7816), at: [362, 12, 190, 60] }),
  ),
);

/** Value of the day's progress bar, by the number of stages since the last boss. */
const progress = [0, 21, 41, 61, 80];

/** The present stage of a run: its fights, a shop of bonuses, or a boss. */
export class BloodWarStage extends withSkin(Component, BloodWarStageSkin) {
  private war = new BloodWarVo();
  /** The stage whose cards have slid in. */
  private shownStage = 0;

  protected override childrenCreated(): void {
    this.sweepBtn.on('tap', this.sweep, this);
    this.chaBtn.on('tap', () => openFormation(this.war, FightKind.boss));
  }

  /** The run is over. */
  leave(): void {
    this.shownStage = 0;
  }

  show(model: BloodWarModel): void {
    const war = model.bloodWar;
    this.war = war;
    const { cleared, target, isPossible } = sweepTarget(war);
    this.lbScore.text = App.tr(7817, formatCount(war.mitl));
    this.lbPro.text = App.tr(7818, cleared, war.ms, war.s, war.itl);
    this.dailyProgress.value = progress[cleared % progress.length] ?? 0;
    const slots = [this.attr0, this.attr1, this.attr2, this.attr3];
    for (const [at, { icon, value }] of model.getEffectAttr().entries()) {
      const slot = slots[at];
      if (!slot) break;
      slot.icon = icon;
      slot.text = App.tr(7823, `+${Math.floor(product(100, value))}%`);
    }
    this.tTimes.text = target > 0 ? App.tr(7819, target, ChallengeConfig.getNumber('mediumStarRate')) : App.tr(7851);
    this.sweepBtn.grey = !isPossible;
    this.showPanel();
  }

  private showPanel(): void {
    const { war } = this;
    const isBoss = !!war.cinfo?.boss;
    const isShop = !isBoss && war.shop.length > 0;
    this.bossGp.visible = isBoss;
    this.effectGp.visible = isShop;
    this.listGp.visible = !isBoss && !isShop;
    if (isBoss) this.showBoss();
    else if (isShop) this.showBonuses();
    else {
      const stage = war.cinfo?.id ?? 0;
      const isAction = stage !== this.shownStage;
      this.shownStage = stage;
      this.fightList.refreshList(([1, 2, 3] as const).map((id) => ({ id, bloodWar: war, isAction })));
    }
  }

  private showBonuses(): void {
    const offers = this.war.shop.flatMap((itemId) => {
      const [row, attr] = [ChallengeConfig.getChallengeShopById(itemId), ChallengeConfig.getEffectAttrById(itemId)];
      return row && attr ? [{ star: row.price, attr, itemId, hStar: this.war.s }] : [];
    });
    this.effectList.refreshList(sortedBy(offers, ({ star }) => star));
  }

  private showBoss(): void {
    const lineup = this.war.cinfo?.osList[FightKind.boss];
    const monster = lineup && NpcConfig.getMonster(lineup.id);
    this.vLb.text = lineup ? sidesOf(lineup) : '';
    this.bossNameLb.text = monster?.name ?? '';
    this.heroImg.source = monster?.img || monster?.icon || '';
    this.lbGet.text = App.tr(7820, ChallengeConfig.getNumber('hardStarRate'));
  }

  private sweep(): void {
    if (sweepTarget(this.war).isPossible)
      App.ControllerManager.applyFunc(ControllerConst.BloodWar, BloodWarConst.CHALLENGE_SWEEP_REQ);
    else say(7851);
  }
}
