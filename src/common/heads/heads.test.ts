/*
 * Checks `AvatarIconView` on the stage of one client that both tests share. The first reuses a
 * single head for different people and compares pictures and glows; the second lets a list create
 * the head and measures where the real glow lies.
 */
import { beforeAll, expect, test, vi } from 'vitest';
import { ItemRenderer } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import type { SkeletonUtils } from '#framework/animation/SkeletonUtils.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import { type Client, startClient } from '#tests/support/client.ts';
import { CommonListBase } from '../lists/CommonListBase.ts';
import { AvatarIconView } from './AvatarIconView.ts';

let client: Client;
beforeAll(async () => {
  client = await startClient();
});

/**
 * Must equal `plainBorder` and `nobody` in AvatarIconView.ts, which are not exported.
 */
const white = 'v1_img_touxiangkuangbai_png';
const nobody = 'v1_img_touxiang_yinying_png';

test('a head of one player after the other has nothing left of the last one', () => {
  const glows: string[] = [];
  const effects = App.SkeletonUtils as SkeletonUtils;
  vi.spyOn(effects, 'addUIEffect').mockImplementation((_group, name) => void glows.push(name));
  vi.spyOn(effects, 'removeEffect').mockImplementation((_group, name) => void glows.splice(glows.indexOf(name), 1));
  // The head has to be on the stage first, since `shine` passes on a glow only while `onStage`
  // holds.
  const head = LayerManager.UI_Main.add(new AvatarIconView());
  // Running glows come last, so a result of three entries also proves that none is left.
  const looks = () => [head.iconStr, head.bgStr, head.wigStr, ...glows];
  const officer = 'hero/officer-40';

  // The portrait itself is green; VIP 9 makes it golden, and lets it glow.
  head.setAvatarInfo({ icon: 1, wig: 2, v: 9 });
  expect(looks()).toEqual([officer, 'v1_img_touxiangkuangjin_png', 'badge/frame-2', 'pzk_huanse_001']);
  // Without a VIP level `qua` falls to 0 and the portrait's own colour picks the border; without a
  // `boxId` the worn frame is emptied.
  head.setInfoData(1);
  expect(looks()).toEqual([officer, 'v1_img_touxiangkuanglv_png', '']);
  head.setAvatarInfo({ icon: 1, wig: 2, v: 9 });
  // No portrait has id 0, so `iconData` is undefined and both default pictures appear. The golden
  // head before each case gives it something to clear.
  head.setInfoData(0);
  expect(looks()).toEqual([nobody, white, '']);
  head.setAvatarInfo({ icon: 1, wig: 2, v: 9 });
  head.setNpcIcon({ icon: 'hero/luBu' });
  expect(looks()).toEqual(['hero/luBu', white, '']);
  head.destroy();
});

test('a head that a list fills before it has its size glows round its middle', async () => {
  class Row extends ItemRenderer<number> {
    protected override dataChanged(): void {
      const head = this.add(Object.assign(new AvatarIconView(), { width: 96, height: 96 }));
      head.setAvatarInfo({ icon: 1, wig: 0, v: 9 });
    }
  }
  const list = LayerManager.UI_Main.add(new CommonListBase<number>({ render: Row }));
  list.open();
  list.refreshList([1]);
  await client.wait(500);
  const [glow] = client.find('glowGrp').children;
  // Half of the 96 px side of `glowGrp`, in its own coordinates, which its scale does not alter.
  expect([glow?.x, glow?.y]).toEqual([48, 48]);
  list.destroy();
});
