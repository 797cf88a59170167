import { Component, input } from '@angular/core';
import type { MarketPage } from './market-page';

/** The screen of the market pages: the figures of the selected tab, the tabs, and between its tags what the tab shows. */
@Component({
  selector: 'app-market-frame',
  standalone: false,
  template: `
    <app-position-frame [page]="page()" [heading]="page().titleHeader">
      <ng-container ngProjectAs="[figures]">
        @for (figure of page().figures(); track figure.label) {
          <!-- What the bank hasn't told would be a caption without its figure. -->
          @if (figure.value || !page().dataMarket()) {
            <app-figure [value]="figure.value" [label]="figure.label | translate" [isSecond]="$index > 0">
              @if (figure.isGain !== undefined) {
                <span
                  role="img"
                  [class]="figure.isGain ? 'gain' : 'loss'"
                  [attr.aria-label]="(figure.isGain ? 'lists.GAIN' : 'lists.LOSS') | translate"
                >
                </span>
              }
            </app-figure>
          }
        }
      </ng-container>
      @if (page().dataMarket()) {
        <app-tabbar
          [tabs]="page().tabsInfo"
          [selectedTab]="page().tabSelected()"
          (selectTab)="page().onSelectTab($event)"
        />
        @if (page().lacksList()) {
          <app-message-error
            [errorMessage]="page().texts.message_error.text"
            [labelButton]="page().texts.label_button_error.text"
            [onClickButton]="page().onClickErrorButton"
          />
        } @else {
          <ng-content />
        }
      }
    </app-position-frame>
  `,
  styleUrl: './market-frame.component.scss',
})
export class MarketFrameComponent {
  readonly page = input.required<MarketPage<unknown>>();
}
