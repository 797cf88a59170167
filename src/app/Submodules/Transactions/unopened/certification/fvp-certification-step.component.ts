/*
 * Offers origins of money to tick, with a text for an origin not listed, and passes the result to
 * ContributionService once it is complete. The two groups serve the display; their controls belong
 * to one form, so a tick in either group counts. The tick for the other origin switches the text
 * field on and off, and with it whether the text is required.
 */
import { Component, inject, signal } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { ContributionService, OriginCertification } from '@shared/services/transactions/contribution.service';
import { followControl } from '@shared/utils/follow-control';

interface Origin {
  id: string;
  labelCode: string;
  control: FormControl<boolean>;
}

/**
 * Each call creates a control of its own. Being non-nullable, it returns to false on a reset, not
 * to null.
 */
const origin = (id: string, labelCode: string): Origin => ({
  id,
  labelCode,
  control: new FormControl(false, { nonNullable: true }),
});

/** The client certifies where the money of future contributions will come from. */
@Component({
  selector: 'app-fvp-certification-step',
  standalone: false,
  templateUrl: './fvp-certification-step.component.html',
  styleUrl: './fvp-certification-step.component.scss',
})
export class FvpCertificationStepComponent {
  private readonly flow = inject(ContributionService);
  /**
   * Kept by name because its control also governs the description. The same object stands in the
   * second group, so the tick on the page is the one followed here.
   */
  private readonly other = origin('other', 'transactions.fpv.labels.certifications.options.OTHER');
  protected readonly originsGroup1 = [
    origin('salary', 'transactions.fpv.labels.certifications.options.SALARY'),
    origin('services', 'transactions.fpv.labels.certifications.options.GENERAL_SERVICES'),
    origin('fees', 'transactions.fpv.labels.certifications.options.FEES'),
    origin('gains', 'transactions.fpv.labels.certifications.options.FINANCIAL_GAINS'),
  ];
  protected readonly originsGroup2 = [
    origin('commission', 'transactions.fpv.labels.certifications.options.COMMISSIONS'),
    origin('leases', 'transactions.fpv.labels.certifications.options.LEASES'),
    this.other,
  ];
  /**
   * Both groups in one list, for building the form and for looking for a tick.
   */
  private readonly origins = [...this.originsGroup1, ...this.originsGroup2];

  /** It belongs to the form only while another origin is ticked, and keeps its text meanwhile. */
  protected readonly descriptionOther = new FormControl<string | null>(null, [
    Validators.required,
    Validators.pattern(/\S/),
  ]);
  /**
   * The origins are keyed by id, as in { salary: true, other: false }. A repeated id would replace
   * the earlier control in the form.
   */
  private readonly originsForm = new FormGroup({
    origins: new FormGroup(Object.fromEntries(this.origins.map(({ id, control }) => [id, control]))),
    descriptionOther: this.descriptionOther,
  });
  protected readonly isOtherOptionSelected = followControl(signal(this.other.control), ({ value }) => value, false);
  protected readonly isComplete = followControl(signal(this.originsForm), () => this.validateOrigins(), false);

  constructor() {
    // The other origin begins unticked and valueChanges doesn't emit the initial value, so the
    // text has to be disabled here once. A disabled control doesn't count for validity: salary
    // alone is enough without a text.
    this.descriptionOther.disable();
    this.other.control.valueChanges.subscribe((isOther) =>
      isOther ? this.descriptionOther.enable() : this.descriptionOther.disable(),
    );
  }

  protected readonly onValidateForm = (): void => {
    // Taking value and not the raw value leaves out the description while it is disabled, although
    // its text is kept in the control.
    if (this.validateOrigins()) this.flow.setDataCertification(this.originsForm.value as OriginCertification);
  };

  /** At least one origin, and what the other one is. */
  private validateOrigins(): boolean {
    // With nothing ticked the form is valid, but no origin is found, so the result is false. With
    // the other origin ticked and only spaces typed, required is met but the pattern is not, and
    // the result is false again.
    return this.originsForm.valid && this.origins.some(({ control }) => control.value);
  }
}
