import { avatarIcon } from '#common/heads/nodes.ts';
import { commonList } from '#common/lists/nodes.ts';
import { formatCount } from '#common/text/numbers.ts';
import { DateUtils } from '#common/time/DateUtils.ts';
import { assign } from '#engine/assign.ts';
import { iconLabel, progressBar } from '#engine/controls/nodes.ts';
import { emptyNote } from '#engine/layout/furniture/blocks.ts';
import { between, rowButton, rowPanel } from '#engine/layout/furniture/lists.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { EffectTypeIds } from '#framework/ids/EffectTypeIds.ts';
import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import { modelOf } from '#framework/modelOf.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { NpcConfig } from '#modules/hero/monsters/NpcConfig.ts';
import { jumpToTile } from '#modules/world/world/askWorld.ts';
import { WorldUtils } from '#modules/world/world/WorldUtils.ts';
import { CampConfig } from './CampConfig.ts';
import { campName } from './campName.ts';
import type { CampBoss } from './messages.ts';

const CampScoreInfoItemSkin = skin(
  { width: 564, height: 96 },
  rowPanel({}),
  avatarIcon('head', { at: [12, 12, 72, 72] }),
  label('nameLb', { at: [96, 8, 320, 28], look: 'b' }),
  label('timeLb', { at: [96, 33, 320, 24], look: 's muted' }),
  progressBar('troopBar', { at: [96, 61, 300, 26], colour: 'red', slideDuration: 0 }),
  rowButton('goBtn', { label: tr(1743) }),
);

/** A general of another camp. */
class CampScoreInfoItem extends rowOf(CampScoreInfoItemSkin)<CampBoss> {
  protected override childrenCreated(): void {
    this.goBtn.on('tap', () => jumpToTile(this.data.x, this.data.y, ViewDotType.camp));
  }

  protected override dataChanged(): void {
    const { rTid, trp, ztrp, x, y } = this.data;
    const group = CampConfig.getBossDataById(rTid)?.group ?? 0;
    const { name = '', level = 0 } = NpcConfig.getGroup(group) ?? {};
    const seconds = WorldUtils.getMoveTime(x, y, [EffectTypeIds.MoveSpeed]);
    this.head.setNpcIconByNpcID(group);
    this.nameLb.text = App.tr(3815, name, level);
    this.timeLb.text = App.tr(20552, DateUtils.formatByType(1000 * seconds, 1));
    assign(this.troopBar, { maximum: ztrp, value: trp, label: `${formatCount(trp)}/${formatCount(ztrp)}` });
  }
}

/** A part of the score, and where it comes from. */
const part = <const Name extends string>(name: Name, left: number, icon: string) =>
  iconLabel(name, { at: [left, 76, 176, 30], icon, iconSize: 26, gap: 6, look: 'night s b gilt' });

const CampScoreInfoSkin = skin(
  { width: '100%', height: '100%' },
  group(
    { at: [38, 480, 564, 116] },
    frame('ui/panel-dark'),
    label('campLb', { at: [20, 10, 260, 30], look: 'night b' }),
    label('limitLb', { at: [284, 10, 260, 30], look: 'r night s' }),
    label('scoreLb', { at: [20, 42, 260, 30], look: 'night b' }),
    part('bandLb', 16, 'icon/bandit'),
    part('bossLb', 196, 'icon/swords'),
    part('campPointsLb', 376, 'icon/flag'),
  ),
  commonList('listGrp', { row: CampScoreInfoItem, gap: 8, ...between(604, 0) }),
  emptyNote('noneGp', { top: 604, icon: 'icon/flag', title: tr(20696), line: tr(20705) }),
);

/** The lord's score, and the generals whom he may attack. */
export class CampScoreInfoView extends viewOf(CampScoreInfoSkin) {
  override open(): void {
    super.open();
    this.updateByModel();
  }

  override updateByModel(): void {
    const event = modelOf(ControllerConst.CampBattle)?.actData;
    const { camp = 0, cigl = 0, bigl = 0, eigl = 0, kbn = 0 } = event ?? {};
    const parts = camp ? [cigl, bigl, eigl] : [0, 0, 0];
    this.campLb.text = App.tr(20706, campName(camp));
    this.scoreLb.text = App.tr(10435, formatCount(parts.reduce((sum, points) => sum + points, 0)));
    const [band = '', boss = '', league = ''] = parts.map((points) => App.tr(1471, formatCount(points)));
    this.bandLb.text = App.tr('先锋 {0}', band);
    this.bossLb.text = App.tr('武将 {0}', boss);
    this.campPointsLb.text = App.tr('联盟 {0}', league);
    const limit = Math.trunc(Number(CampConfig.getInitValue('killLimit')));
    this.limitLb.markup = camp ? App.tr(1418, kbn, limit, '0xffffff') : '';
    this.noneGp.visible = camp === 0;
    this.listGrp.refreshList(camp && event ? event.getBoss() : []);
  }
}
