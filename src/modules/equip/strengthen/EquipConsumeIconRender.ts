import { commIcon } from '#common/items/nodes.ts';
import { whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { image } from '#engine/layout/nodes.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import type { Material } from './materials.ts';
import { setPulsing } from './setPulsing.ts';

const EquipConsumeIconSkin = skin(
  { width: 96, height: 96 },
  image('defImg', { source: 'ui/slot-free', ...whole }),
  commIcon('icon', whole),
  image('btImg', { source: 'v1_img_tubiao14_png', at: [66, -6, 36, 36], visible: false }),
);

/** One of the five slots for the chosen materials of any kind of gear. Its row hears the taps. */
export class EquipConsumeIconRender extends rowOf(EquipConsumeIconSkin)<Material | undefined> {
  override touchEnabled = true;
  override touchChildren = false;

  protected override childrenCreated(): void {
    this.on('removed', () => setPulsing(this.btImg, false));
  }

  protected override dataChanged(): void {
    const { data } = this;
    this.defImg.visible = !data;
    this.icon.visible = Boolean(data);
    if (data) this.icon.data = { item: { id: data.id, c: 1 }, uid: data.uid, hideEff: true };
    setPulsing(this.btImg, Boolean(data?.isShowBt));
  }
}
