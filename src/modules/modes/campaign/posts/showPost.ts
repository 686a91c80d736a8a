import { formatLevel } from '#common/text/numbers.ts';
import { NpcConfig } from '#modules/hero/monsters/NpcConfig.ts';
import { showScene } from '../../widgets/stageScene.ts';
import type { PostVo } from '../records/PostVo.ts';

/** Shows the land of a post with its leader. */
export function showPost(scene: Parameters<typeof showScene>[0], { chapterId, backPic, name, monsters }: PostVo): void {
  const army = NpcConfig.getGroup(monsters);
  showScene(scene, {
    // The opening's posts lie before the first chapter.
    region: Math.max(1, chapterId % 100),
    leader: backPic,
    title: name,
    line: army ? `${army.name} · ${formatLevel(army.level)}` : '',
  });
}
