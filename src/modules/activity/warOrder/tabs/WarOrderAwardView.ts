import { commonList } from '#common/lists/nodes.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { passOf } from '../passOf.ts';
import { WarOrderConfig } from '../WarOrderConfig.ts';
import { passAwards } from './nodes.ts';
import { WarOrderAwardItem } from './WarOrderAwardItem.ts';

/** So many levels ahead a special one is looked for. */
const sight = 49;

const WarOrderAwardSkin = skin(
  { width: '100%', height: '100%' },
  label({ at: [46, 534, 84, 26], look: 'c s muted', text: tr(5027) }),
  label({ at: [142, 534, 220, 26], look: 'c s muted', text: tr(20926) }),
  label({ at: [372, 534, 220, 26], look: 'c s muted', text: tr(20927) }),
  commonList('levelList', {
    left: 38,
    width: 564,
    top: 562,
    bottom: 304,
    row: WarOrderAwardItem,
    gap: 8,
    isNest: true,
  }),
  group(
    { left: 38, width: 564, bottom: 182, height: 114 },
    frame('ui/panel-chosen'),
    label('nextLevelLb', { at: [8, 22, 84, 36], look: 'c b h' }),
    label('nextLb', { at: [4, 60, 92, 26], look: 'c x muted' }),
    passAwards('nextBaseList', { at: [104, 10, 222, 98] }),
    passAwards('nextLvList', { at: [334, 10, 222, 98] }),
  ),
);

/** The rewards of all levels, and the next special one below them. */
export class WarOrderAwardView extends viewOf(WarOrderAwardSkin) {
  override open(): void {
    super.open();
    this.updateByModel();
  }

  override updateByModel(): void {
    const record = passOf();
    if (!record) return;
    this.levelList.refreshList(record.getAwardSortInfo());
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
    this.nextLb.text = App.tr(level > last ? 20918 : 20920);
    this.nextBaseList.show(info?.baseAward ?? []);
    this.nextLvList.show(info?.lvAward ?? []);
  }
}
