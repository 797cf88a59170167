import { AbstractControl, FormControl, FormGroup, ValidationErrors, ValidatorFn, Validators } from '@angular/forms';
import type { CatalogueItem } from '@shared/services/catalogue/catalogue.service';
import { DEFAULT_BOUNDS, DocumentBounds, maxLength } from '@shared/utils/documents';

/** An account that is typed for one payout, with what each flow asks about it. */
export interface TypedAccount {
  /** Whether it is the client's own, where a flow asks. */
  holderType?: CatalogueItem;
  documentsType: CatalogueItem;
  document: string;
  /** The same once more, where a flow wants it twice. */
  confirmDocument?: string;
  accountHolder: string;
  /** Where a flow asks for it by itself. A company has none. */
  lastName?: string;
  banks: CatalogueItem;
  accountsType: CatalogueItem;
  accountNumber: string;
  confirmAccountNumber?: string;
  /** Whether it shall join the client's accounts, and under which name. */
  check: boolean;
  accountCustomName: string;
}

export type AccountFieldName = keyof TypedAccount;

interface AccountFieldRule {
  kind: 'choice' | 'document' | 'name' | 'number' | 'switch';
  /** The language keys of its label, of what stands in an empty choice, and of what is wrong with an empty field. */
  label: string;
  placeholder?: string;
  error?: string;
  /** How long a number may be. */
  maxLength?: number;
  /** A number that may hold letters, whatever its type of document. */
  isLettered?: boolean;
  rules?: ValidatorFn[];
  /** The field whose number is typed here again. */
  repeats?: AccountFieldName;
  /** What is wrong where the two numbers differ, instead of the note below. */
  different?: string;
  /** Shares its line with the next or the last field on wide screens. */
  isHalf?: boolean;
}

/** A field as a flow has it: its id, and what the flow has otherwise than the table. */
export interface AccountField extends Partial<
  Pick<AccountFieldRule, 'label' | 'error' | 'maxLength' | 'isLettered' | 'different'>
> {
  name: AccountFieldName;
  id: string;
}

const NOT_BLANK = [Validators.required, Validators.pattern(/\S/)];

/**
 * The control table of the bank steps: all that a flow may ask about a typed account. `accountForm` makes the form of
 * the fields that a flow has, `app-account-form` shows them.
 */
export const ACCOUNT_FIELDS: Record<AccountFieldName, AccountFieldRule> = {
  holderType: { kind: 'choice', label: 'transactions.fic.labels.nonCurrent.HOLDER_TYPE', rules: [Validators.required] },
  documentsType: {
    kind: 'choice',
    label: 'transactions.fic.labels.nonCurrent.TYPEID',
    placeholder: 'transactions.fic.labels.funds.SELECT_DOCUMENT_TYPE',
    rules: [Validators.required],
    isHalf: true,
  },
  document: {
    kind: 'document',
    label: 'transactions.fic.labels.nonCurrent.NUMBERID',
    rules: [Validators.required, hasItsLength],
    isHalf: true,
  },
  confirmDocument: {
    kind: 'document',
    label: 'transactions.fic.labels.nonCurrent.NUMBERIDCONFIRM',
    rules: [Validators.required],
    repeats: 'document',
  },
  accountHolder: {
    kind: 'name',
    label: 'transactions.fic.labels.nonCurrent.HOLDER',
    error: 'transactions.fic.labels.nonCurrent.HOLDER_ERROR',
    rules: NOT_BLANK,
  },
  lastName: {
    kind: 'name',
    label: 'transactions.fic.labels.nonCurrent.LAST_NAME',
    error: 'transactions.fic.labels.nonCurrent.LAST_NAME_ERROR',
    rules: [hasLastName],
  },
  banks: {
    kind: 'choice',
    label: 'transactions.fic.labels.nonCurrent.ENTITY',
    placeholder: 'transactions.fic.labels.funds.SELECT_BANK',
    rules: [Validators.required],
    isHalf: true,
  },
  accountsType: {
    kind: 'choice',
    label: 'transactions.fic.labels.nonCurrent.ACCOUNTTYPE',
    placeholder: 'transactions.fic.labels.funds.SELECT_ACCOUNT_TYPE',
    rules: [Validators.required],
    isHalf: true,
  },
  accountNumber: {
    kind: 'number',
    label: 'transactions.fic.labels.nonCurrent.ACCOUNTID',
    error: 'transactions.fic.labels.nonCurrent.ACCOUNTID_ERROR',
    rules: [Validators.required],
  },
  confirmAccountNumber: {
    kind: 'number',
    label: 'transactions.fic.labels.nonCurrent.ACCOUNTIDCONFIRM',
    rules: [Validators.required],
    repeats: 'accountNumber',
  },
  check: { kind: 'switch', label: 'transactions.fic.labels.nonCurrent.INSCRIBE' },
  accountCustomName: { kind: 'name', label: 'transactions.fic.labels.nonCurrent.CUSTOM_NAME' },
};

export type AccountForm = FormGroup<{ [K in AccountFieldName]?: FormControl<TypedAccount[K] | null> }>;

/** The form for these fields. */
export function accountForm(fields: readonly AccountField[]): AccountForm {
  return new FormGroup(
    Object.fromEntries(fields.map(({ name }) => [name, new FormControl(null, ACCOUNT_FIELDS[name].rules)])),
    (form) => {
      const hasDifferent = fields.some(({ name }) => isDifferent(form as AccountForm, name));
      return hasDifferent ? { different: true } : null;
    },
  ) as AccountForm;
}

/** Whether a number that is typed twice isn't the same both times. */
export function isDifferent({ controls }: AccountForm, name: AccountFieldName): boolean {
  const { repeats } = ACCOUNT_FIELDS[name];
  return !!repeats && controls[name]?.value !== controls[repeats]?.value;
}

/** Whether the holder of such a document is a company. */
export const isCompany = (type: CatalogueItem | null | undefined): boolean => type?.strDescripcion === 'NIT';

/** How long the number of a document of this type is. */
export function documentBounds(type: CatalogueItem | null | undefined): DocumentBounds {
  return maxLength(type?.strAbreviatura) ?? DEFAULT_BOUNDS;
}

/** The type of document that stands beside a field. The form's own value may be behind while all fields are being set. */
const typeBeside = ({ parent }: AbstractControl) => (parent as AccountForm | null)?.controls.documentsType?.value;

function hasItsLength(control: AbstractControl<string | null>): ValidationErrors | null {
  const { minCharacters, maxCharacters } = documentBounds(typeBeside(control));
  const length = control.value?.length ?? 0;
  return length >= minCharacters && length <= maxCharacters ? null : { length: { minCharacters, maxCharacters } };
}

function hasLastName(control: AbstractControl<string | null>): ValidationErrors | null {
  return isCompany(typeBeside(control)) ? null : Validators.compose(NOT_BLANK)!(control);
}
