import { Animation } from '#engine/animation/Animation.ts';
import { Film } from '#engine/animation/Film.ts';
import { Group } from '#engine/display/Group.ts';
import { resources } from '#engine/resource/ResourceManager.ts';
import { App } from '#framework/App.ts';
import { tradeShip } from './shipState.ts';

const size = 200;

/** A ship under sail or at the wharf, placed by its corner. */
export class Ship extends Group {
  constructor(
    readonly type: number,
    isMoored = false,
  ) {
    super();
    this.width = size;
    this.height = size;
    this.inLayout = false;
    const isTrade = type === tradeShip;
    if (isMoored) void this.moor(`city/ship-${isTrade ? 'trade' : 'pirate'}-moored`);
    else App.SkeletonUtils?.addUIEffect(this, isTrade ? 'plix_czdh_smbws_001' : 'plix_czdh_zc_001', 0, 0, 0);
  }

  private async moor(picture: string): Promise<void> {
    await resources.loadPicture(picture);
    if (this.node.destroyed) return;
    const pose = [size / 2, size / 2, 1, 1, 0, 1] as const;
    const [time, rate, cells] = [4000, 3, [0, 1, 2, 3]];
    const parts = [{ picture, cells, rate, keys: [[0, ...pose] as const, [time, ...pose] as const] }];
    const film = new Film(picture, { animations: { bf: { time, loop: true, parts } } });
    this.add(new Animation(film)).play('bf');
  }
}
