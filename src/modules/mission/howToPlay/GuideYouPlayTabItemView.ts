import { BaseButton } from '#common/buttons/BaseButton.ts';

/** Pictures by menu: chosen, and plain. */
const faces: Readonly<Record<number, readonly [string, string]>> = {
  1: ['jnw_btn_wybq_png', 'jnw_btn_wybq_an_png'],
  2: ['jnw_btn_wyfz_png', 'jnw_btn_wyfz_an_png'],
  3: ['jnw_btn_wyzd_png', 'jnw_btn_wyzd_an_png'],
  4: ['jnw_btn_mffl_png', 'jnw_btn_mffl_an_png'],
};

/** The tab of one menu of "how to play". */
export class GuideYouPlayTabItemView extends BaseButton {
  constructor(
    readonly menuType: number,
    chosen: (menuType: number) => unknown,
  ) {
    super();
    this.name = `tab_${menuType}`;
    this.width = 126;
    this.height = 60;
    this.on('tap', () => chosen(menuType));
  }

  setSelected(selected: boolean): void {
    this.face = faces[this.menuType]?.[selected ? 0 : 1] ?? '';
  }
}
