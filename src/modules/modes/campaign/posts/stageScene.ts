import { formatLevel } from '#common/text/numbers.ts';
import { assign } from '#engine/assign.ts';
import type { Image } from '#engine/display/Image.ts';
import type { Label } from '#engine/display/Label.ts';
import type { Place } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { resources } from '#engine/resource/ResourceManager.ts';
import { NpcConfig } from '#modules/hero/monsters/NpcConfig.ts';
import type { PostVo } from '../records/PostVo.ts';

interface Scene {
  readonly sceneImg: Image;
  readonly leaderImg: Image;
  readonly riseImg: Image;
  readonly leaderLb: Label;
  readonly postName: Label;
}

/** The land of a post, 524 x 280. A rise hides where the picture of its leader ends. */
export const stageScene = (place: Place) =>
  group(
    { width: 524, height: 280, clip: true, clipCorner: 8, ...place },
    image('sceneImg', { at: [0, 0, 524, 280] }),
    image({ source: 'ui/shade-top', at: [0, 0, 524, 100] }),
    image('leaderImg', {}),
    image('riseImg', { at: [0, 210, 524, 84] }),
    label('leaderLb', { at: [18, 12, 330, 28], look: 'lit s gilt' }),
    label('postName', { at: [18, 38, 350, 40], look: 'title', align: 'left' }),
  );

export function showScene(scene: Scene, { chapterId, backPic, name, monsters }: PostVo): void {
  // The opening's posts lie before the first chapter.
  const region = Math.max(1, chapterId % 100);
  const large = `${backPic}-large`;
  const isDrawnLarge = resources.knows(large);
  const army = NpcConfig.getGroup(monsters);
  scene.sceneImg.source = `campaign/scene-${region}`;
  scene.riseImg.source = `campaign/rise-${region}`;
  // Common leaders have only a bust, whose head fills it.
  const place = isDrawnLarge
    ? { left: 268, top: 6, width: 250, height: 312 }
    : { left: 300, top: 40, width: 190, height: 237 };
  assign(scene.leaderImg, { source: isDrawnLarge ? large : backPic }, place);
  scene.leaderLb.text = army ? `${army.name} · ${formatLevel(army.npclevel)}` : '';
  scene.postName.text = name;
}
