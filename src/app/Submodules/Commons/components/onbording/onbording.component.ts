import { ChangeDetectionStrategy, Component, inject, signal } from '@angular/core';
import { ModalService } from '@shared/services/modal/modal.service';
import { StorageService } from '@shared/services/storage/storage.service';
import { constants } from '@shared/utils/config/constants';

const { tab1, tab2, tab3, tab4 } = constants.images.onbording;

/** The tour through the app that a client sees on the first visit. */
@Component({
  selector: 'app-onbording',
  standalone: false,
  changeDetection: ChangeDetectionStrategy.OnPush,
  templateUrl: './onbording.component.html',
  styleUrl: './onbording.component.scss',
})
export class OnbordingComponent {
  private readonly modals = inject(ModalService);
  private readonly storage = inject(StorageService);
  private touchedAt = 0;

  protected readonly arrow = constants.images.arrowLinkBlue;
  protected readonly logo = constants.images.logo;
  protected readonly current = signal(0);
  protected readonly slides = [
    {
      title: 'Bienvenido a Qor Fendral',
      text: 'Conozca las funciones de esta aplicación. Monitoree sus inversiones de forma fácil, rápida y segura.',
    },
    {
      picture: tab1,
      title: 'Conocer a fondo su portafolio es muy fácil',
      text: 'Aquí encontrará toda la información que necesita para rastrear y conocer todo lo que está pasando con sus inversiones.',
    },
    {
      picture: tab2,
      title: 'Movimientos',
      text: 'Conozca a fondo su portafolio, con un acceso fácil a los movimientos y transacciones de sus productos.',
    },
    {
      picture: tab3,
      title: 'Transacciones',
      text: 'Realice transacciones como: Apertura de productos, retiros, adiciones, cancelaciones y traslados de manera fácil y amigable.',
    },
    {
      picture: tab4,
      title: 'Extractos',
      text: 'Descargue sus extractos en cualquier momento, a cualquier hora.',
    },
    {
      picture: tab4,
      title: '¿Necesita ayuda o asesoría?',
      text: 'Presione el botón “Cuenta” para encontrar la información de contacto de su asesor comercial y así poder recibir ayuda personalizada',
    },
  ];

  protected swipeNext(): void {
    this.current.update((index) => Math.min(index + 1, this.slides.length - 1));
  }

  protected preview(): void {
    this.current.update((index) => Math.max(index - 1, 0));
  }

  protected onTouchStart(event: TouchEvent): void {
    this.touchedAt = event.changedTouches[0].clientX;
  }

  protected onTouchEnd(event: TouchEvent): void {
    const way = event.changedTouches[0].clientX - this.touchedAt;
    if (way < -40) this.swipeNext();
    else if (way > 40) this.preview();
  }

  /** Closes the tour for good. */
  protected async hideOnbording(): Promise<void> {
    await this.storage.set('onbording', false);
    await this.modals.getModal()?.dismiss();
  }
}
