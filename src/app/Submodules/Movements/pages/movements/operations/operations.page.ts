/*
 * Shows the liquidity operations of an account in three tabs that share one request and one kind
 * of card. Selecting a tab changes selectedTab, from which the view is computed anew with the
 * columns for that tab. The column choice is exported as a function because the row components
 * outside this page use it, too.
 */
import { Component, computed, inject, signal } from '@angular/core';
import type { MovementView } from '@commons/components/movements-list/movements-list.component';
import { MovementsService } from '@shared/services/movements/movements.service';
import type { SecurityMovement } from '@shared/services/movements/records';
import { MovementTabs } from '@shared/utils/models/movements';
import { security, securityCard, securityColumns, taxes } from '../securities';

/** The movements of a tab as a table: only simultaneous operations have a withholding. */
export const operationColumns = (tab: string) => securityColumns(tab === 'simult' ? taxes : security.iva);

/** What happened with the client's repos, transfers of securities and simultaneous operations. */
@Component({
  selector: 'app-operations',
  standalone: false,
  template: `
    <app-movements-frame
      heading="liquidityoperation.config.labels.TITLE"
      color="liquidity"
      [page]="this"
      [compactFrom]="compactFrom"
      [tabs]="tabs"
      [selectedTab]="selectedTab()"
      (selectTab)="onSelectTab($event)"
    >
      <app-movements-list [page]="this" [view]="view()" />
    </app-movements-frame>
  `,
})
export class OperationsPage extends MovementTabs<SecurityMovement> {
  private readonly movements = inject(MovementsService);
  /**
   * Replaces the breakpoint of the base class with 992, as the variable income page does for its
   * similar columns.
   */
  protected override readonly breakpointDesktop = 992;
  /** The header needs less height on Android. */
  protected readonly compactFrom = navigator.userAgent.includes('Android') ? 228 : 238;
  /**
   * operationColumns compares the value 'simult' literally; renaming it here alone would drop the
   * withholding from that tab.
   */
  protected readonly tabs = [
    { labelCode: 'liquidityoperation.config.labels.tabs.REPOS', value: 'repos', text: '' },
    { labelCode: 'liquidityoperation.config.labels.tabs.LABEL_WARRANTIES', value: 'ttvs', text: '' },
    { labelCode: 'liquidityoperation.config.labels.tabs.SIMULTANEOUS', value: 'simult', text: '' },
  ];
  readonly selectedTab = signal('repos');
  /**
   * Each tab has seven columns; 'simult' differs in the tax column, which puts the withholding
   * below the IVA. The card is the same for all tabs: commission, compliance date and the net
   * value that securityCard appends.
   */
  protected readonly view = computed<MovementView<SecurityMovement>>(() => ({
    columns: operationColumns(this.selectedTab()),
    card: securityCard(security.commission, security.complianceDate),
  }));

  /**
   * The tab is not passed on, so the request is the same whichever tab is selected.
   */
  protected askLists(account: string) {
    return this.movements.getLiquidityOperations(account);
  }
}
