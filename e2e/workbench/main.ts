import { ChangeDetectionStrategy, Component, NgModule, provideZonelessChangeDetection, signal } from '@angular/core';
import { FormControl, Validators } from '@angular/forms';
import { BrowserModule, platformBrowser } from '@angular/platform-browser';
import { provideHttpClient } from '@angular/common/http';
import { provideIonicAngular } from '@ionic/angular/provide';
import { textMap } from '@shared/services/translate/texts';
import { provideTexts } from '@shared/services/translate/translate-custom.service';
import { CommonsModule } from '@commons/commons.module';
import type { MovementColumn } from '@commons/components/movements-table/movements-table.component';

/** A page with the form fields, for their tests: the sections that place them come to them only after many steps. */
@Component({
  selector: 'app-root',
  standalone: false,
  changeDetection: ChangeDetectionStrategy.OnPush,
  templateUrl: './workbench.html',
})
export class WorkbenchComponent {
  readonly amount = new FormControl<number | null>(null);
  readonly share = new FormControl<number | null>(null, Validators.min(10));
  readonly account = new FormControl<string | null>(null);
  readonly holder = new FormControl<string | null>('María Peña', Validators.required);
  readonly bank = new FormControl<{ id?: number; name: string } | null>(null, Validators.required);
  readonly texts = textMap({ label_select: 'workbench', error_select: 'workbench' });
  readonly events = signal<string[]>([]);
  readonly banks = [
    { id: 1, name: 'Banco Uno' },
    { id: 2, name: 'Banco Dos' },
    { name: 'Sin número' },
    { name: 'Otro' },
  ];
  /** The same bank as the second one, in a record of its own. */
  readonly chosen = signal<{ id: number } | undefined>(undefined);
  readonly maximum = signal(5_000_000);
  readonly isShown = signal(true);
  readonly movements = [
    { day: '2026-03-01', operation: 'Compra de títulos', value: -1234567.5, rate: 11.256 },
    { day: '2026-02-28T23:30:00', operation: 'Intereses', value: 0.1 + 0.2, rate: null },
  ];
  readonly columns: MovementColumn<(typeof this.movements)[number]>[] = [
    { title: 'Fecha', field: 'day', type: 'date' },
    { title: 'Operación', field: 'operation', type: 'text' },
    { title: 'Tasa', field: 'rate', type: 'percent' },
    { title: 'Valor', field: 'value', type: 'money' },
  ];

  constructor() {
    this.texts.label_select.text = 'Entidad';
    this.texts.error_select.text = 'Debe seleccionar una cuenta';
  }

  readonly isAmountValid = signal(true);

  /** Takes the amount field away, with what its rules said about the amount, or brings it back. */
  toggle(): void {
    this.isShown.update((isShown) => !isShown);
    setTimeout(() => this.isAmountValid.set(this.amount.valid));
  }

  note(event: string): void {
    this.isAmountValid.set(this.amount.valid);
    this.events.update((events) => [...events, event]);
  }
}

@NgModule({
  declarations: [WorkbenchComponent],
  imports: [BrowserModule, CommonsModule],
  providers: [
    provideZonelessChangeDetection(),
    provideIonicAngular({ mode: 'ios', animated: false }),
    provideHttpClient(),
    provideTexts(),
  ],
  bootstrap: [WorkbenchComponent],
})
export class WorkbenchModule {}

platformBrowser().bootstrapModule(WorkbenchModule).catch(console.error);
