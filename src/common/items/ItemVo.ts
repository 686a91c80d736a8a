/** An item and how many: a class, so that lists of several kinds of records can tell it from the others. */
export class ItemVo {
  constructor(
    readonly id: number,
    readonly c: number,
  ) {}
}
