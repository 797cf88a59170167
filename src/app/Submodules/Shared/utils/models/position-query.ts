/** The range of days that a position or movement query asks for. */
export class PositionQuery {
  readonly startDate: Date;
  readonly endDate: Date;

  constructor(startDate: Date, endDate?: Date) {
    this.startDate = startDate;
    this.endDate = endDate ?? startDate;
  }
}

/** A query for one investment account; the field order is the order in the query string. */
export class DetailedPositionQuery extends PositionQuery {
  readonly accountVyk: string;
  readonly transactionType?: string;

  constructor(date: Date, account: string, transactionType?: string) {
    super(date);
    this.accountVyk = account;
    if (transactionType) this.transactionType = transactionType;
  }
}
