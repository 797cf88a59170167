import { Component, inject } from '@angular/core';
import { Router } from '@angular/router';
import { constants } from '@shared/utils/config/constants';

/** The end of the registration. From here the new client goes to sign in. */
@Component({
  selector: 'app-registered',
  standalone: false,
  template: `
    <app-auth-success buttonId="auth-registered-btn" (goOn)="goToLogin()">
      <h1 class="auth-message">
        <strong>{{ 'auth.REGISTER.step5.success.text-sms' | translate }}</strong>
      </h1>
    </app-auth-success>
  `,
})
export class RegisteredComponent {
  private readonly router = inject(Router);

  protected goToLogin(): void {
    void this.router.navigateByUrl(constants.endpoints.auth.login.home, { replaceUrl: true });
  }
}
