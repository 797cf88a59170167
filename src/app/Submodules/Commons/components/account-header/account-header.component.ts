import { Component, computed, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { UserService } from '@shared/services/user/user.service';
import { initials, titleCase } from '@shared/utils/texts';

/** The top of the pages about the client: who it is, with which account, and how ready for risk. */
@Component({
  selector: 'app-account-header',
  standalone: false,
  template: `
    <header class="page-header">
      <span class="avatar" aria-hidden="true">{{ acronym() }}</span>
      <div>
        <h1>{{ 'account.HELLO' | translate }} {{ nameprincipal() }}</h1>
        @if (activeAccount(); as account) {
          <p>{{ 'account.ACCOUNT' | translate }} {{ account }}</p>
        }
        @if (riskProfile(); as risk) {
          <p>{{ 'account.RISK' | translate }} {{ risk }}</p>
        }
      </div>
    </header>
  `,
  styleUrl: './account-header.component.scss',
})
export class AccountHeaderComponent {
  private readonly user = inject(UserService);
  private readonly holder = signal('');
  protected readonly nameprincipal = computed(() => titleCase(this.holder()));
  protected readonly acronym = computed(() => initials(this.holder()));
  protected readonly activeAccount = signal<string | null>(null);
  protected readonly riskProfile = signal<string | null>(null);

  constructor() {
    void this.load();
    this.user
      .getRiskProfileFromEmit()
      .pipe(takeUntilDestroyed())
      .subscribe((risk) => {
        if (risk) this.riskProfile.set(risk);
      });
  }

  private async load(): Promise<void> {
    this.activeAccount.set(await this.user.getActualVykAccount());
    const account = await this.user.getActualVykRecord();
    const { given_name, middle_name, family_name } = await this.user.getDataUser();
    // Who has no account yet has a name all the same.
    this.holder.set(account?.partyName ?? [given_name, middle_name, family_name].filter(Boolean).join(' '));
    this.riskProfile.set(await this.user.getClientRiskFromStorage());
  }
}
