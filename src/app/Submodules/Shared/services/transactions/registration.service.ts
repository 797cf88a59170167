import { inject, Injectable } from '@angular/core';
import { constants } from '@shared/utils/config/constants';
import type { TypedAccount } from '@shared/utils/models/transactions/account-fields';
import { TransactionsFIC } from '@shared/utils/models/transactions/transactions-fic';
import { buildQueryStringByObject } from '@shared/utils/query-string';
import { HttpCustomService } from '../http/http-custom.service';
import { StorageService } from '../storage/storage.service';
import { UserService } from '../user/user.service';
import { UtilsService } from '../utils/utils.service';
import { hasAccount, type InscriptionAnswer, judgeInscription, registrationOrder } from './registration-order';

const { servicePaths } = constants;
const { fic, fpv } = constants.endpoints.transactions;

/** The registration of a bank account, for withdrawals to come. It touches none that is under way. */
export abstract class RegistrationService extends TransactionsFIC<TypedAccount> {
  private readonly http = inject(HttpCustomService);
  private readonly storage = inject(StorageService);
  private readonly user = inject(UserService);
  private readonly base = inject(UtilsService).getBaseUrl('portal');

  /** The steps, and the places before and after them. */
  abstract readonly routes: Readonly<
    Record<'home' | 'holder' | 'entity' | 'confirmOrigin' | 'resultOrigin' | 'bank', string>
  >;
  protected abstract readonly path: string;
  protected abstract readonly bankNumber: 'id' | 'idUnity';

  /** Keeps whose account it is, and asks for the account. */
  onSelectHolder(data: Partial<TypedAccount>): Promise<void> {
    return this.goOn(data, this.routes.entity);
  }

  /** Keeps the account, and shows what is about to be registered. */
  onSelectAccount(data: Partial<TypedAccount>): Promise<void> {
    return this.goOn(data, this.routes.confirmOrigin);
  }

  /** Registers the account that is on screen, and shows how that ended. */
  async onConfirmRegistration(): Promise<void> {
    const data = this.getDataTransaction();
    if (!hasAccount(data)) {
      await this.router.navigateByUrl(this.home);
      return;
    }
    const outcome = await this.send<InscriptionAnswer>(async () => {
      const query = buildQueryStringByObject({ accountVyk: await this.user.getActualVykAccount() });
      const username = await this.storage.get<string>(constants.config.NAME_USERNAME);
      const order = registrationOrder(data, this.bankNumber, username);
      return this.http.post(`${this.base}${this.path}${query}`, order, null, { isOrder: true });
    }, judgeInscription);
    if (outcome) await this.goToResult(outcome, this.routes.resultOrigin);
  }
}

/** The registration of an account for withdrawals from funds. */
@Injectable({ providedIn: 'root' })
export class FicRegistrationService extends RegistrationService {
  readonly routes = fic.withdrawals;
  readonly home = this.routes.holder;
  protected readonly path = servicePaths.apiIscriptionV2;
  protected readonly bankNumber = 'idUnity';
}

/** The registration of an account for withdrawals from the pension fund. */
@Injectable({ providedIn: 'root' })
export class FpvRegistrationService extends RegistrationService {
  readonly routes = fpv.withdrawals;
  readonly home = this.routes.holder;
  protected readonly path = servicePaths.apiIncriptionPermantFvp;
  protected readonly bankNumber = 'id';
}
