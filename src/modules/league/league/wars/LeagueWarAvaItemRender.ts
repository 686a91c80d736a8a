import { IconViewType } from '#common/heads/IconViewType.ts';
import { avatarIcon } from '#common/heads/nodes.ts';
import { frame, whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import type { WareMsg } from '#modules/world/world/records/CityWarMsg.ts';

/** What a place of a rally holds: an army, a free place of the defence or of the attack, somebody out of sight, or how many more there are. */
export const WarSlot = { army: 0, defend: 1, attack: 2, hidden: 3, more: 4 } as const;
export type WarSlot = (typeof WarSlot)[keyof typeof WarSlot];

export interface WarPlace {
  readonly leader: 0 | 1;
  readonly jiaru: WarSlot;
  readonly wareMsg?: WareMsg;
  /** Armies for which the row has no place. */
  readonly more?: number;
}

/** Worn frames stand out by 4 px on each side. */
const place = { at: [4, 10, 46, 46] } as const;

const leagueWarAvaItem = skin(
  { width: 54, height: 62 },
  avatarIcon('head', { ...place, touchEnabled: false }),
  image('joinImg', place),
  group('hideGp', place, frame('ui/slot-empty'), label('hideLb', { ...whole, look: 'c b night' })),
  image('leaderImg', { source: 'icon/crown', at: [-2, 1, 24] }),
);

const joinPictures: Partial<Record<WarSlot, string>> = {
  [WarSlot.defend]: 'v1_btn_lan_jiaru_png',
  [WarSlot.attack]: 'v1_btn_hong_jiaru_png',
};

/** One place of a rally on its card. */
export class LeagueWarAvaItemRender extends rowOf(leagueWarAvaItem)<WarPlace> {
  protected override dataChanged(): void {
    const { leader, jiaru, wareMsg, more = 0 } = this.data;
    this.head.visible = !!wareMsg;
    if (wareMsg?.npcId) this.head.setNpcIconByNpcID(wareMsg.npcId);
    else if (wareMsg) this.head.update(wareMsg.ic, wareMsg.wid, IconViewType.ROLE);
    this.joinImg.source = joinPictures[jiaru] ?? '';
    this.hideGp.visible = jiaru === WarSlot.hidden || jiaru === WarSlot.more;
    this.hideLb.text = more > 0 ? `+${more}` : '?';
    this.leaderImg.visible = leader === 1;
  }
}
