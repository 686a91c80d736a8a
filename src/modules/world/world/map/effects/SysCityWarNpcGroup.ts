import { splitMuilt } from '#common/cells/pairs.ts';
import type { Group } from '#engine/display/Group.ts';
import { CityKind } from '#framework/ids/CityKind.ts';
import { WorldArmyGroup } from '../../../armies/WorldArmyGroup.ts';
import type { CityNpcPush } from '../../records/CityNpcPush.ts';
import { WorldConfig } from '../../WorldConfig.ts';

/** The five armies that reinforce a system city. They arrive when its countdown ends, from wherever they are first seen. */
export class SysCityWarNpcGroup {
  private readonly armies: WorldArmyGroup[] = [];

  setData(group: Group, wave: CityNpcPush): void {
    const city = WorldConfig.getCityMapPos(wave.cid);
    if (!city) return;
    const kind = WorldConfig.getCity(wave.cid)?.kind;
    const reach = (kind === CityKind.ming || kind === CityKind.di ? 200 : 150) * wave.getMovePer();
    for (const [at, [x, y]] of splitMuilt(WorldConfig.getInitValue('npcPosition') ?? '', ';', ',').entries()) {
      const start = { x: city.x + Number(x) * reach, y: city.y + Number(y) * reach };
      this.armies[at] ??= new WorldArmyGroup();
      this.armies[at].setData(group, start, city, wave.getCd(), undefined, 1, false);
    }
  }

  release(): void {
    for (const army of this.armies.splice(0)) army.release();
  }
}
