import { NgModule } from '@angular/core';
import { IonApp, IonModal } from '@ionic/angular';

/** The controls of the interface kit that the app's templates use; each one named here is part of every bundle that shows it. */
const controls = [IonApp, IonModal];

@NgModule({ imports: controls, exports: controls })
export class ControlsModule {}
