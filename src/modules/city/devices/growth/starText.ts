import { formatPercent } from '#common/text/numbers.ts';
import { DevicesConfig } from '../DevicesConfig.ts';

/** What so many stars add to the attributes of a device: "20%". */
export const starText = (device: number, star: number): string =>
  formatPercent(DevicesConfig.getStarRatio(device, star));
