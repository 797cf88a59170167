import { Component, computed, input, OnInit, signal } from '@angular/core';
import { constants } from '@shared/utils/config/constants';
import { ViewPort } from '@shared/utils/models/view-port';
import { CardRow, cardRows, textOf } from './card-rows';

/** One thing that the client holds, with its values. The less important ones come with a tap on its title. */
@Component({
  selector: 'app-detail-card',
  standalone: false,
  templateUrl: './detail-card.component.html',
  styleUrl: './detail-card.component.scss',
})
export class DetailCardComponent<T extends object> extends ViewPort implements OnInit {
  readonly heading = input.required<string>();
  /** The language key of what the title is. */
  readonly headingLabel = input('');
  readonly record = input.required<T>();
  readonly rows = input.required<readonly CardRow<T>[]>();

  protected readonly isOpen = signal(false);
  protected readonly shown = computed(() => this.rowsOf(this.isOpen()));
  /** A card that shows all it has doesn't offer to open. */
  protected readonly hasMore = computed(() => this.rowsOf(true).body.length > this.rowsOf(false).body.length);
  protected readonly textOf = textOf;
  protected readonly arrow = constants.images.arrowDownGreen;

  ngOnInit(): void {
    this.onInitViewport();
  }

  protected onToggleCard(): void {
    this.isOpen.update((isOpen) => !isOpen);
  }

  private rowsOf(isOpen: boolean) {
    return cardRows(this.rows(), this.record(), { isOpen, isWide: this.isDesktop });
  }
}
