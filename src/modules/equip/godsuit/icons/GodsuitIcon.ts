import { registerClass } from '#engine/classes.ts';
import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { StarredIcon } from '../../widgets/StarredIcon.ts';
import { GodsuitConfig } from '../GodsuitConfig.ts';
import { GodsuitVo } from '../GodsuitVo.ts';

/** A position of the lord or a slot, with its piece or without one. */
export interface GodsuitPlace {
  readonly vo?: GodsuitVo | undefined;
  /** The position on the lord. */
  readonly num?: number;
  /** What would go into an empty slot, in a frame of that quality. */
  readonly wanted?: { readonly name: string; readonly quality: number } | undefined;
  readonly clicked?: (place: GodsuitPlace) => unknown;
}

/** A piece of regalia with its name, or an empty position. A tap shows what the piece gives, unless its place says otherwise. */
export class GodsuitIcon extends StarredIcon {
  private place: GodsuitPlace = {};

  constructor() {
    super();
    this.showName(true);
  }

  set data(data: GodsuitVo | GodsuitPlace | undefined) {
    if (!data) return;
    this.place = data instanceof GodsuitVo ? { vo: data } : data;
    const { vo, num = 0, wanted } = this.place;
    this.setRedDot(0);
    const empty = wanted
      ? { ...wanted, icon: 'ui/sign-plus' }
      : { name: App.tr(21063), quality: 0, icon: GodsuitConfig.getInitConf(num)?.icon };
    this.showThing(vo?.conf ?? empty, undefined, !vo);
    this.showLevel(vo?.strLv);
    this.showStar(vo?.starLv);
    this.fade(!vo && !wanted);
  }

  showName(isShown = false): void {
    this.foot.visible = isShown;
  }

  protected override tapped(): void {
    const { vo, clicked } = this.place;
    if (!vo && !clicked) return;
    this.playTap();
    if (clicked) clicked(this.place);
    else if (vo) App.ViewManager.open(ViewConst.GodsuitPerView, vo);
  }
}

registerClass('GodsuitIcon', GodsuitIcon);
