import type { TabRecord } from '#common/tabs/TabRecord.ts';
import { whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { image, label } from '#engine/layout/nodes.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';

/** In the order of the tabs: items, gear, books, relics, charts, wings, regalia. */
const icons = ['chest', 'helmet', 'books', 'mirror', 'map', 'feather', 'crown'] as const;

const ThingTabSkin = skin(
  { width: 78, height: 78 },
  image('panelImg', { ...whole }),
  image('iconImg', { centerX: 0, top: 8, width: 38 }),
  label('nameLb', { left: 2, right: 2, top: 46, height: 26 }),
);

/** The tab of a kind of things, with its picture. */
export class ThingTab extends rowOf(ThingTabSkin)<TabRecord<number>> {
  protected override dataChanged(): void {
    const { name, selected, index } = this.data;
    this.panelImg.source = selected ? 'ui/panel-chosen' : 'ui/panel-dark';
    this.iconImg.source = `icon/${icons[index] ?? 'chest'}`;
    this.nameLb.text = name;
    this.nameLb.look = selected ? 'c x b' : 'c x b night muted';
  }
}
