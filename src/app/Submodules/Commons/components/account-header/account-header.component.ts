import { Component, computed, inject, input, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { LastPositionService } from '@shared/services/position/last-position.service';
import { UserService } from '@shared/services/user/user.service';
import { constants } from '@shared/utils/config/constants';
import { initials, titleCase } from '@shared/utils/texts';

/** The top of the pages about the client: who it is, with which account, and how ready for risk. */
@Component({
  selector: 'app-account-header',
  standalone: false,
  template: `
    <header class="page-header">
      @if (hasWayBack()) {
        <div class="page-header__bar">
          <button type="button" (click)="goBack()">
            <img [src]="arrow" alt="" /> {{ 'menu.tabs.ACCOUNT' | translate }}
          </button>
        </div>
      }
      <div class="client">
        <span class="avatar" aria-hidden="true">{{ acronym() }}</span>
        <div>
          @if (hasWayBack()) {
            <p class="name">{{ 'account.HELLO' | translate }} {{ nameprincipal() }}</p>
          } @else {
            <h1>{{ 'account.HELLO' | translate }} {{ nameprincipal() }}</h1>
          }
          @if (activeAccount(); as account) {
            <p>{{ 'account.ACCOUNT' | translate }} {{ account }}</p>
          }
          @if (riskProfile(); as risk) {
            <p>{{ 'account.RISK' | translate }} {{ risk }}</p>
          }
        </div>
      </div>
    </header>
  `,
  styleUrl: './account-header.component.scss',
})
export class AccountHeaderComponent {
  private readonly position = inject(LastPositionService);
  private readonly user = inject(UserService);
  private readonly router = inject(Router);
  /** The page lies behind the client's own: it leads back there, and has a title of its own. */
  readonly hasWayBack = input(false);
  protected readonly arrow = constants.images.auth.icon_back;
  private readonly holder = signal('');
  protected readonly nameprincipal = computed(() => titleCase(this.holder()));
  protected readonly acronym = computed(() => initials(this.holder()));
  protected readonly activeAccount = signal<string | null>(null);
  protected readonly riskProfile = signal<string | null>(null);

  constructor() {
    void this.load();
    this.position
      .getRiskProfileFromEmit()
      .pipe(takeUntilDestroyed())
      .subscribe((risk) => {
        if (risk) this.riskProfile.set(risk);
      });
  }

  protected goBack(): void {
    void this.router.navigateByUrl(constants.endpoints.account);
  }

  private async load(): Promise<void> {
    this.activeAccount.set(await this.user.getActualVykAccount());
    const account = await this.user.getActualVykRecord();
    const { given_name, middle_name, family_name } = await this.user.getDataUser();
    // Who has no account yet has a name all the same.
    this.holder.set(account?.partyName ?? [given_name, middle_name, family_name].filter(Boolean).join(' '));
    this.riskProfile.set(await this.position.getClientRiskFromStorage());
  }
}
