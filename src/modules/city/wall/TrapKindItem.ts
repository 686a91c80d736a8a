import { assign } from '#engine/assign.ts';
import { skin } from '#engine/layout/node.ts';
import { image, label } from '#engine/layout/nodes.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { CityWallUtil } from './CityWallUtil.ts';

interface KindSign {
  readonly kind: number;
  readonly isCurrent: boolean;
  readonly choose: () => unknown;
}

const TrapKindSkin = skin(
  { width: 132, height: 104 },
  image('groundImg', { centerX: 0, centerY: -12 }),
  image('kindImg', { centerX: 0, centerY: -14 }),
  label('nameLb', { left: 0, right: 0, bottom: 0, height: 26 }),
);

/** The way to one of the pages. */
export class TrapKindItem extends rowOf(TrapKindSkin)<KindSign> {
  override touchEnabled = true;

  protected override childrenCreated(): void {
    this.on('tap', () => this.data.choose());
  }

  protected override dataChanged(): void {
    const { kind, isCurrent } = this.data;
    const size = isCurrent ? 80 : 64;
    assign(this.groundImg, { source: `v1_btn_chengfang0${isCurrent ? 1 : 2}_png`, width: size, height: size });
    assign(this.nameLb, { text: CityWallUtil.getTrapOf(kind)?.name ?? '', look: isCurrent ? 'c x b' : 'c x muted' });
    assign(this.kindImg, { source: CityWallUtil.getTrapImg(kind), width: size * 0.7, grey: !isCurrent });
  }
}
