import { inject, Injectable } from '@angular/core';
import type { AlertOptions } from '@ionic/angular';
import { AlertController } from '@ionic/angular/alert-controller';
import { TranslateCustomService } from '../../translate/translate-custom.service';
import { VisitService } from '../../visit/visit.service';

/** Opens the plain alerts of the controls. */
@Injectable({ providedIn: 'root' })
export class AlertService {
  private readonly controller = inject(AlertController);
  private readonly texts = inject(TranslateCustomService);
  private readonly visits = inject(VisitService);
  private alert?: HTMLIonAlertElement;

  constructor() {
    this.visits.onEnd(() => void this.alert?.dismiss());
  }

  async presentAlert(options: AlertOptions): Promise<void> {
    const visit = this.visits.current;
    const alert = await this.controller.create(options);
    if (visit.isOver) return alert.remove();
    this.alert = alert;
    await alert.present();
  }

  showErrorAlert(message: string): Promise<void> {
    return this.presentAlert({
      header: this.texts.instant('alerts.error.TITLE'),
      message,
      buttons: [this.texts.instant('alerts.error.LABEL_BUTTON')],
    });
  }
}
