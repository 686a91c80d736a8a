import { commonList } from '#common/lists/nodes.ts';
import { button } from '#common/nodes.ts';
import { rewardSlots } from '#common/rewards/RewardSlots.ts';
import { rowDone } from '#engine/layout/furniture/lists.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { fill, group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { WarOrderConfig } from '../WarOrderConfig.ts';
import { WarOrderAwardState } from '../WarOrderConst.ts';
import { rowGap, WarOrderAwardItem } from './WarOrderAwardItem.ts';

const { CanGet } = WarOrderAwardState;
/** How many levels ahead the next special one is looked for. */
const sight = 49;

const WarOrderAwardSkin = skin(
  { width: '100%', height: '100%' },
  group(
    { at: [38, 478, 276, 84] },
    frame('ui/panel-light'),
    image({ source: 'icon/gift', at: [16, 15, 54, 54] }),
    label({ at: [84, 10, 180, 34], look: 'h', text: tr(20926) }),
    label({ at: [84, 44, 180, 28], look: 's muted', text: tr(20915) }),
  ),
  group(
    { at: [326, 478, 276, 84] },
    frame('ui/panel-dark'),
    image({ source: 'icon/seal', at: [10, 20, 44, 44] }),
    label({ at: [60, 10, 88, 34], look: 'h gilt', text: tr(20927) }),
    label('lockedLb', { at: [60, 44, 90, 28], look: 'night s muted', text: tr(20916) }),
    button('unlockBtn', { at: [152, 14, 114, 56], colour: 'gold', label: tr(20911) }),
    rowDone('boughtLb', { at: [152, 17, 114, 50], look: 'night s b', text: tr(7711) }),
  ),
  commonList('levelList', {
    left: 38,
    width: 564,
    top: 570,
    bottom: 244,
    row: WarOrderAwardItem,
    gap: rowGap,
    leadsTo: ({ baseAward, lvAward }) => baseAward === CanGet || lvAward === CanGet,
  }),
  group(
    { left: 38, width: 564, bottom: 138, height: 94 },
    frame('ui/panel-dark'),
    image({ source: 'ui/medal-gold', at: [14, 14, 62, 62] }),
    label('nextLevelLb', { at: [14, 12, 62, 60], look: 'c b' }),
    label('nextNameLb', { at: [84, 12, 116, 34], look: 'night b' }),
    label('nextLb', { at: [84, 44, 116, 30], look: 'night x muted' }),
    rewardSlots('nextBaseGifts', { at: [206, 10, 158, 74] }),
    fill({ colour: '#a86a1f', at: [372, 16, 2, 62] }),
    rewardSlots('nextLvGifts', { at: [382, 10, 158, 74] }),
  ),
);

/** The gifts of all levels for everybody and for those with the pass, and the next special level below them. */
export class WarOrderAwardView extends viewOf(WarOrderAwardSkin) {
  protected override childrenCreated(): void {
    this.unlockBtn.on('tap', this.showPrices, this);
  }

  override open(): void {
    super.open();
    this.updateByModel();
  }

  override updateByModel(): void {
    const model = modelOf(ControllerConst.WarOrder);
    const record = model?.actData;
    if (!record) return;
    const { isBought } = record;
    this.lockedLb.visible = this.unlockBtn.visible = !isBought;
    this.boughtLb.visible = isBought;
    this.unlockBtn.dot = model.getLockRedNum() > 0;
    const rows = record.getAwardSortInfo();
    this.levelList.refreshList(
      rows.map((row, at) => ({
        ...row,
        follows: rows[at - 1]?.level === row.level - 1,
        leads: rows[at + 1]?.level === row.level + 1,
      })),
    );
    this.showNext(record.level ?? 0);
  }

  /** The next level that is marked, or else the last one. */
  private showNext(reached: number): void {
    const last = WarOrderConfig.getMaxLevel();
    let level = reached + 1;
    while (level <= last && level < reached + sight && !WarOrderConfig.getVerLevel(level)?.show) level++;
    const shown = Math.min(level, last);
    const info = WarOrderConfig.getLevelInfo(shown);
    this.nextLevelLb.text = shown;
    this.nextNameLb.text = `${App.tr(5027)} ${shown}`;
    this.nextLb.text = App.tr(level > last ? 20918 : 20920);
    this.nextBaseGifts.show(info?.baseAward ?? []);
    this.nextLvGifts.show(info?.lvAward ?? []);
  }

  /** Shows what the pass costs. From now on its dot stays away. */
  private showPrices(): void {
    App.ViewManager.open(ViewConst.WarOrderViewHighView);
    const model = modelOf(ControllerConst.WarOrder);
    if (!model?.actData) return;
    model.actData.isClick = false;
    model.updateRed();
    model.notify();
  }
}
