import { SelectSortView } from './SelectSortView.ts';

/** One of three, for the menus of other hero pickers. */
export class SelectHeroThreeFilter extends SelectSortView {
  private selectIdx = 0;

  constructor(private readonly choices: { readonly names: readonly string[]; callbackFunc(index: number): unknown }) {
    super();
    this.on('added', () => this.selectRadio(this.selectIdx));
  }

  /** Moves the mark and tells nobody. */
  selectRadio(index: number): void {
    this.selectIdx = index;
    const callbackFunc = (chosen: number) => {
      this.selectIdx = chosen;
      this.choices.callbackFunc(chosen);
    };
    this.updataView({ names: this.choices.names, selectIdx: index, callbackFunc });
  }
}
