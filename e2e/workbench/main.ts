import {
  ChangeDetectionStrategy,
  Component,
  inject,
  NgModule,
  provideZonelessChangeDetection,
  signal,
} from '@angular/core';
import { FormControl, Validators } from '@angular/forms';
import { BrowserModule, platformBrowser } from '@angular/platform-browser';
import { provideHttpClient } from '@angular/common/http';
import { ModalController } from '@ionic/angular/modal-controller';
import { provideIonicAngular } from '@ionic/angular/provide';
import { CausalService, NO_RESTRICTION } from '@shared/services/causal/causal.service';
import { DIALOGS } from '@shared/services/modal/dialogs';
import { ModalService } from '@shared/services/modal/modal.service';
import { platformProviders } from '@shared/services/platform/platform.providers';
import { StorageService } from '@shared/services/storage/storage.service';
import { textMap } from '@shared/services/translate/texts';
import { provideTexts } from '@shared/services/translate/translate-custom.service';
import { constants } from '@shared/utils/config/constants';
import { CommonsModule } from '@commons/commons.module';
import { dialogs } from '@commons/components/dialogs/dialogs';
import { ModalErrorGenericComponent } from '@commons/components/dialogs/modal-error-generic/modal-error-generic.component';
import { ModalInscriptionComponent } from '@commons/components/dialogs/modal-inscription/modal-inscription.component';
import { ModalP2pComponent } from '@commons/components/dialogs/modal-p2p/modal-p2p.component';
import { ModalTransactionLockedComponent } from '@commons/components/dialogs/modal-transaction-locked/modal-transaction-locked.component';
import { TransfersModule } from '@commons/components/transfers/transfers.module';
import { WidgetsUnopenedModule } from '@commons/components/unopened/unopened.module';
import { isBelowZero } from '@commons/components/movements-table/movement-value';
import type { MovementColumn } from '@commons/components/movements-table/movements-table.component';
import { spares } from '@shared/utils/unopened/spares';
import { SharedUnopenedModule } from '@shared/components/unopened/unopened.module';
import { units } from './units';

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
  readonly alias = new FormControl<string | null>(null);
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
    {
      day: '2026-03-01',
      due: '20260303',
      operation: 'Compra de títulos',
      units: 1234.5678912,
      rate: 11.256,
      fee: 12166.14,
      value: -1234567.5,
    },
    {
      day: '2026-02-28T23:30:00',
      due: 'pronto',
      operation: 'Intereses',
      units: 'muchas',
      rate: null,
      fee: -5,
      value: 0.1 + 0.2,
    },
  ];
  readonly columns: MovementColumn<(typeof this.movements)[number]>[] = [
    { title: 'Fecha', field: 'day', type: 'date', below: { title: 'Cumplimiento', field: 'due', type: 'date' } },
    { title: 'Operación', field: 'operation', type: 'text' },
    { title: 'Unidades', field: 'units', type: 'number' },
    { title: 'Comisión', field: 'fee', type: 'money', below: { title: 'Tasa', field: 'rate', type: 'percent' } },
    { title: 'Valor neto', field: 'value', type: 'money', isStrong: true, isRed: isBelowZero },
  ];

  private readonly modals = inject(ModalService);
  /** The dialogs that the transactions open, with what they pass. */
  readonly dialogs = [
    {
      component: ModalErrorGenericComponent,
      cssClass: 'modal-qor-generic',
      params: {
        title: 'No puede realizar retiros',
        message: 'La cuenta está bloqueada.',
        buttonParams: { label: 'Cerrar', action: () => this.modals.getModal()?.dismiss() },
      },
    },
    { component: ModalTransactionLockedComponent, cssClass: 'modal-cancellocked modal-qor-display', params: null },
    {
      component: ModalP2pComponent,
      cssClass: 'modal-qor-conditions modal-qor-display',
      params: { title: '2026', body: '<h3>¿Es seguro?</h3><p onclick="alert()">Sí.</p>'.repeat(20) },
    },
    {
      component: ModalInscriptionComponent,
      cssClass: 'modal-qor-generic',
      params: {
        message: 'Inscripción de la cuenta bancaria exitosa. ',
        messageDescription: ' ',
        iconSrc: constants.images.checkInscription,
      },
    },
  ];

  open({ component, cssClass, params }: (typeof this.dialogs)[number]): void {
    void this.modals.presentModal({ component, cssClass }, params);
  }

  private readonly controller = inject(ModalController);
  readonly units = units;

  /** Shows a widget or a dialog in a sheet of its own. */
  async show({ name, component, inputs }: (typeof units)[number]): Promise<void> {
    const htmlAttributes = { 'aria-label': name };
    const sheet = await this.controller.create({ component, componentProps: inputs, htmlAttributes });
    await sheet.present();
  }

  constructor() {
    inject(CausalService).setStatusBlocking({ ...NO_RESTRICTION, enabled: false, causal: 'CL002' });
    const storage = inject(StorageService);
    void storage.set(spares.config.NAME_DOCUMENTS_FAILED, ['Marzo 2023', 'Año 2022']);
    void storage.set(spares.config.NAME_DOCUMENTS_SUCCEEDED, ['Enero 2026']);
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
  imports: [BrowserModule, CommonsModule, SharedUnopenedModule, TransfersModule, WidgetsUnopenedModule],
  providers: [
    provideZonelessChangeDetection(),
    provideIonicAngular({ mode: 'ios', animated: false, useSetInputAPI: true }),
    provideHttpClient(),
    provideTexts(),
    { provide: DIALOGS, useValue: dialogs },
  ],
  bootstrap: [WorkbenchComponent],
})
export class WorkbenchModule {}

platformProviders()
  .then((providers) => platformBrowser(providers).bootstrapModule(WorkbenchModule))
  .catch(console.error);
