import type { GodsuitRecord } from './messages.ts';
import type { GodsuitRow } from './rows.ts';

/** A piece of regalia. The model keeps the same record up to date. */
export class GodsuitVo {
  id = 0;
  uid = '';
  starLv = 0;
  strLv = 0;
  /** The piece is worn. */
  w = false;
  /** With its own level and stars; refining belongs to the position. */
  score = 0;
  /** Name of its position. */
  pn = '';
  /** The piece lies in a slot of the compose screen. */
  isN = false;

  constructor(
    record: GodsuitRecord,
    public conf: GodsuitRow,
  ) {
    this.update(record);
  }

  update({ id, uid, starLv, strLv }: GodsuitRecord): void {
    this.id = id;
    this.uid = uid;
    this.starLv = starLv;
    this.strLv = strLv;
  }
}
