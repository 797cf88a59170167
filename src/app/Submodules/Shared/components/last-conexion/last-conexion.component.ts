import { Component, inject, input, signal } from '@angular/core';
import { UserService } from '@shared/services/user/user.service';

/** When the client was here before. */
@Component({
  selector: 'app-last-conexion',
  standalone: false,
  template: `
    @if (lastConexion(); as moment) {
      {{ 'Consolidated.config.LAST_CONEXION' | translate }}: {{ moment | day: 'dd/MM/yyyy - HH:mm' }}
    } @else if (lastConexion() === 0) {
      {{ 'Consolidated.config.FIRST_CONEXION' | translate }}
    }
  `,
  styles: `
    :host {
      display: block;
      font-size: var(--text-sm);
      text-align: end;
    }
  `,
  host: { '[style.color]': "'var(--' + color() + ')'" },
})
export class LastConexionComponent {
  /** One of the app's colours. */
  readonly color = input('grey');
  /** In milliseconds: 0 on a first visit, nothing if the bank hasn't told. */
  protected readonly lastConexion = signal<number | undefined>(undefined);

  constructor() {
    void this.load(inject(UserService));
  }

  private async load(user: UserService): Promise<void> {
    const last = await user.getLastConexionUserStorage();
    this.lastConexion.set(last === null ? undefined : Number(last));
  }
}
