import { ChangeDetectionStrategy, Component, signal } from '@angular/core';
@Component({ selector: 'app-root', standalone: false, template: `<ion-app><ion-input label="hi"></ion-input><button (click)="n.set(n()+1)">{{n()}}</button><router-outlet></router-outlet></ion-app>`, changeDetection: ChangeDetectionStrategy.OnPush })
export class AppComponent { n = signal(0); }
