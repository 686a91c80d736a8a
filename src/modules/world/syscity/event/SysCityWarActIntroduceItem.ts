import { rowPanel } from '#engine/layout/furniture/lists.ts';
import { whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { CityKind } from '#framework/ids/CityKind.ts';
import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import type { HeldCity } from '../../main/model/SysCityWar.ts';
import { jumpToTile } from '../../world/askWorld.ts';

const SysCityWarActIntroduceItemSkin = skin(
  { width: 276, height: 256 },
  rowPanel({}),
  image('cityImg', { centerX: 0, top: 4, height: 160 }),
  image('protectImg', { source: 'icon/shieldPeace', at: [214, 12, 48] }),
  group('effectGp', whole),
  label('nameLb', { at: [12, 150, 140, 30], look: 'b' }),
  label('stateLb', { at: [140, 150, 124, 30] }),
  label('belongLb', { at: [12, 186, 252, 26], look: 's muted' }),
  label('taishouLb', { at: [12, 214, 252, 26], look: 's muted' }),
);

const fire = 'cczd_db_gc_001';
const [atPeace, foughtOver] = [0, 2];

/** Text id and look of each state. */
const states = [
  [3466, 'r s good'],
  [3467, 'r s link'],
  [3476, 'r s bad'],
] as const;

/** One system city: its state in the war, and who holds it. */
export class SysCityWarActIntroduceItem extends rowOf(SysCityWarActIntroduceItemSkin)<HeldCity> {
  protected override childrenCreated(): void {
    this.cityImg.on('tap', () => {
      const { x, y } = this.data;
      if (x && y) jumpToTile(x, y, ViewDotType.systemCity);
    });
  }

  protected override dataChanged(): void {
    const { name, cityImg, kind, st, ln, pn } = this.data;
    const [state, look] = states[st] ?? states[atPeace];
    this.nameLb.text = App.tr(3461, name);
    this.cityImg.source = cityImg;
    this.protectImg.visible = st === atPeace;
    this.stateLb.text = App.tr(state);
    this.stateLb.look = look;
    this.belongLb.text = App.tr(3468, ln || App.tr(3457));
    this.taishouLb.visible = kind !== CityKind.xian;
    this.taishouLb.text = App.tr(3469, pn || App.tr(3457));
    const effect = { animation: 'bf', scaleX: 0.22, scaleY: 0.22 };
    if (st === foughtOver) App.SkeletonUtils?.addUIEffect(this.effectGp, fire, 138, 115, -1, effect);
    else App.SkeletonUtils?.removeEffect(this.effectGp, fire);
  }
}
