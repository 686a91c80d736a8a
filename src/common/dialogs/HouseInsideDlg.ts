import { registerClasses } from '#engine/classes.ts';
import { FullDlg } from './FullDlg.ts';

/** The frame of screens within a building of the city. */
class HouseInsideDlg extends FullDlg {
  protected override isIgnore(): boolean {
    return false;
  }

  protected override adaptHelp(): void {}

  get mainBgStr(): string {
    return this.bgImgStr;
  }
  set mainBgStr(name: string) {
    this.bgImgStr = name;
  }
}

registerClasses({ 'com.HouseInsideDlg': HouseInsideDlg });
