import { assign } from '#engine/assign.ts';
import type { Image } from '#engine/display/Image.ts';
import type { Label } from '#engine/display/Label.ts';
import type { Place } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { resources } from '#engine/resource/ResourceManager.ts';

interface Scene {
  readonly sceneImg: Image;
  readonly leaderImg: Image;
  readonly riseImg: Image;
  readonly leaderLb: Label;
  readonly postName: Label;
}

interface Stage {
  /** Whose land it is: that of a chapter of the campaign. */
  readonly region: number;
  /** Picture of the leader. */
  readonly leader: string;
  readonly title: string;
  /** Above the title. */
  readonly line: string;
}

/** The land of a stage, 524 x 280. A rise hides where the picture of its leader ends. */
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

export function showScene(scene: Scene, { region, leader, title, line }: Stage): void {
  const large = `${leader}-large`;
  const isDrawnLarge = resources.knows(large);
  scene.sceneImg.source = `campaign/scene-${region}`;
  scene.riseImg.source = `campaign/rise-${region}`;
  // Common leaders have only a bust, whose head fills it.
  const place = isDrawnLarge
    ? { left: 268, top: 6, width: 250, height: 312 }
    : { left: 300, top: 40, width: 190, height: 237 };
  assign(scene.leaderImg, { source: isDrawnLarge ? large : leader }, place);
  scene.leaderLb.text = line;
  scene.postName.text = title;
}
