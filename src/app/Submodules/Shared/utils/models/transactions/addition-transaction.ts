import { Directive, inject, OnInit, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { NavigationEnd, Router } from '@angular/router';
import { ViewPort } from '../view-port';
import type { TransactionsFIC } from './transactions-fic';

/** A step of a flow, as the flow's shell lists it. */
export interface WizardStep {
  id: number;
  /** The language key of its name. */
  labelCode: string;
  text: string;
  state: 'active' | 'inactive';
  route: string;
}

/** The steps of a flow, by the language keys of their names and their routes. The client begins with the first one. */
export function wizardSteps(steps: readonly (readonly [labelCode: string, route: string])[]): WizardStep[] {
  return steps.map(([labelCode, route], index) => {
    const state = index === 0 ? 'active' : 'inactive';
    return { id: index + 1, labelCode, text: '', state, route };
  });
}

/** Base of the shells around the steps of a flow. A shell stays while the steps take turns in it. */
@Directive()
export abstract class AdditionTransaction extends ViewPort implements OnInit {
  protected abstract readonly flow: Pick<TransactionsFIC<object>, 'cancelTransaction'>;
  /** The steps that there is no leaving any more, such as the result. */
  protected abstract readonly endpointsInvalid: readonly string[];
  abstract readonly steps: readonly WizardStep[];
  /** Whether the client can still give the flow up. */
  readonly displayCancelButton = signal(true);

  constructor() {
    super();
    inject(Router)
      .events.pipe(takeUntilDestroyed())
      .subscribe((event) => {
        if (event instanceof NavigationEnd) this.validateRoute(event.urlAfterRedirects);
      });
  }

  ngOnInit(): void {
    this.onInitViewport();
  }

  validateRoute(route: string): void {
    this.displayCancelButton.set(!this.endpointsInvalid.includes(route));
  }

  // Nobody calls what follows.

  readonly onCancel = (): void => this.flow.cancelTransaction();
}
