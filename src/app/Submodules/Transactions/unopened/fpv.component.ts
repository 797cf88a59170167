/*
 * Keeps the form model of a contribution together with the choices and texts for its fields. The
 * accounts are fetched once when the component starts and are put in a signal; the banks and kinds
 * of person are fixed lists. The state of the button is derived from the form, which must be
 * touched and have at least one valid field.
 */
import { Component, inject, OnInit, signal } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import type { CatalogueItem } from '@shared/services/catalogue/catalogue.service';
import { FpvAccount, FpvService } from '@shared/services/fpv/fpv.service';
import { answerOf } from '@shared/services/http/http-custom.service';
import { LoadingService } from '@shared/services/loading/loading.service';
import { textMap } from '@shared/services/translate/texts';
import { constants } from '@shared/utils/config/constants';
import { followControl } from '@shared/utils/follow-control';

/** The pension fund itself, among the client's pension products. */
const PRODUCT = '1';

/**
 * A function and not a shared constant, since each field needs its own control. The value null at
 * the start makes the field invalid until something is chosen.
 */
const required = <T>() => new FormControl<T | null>(null, Validators.required);

/** The older form for a contribution, which also asks for a bank and a kind of person. It has no view yet. */
@Component({ selector: 'app-fpv', standalone: false, template: '' })
export class FpvComponent implements OnInit {
  private readonly fpv = inject(FpvService);
  private readonly loading = inject(LoadingService);

  /**
   * The minimum for ammount is inclusive and ignores an empty field, so it is required that
   * rejects null.
   */
  readonly contributionForm = new FormGroup({
    account: required<CatalogueItem>(),
    ammount: new FormControl<number | null>(null, [
      Validators.required,
      Validators.min(constants.config.transactions.PSE.minAmmount),
    ]),
    bank: required<number>(),
    typePerson: required<string>(),
  });
  readonly fpvAccounts = signal<FpvAccount[]>([]);
  /**
   * The ids start at 0 and the names at 1: id 0 is "Banco 1" and id 2 is "Banco 3".
   * Validators.required accepts 0, so the first bank is a valid choice.
   */
  readonly banks = [0, 1, 2].map((id) => ({ id, name: `Banco ${id + 1}` }));
  readonly typePeople = [
    { value: 'natural', text: 'Natural' },
    { value: 'juridica', text: 'Jurídica' },
  ];
  /**
   * Grouped by field, because account, bank and person use the same keys label_select and
   * error_select for different texts.
   */
  readonly texts = {
    account: textMap({
      label_select: 'transactions.fpv.labels.ammount.SELECT_AMMOUNT_PLACEHOLDER',
      error_select: 'transactions.fpv.labels.ammount.SELECT_AMMOUNT_ERROR',
    }),
    ammount: textMap({ label: 'transactions.fpv.labels.ammount.INPUT_CURRENCY_PLACEHOLDER' }),
    bank: textMap({
      label_select: 'transactions.fpv.labels.ammount.SELECT_BANK_PLACEHOLDER',
      error_select: 'transactions.fpv.labels.ammount.SELECT_BANK_ERROR',
    }),
    person: textMap({
      label_select: 'transactions.fpv.labels.ammount.SELECT_PERSON_PLACEHOLDER',
      error_select: 'transactions.fpv.labels.ammount.SELECT_PERSON_ERROR',
    }),
  };
  /** One good answer is enough to go on. */
  readonly stateNextStepButton = followControl(
    signal(this.contributionForm),
    ({ touched, controls }) => (touched && Object.values(controls).some(({ valid }) => valid) ? 'active' : 'disabled'),
    'disabled',
  );

  ngOnInit(): void {
    // Angular doesn't wait for the promise; until the answer arrives the list of accounts is
    // empty.
    void this.getAccounts();
  }

  private async getAccounts(): Promise<void> {
    const accounts = await this.loading.during(() => answerOf(this.fpv.getAccountsFPV(PRODUCT)));
    // Without an answer the list is set to empty, so readers of the signal always find an array.
    this.fpvAccounts.set(accounts ?? []);
  }
}
