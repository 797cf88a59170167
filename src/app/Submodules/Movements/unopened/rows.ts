/*
 * Wraps the shared movements table in components that show one movement as a row, or a whole list.
 * The columns come from the pages and the securities definitions, so a change there shows here
 * without further edits. Single rows inherit their required movement input from a common base and
 * add only their columns. For liquidity operations the columns depend on the tab and are therefore
 * computed.
 */
import { Component, computed, Directive, input } from '@angular/core';
import type {
  DerivativeDailyValuation,
  DerivativeTransaction,
  ForeignExchangeMovement,
  PortfolioMovement,
  SecurityMovement,
} from '@shared/services/movements/records';
import { currencyColumns } from '../pages/movements/currencies/currencies.page';
import { transactionColumns, valuationColumns } from '../pages/movements/derivates/derivates.page';
import { operationColumns } from '../pages/movements/operations/operations.page';
import { portfolioColumns } from '../pages/movements/portfolio/portfolio.page';
import { security, securityColumns, taxes } from '../pages/movements/securities';

/**
 * The table expects a list, so the single movement is wrapped in an array. The columns are read as
 * a plain field; a component whose columns are a signal needs a template that calls it.
 */
const template = `<app-movements-table [columns]="columns" [movements]="[movement()]" />`;

/** Base of the components that show one movement as a row for wide screens. */
@Directive()
abstract class MovementRow<T> {
  /**
   * Required: reading it before the parent has bound a value throws an error.
   */
  readonly movement = input.required<T>();
}

@Component({ selector: 'app-foreignexchange-row', standalone: false, template })
export class ForeignexchangeRowComponent extends MovementRow<ForeignExchangeMovement> {
  protected readonly columns = currencyColumns;
}

@Component({ selector: 'app-derivatives-transactions-row', standalone: false, template })
export class DerivativesTransactionsRowComponent extends MovementRow<DerivativeTransaction> {
  protected readonly columns = transactionColumns;
}

@Component({ selector: 'app-derivatives-valuation-row', standalone: false, template })
export class DerivativesValuationRowComponent extends MovementRow<DerivativeDailyValuation> {
  protected readonly columns = valuationColumns;
}

@Component({ selector: 'app-fixed-movement-row', standalone: false, template })
export class FixedMovementRowComponent extends MovementRow<SecurityMovement> {
  /**
   * No columns of its own, so the seven common ones, with the withholding below the IVA.
   */
  protected readonly columns = securityColumns(taxes);
}

@Component({ selector: 'app-variable-movement-row', standalone: false, template })
export class VariableMovementRowComponent extends MovementRow<SecurityMovement> {
  /**
   * The same arguments as on the variable income page, which add the price as an eighth column.
   */
  protected readonly columns = securityColumns(taxes, security.price);
}

@Component({ selector: 'app-portfolio-row', standalone: false, template })
export class PortfolioRowComponent extends MovementRow<PortfolioMovement> {
  protected readonly columns = portfolioColumns;
}

/**
 * Has its own template because its columns are a signal and must be called.
 */
@Component({
  selector: 'app-operations-movement-row',
  standalone: false,
  template: `<app-movements-table [columns]="columns()" [movements]="[movement()]" />`,
})
export class OperationsMovementRowComponent extends MovementRow<SecurityMovement> {
  /** The tab that the movement stands in. */
  readonly typeOperation = input('');
  /**
   * Follows the input: 'simult' gives the IVA with the withholding below it, any other value the
   * IVA alone.
   */
  protected readonly columns = computed(() => operationColumns(this.typeOperation()));
}

/** The movements of a tab of the liquidity operations on wide screens. */
@Component({
  selector: 'app-operations-movements-desktop',
  standalone: false,
  template: `<app-movements-table [columns]="columns()" [movements]="movements()" />`,
})
export class OperationsMovementsDesktopComponent {
  readonly movements = input.required<SecurityMovement[]>();
  /**
   * Applies to the whole list, so movements of different tabs need separate tables.
   */
  readonly typeOperation = input('');
  /**
   * Computed rather than fixed at creation, when the input is not bound yet; a later change of tab
   * replaces the columns.
   */
  protected readonly columns = computed(() => operationColumns(this.typeOperation()));
}

/** The movements of the money at the client's disposal on wide screens. */
@Component({
  selector: 'app-portfolio-desktop',
  standalone: false,
  template: `<app-movements-table [columns]="columns" [movements]="movements()" />`,
})
export class PortfolioDesktopComponent {
  readonly movements = input.required<PortfolioMovement[]>();
  /**
   * The very array that the portfolio page uses, so altering it in place would affect both.
   */
  protected readonly columns = portfolioColumns;
}
