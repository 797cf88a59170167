import { Component, computed, input } from '@angular/core';
import { FormControl } from '@angular/forms';
import { followControl } from '@shared/utils/follow-control';
import { AccountField, AccountForm, isCompany } from '@shared/utils/models/transactions/account-fields';
import type { BankLists } from '@shared/utils/models/transactions/bank-page-fic';

/** The form for an account that is typed for one payout. */
@Component({
  selector: 'app-account-form',
  standalone: false,
  template: `
    @for (field of shown(); track field.name) {
      <app-account-field [field]="field" [form]="form()" [lists]="lists()" />
    }
  `,
  styleUrl: './account-form.component.scss',
})
export class AccountFormComponent {
  readonly form = input.required<AccountForm>();
  /** The flow's fields, in the order of the screen. */
  readonly fields = input.required<readonly AccountField[]>();
  readonly lists = input.required<Partial<BankLists>>();

  private readonly isInscribed = followControl(
    computed(() => this.form().controls.check ?? new FormControl(false)),
    ({ value }) => value === true,
    false,
  );
  private readonly isCompany = followControl(
    computed(() => this.form().controls.documentsType ?? new FormControl(null)),
    ({ value }) => isCompany(value),
    false,
  );
  /** An account that doesn't join the client's needs no name, and a company has no last name. */
  protected readonly shown = computed(() => {
    const without = [!this.isInscribed() && 'accountCustomName', this.isCompany() && 'lastName'];
    return this.fields().filter(({ name }) => !without.includes(name));
  });
}
