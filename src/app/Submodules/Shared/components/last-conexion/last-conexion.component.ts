import { Component, inject, input, signal } from '@angular/core';
import { UserService } from '@shared/services/user/user.service';

/** When the client was here before. */
@Component({
  selector: 'app-last-conexion',
  standalone: false,
  template: `
    @if (lastConexion(); as moment) {
      {{ 'Consolidated.config.LAST_CONEXION' | translate }}: {{ moment | day: 'dd/MM/yyyy - HH:mm' }}
    } @else {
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
  protected readonly lastConexion = signal<number | undefined>(undefined);

  constructor() {
    void this.load(inject(UserService));
  }

  private async load(user: UserService): Promise<void> {
    this.lastConexion.set(Number(await user.getLastConexionUserStorage()) || undefined);
  }
}
