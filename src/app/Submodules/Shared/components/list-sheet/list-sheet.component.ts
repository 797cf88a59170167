import { Component, input, output } from '@angular/core';
import { constants } from '@shared/utils/config/constants';
import { SheetComponent } from '../sheet/sheet.component';

/** A row of a list sheet: what it says, and what it stands for. */
export interface SheetRow<T> {
  text: string;
  value: T;
}

/** One choice out of a list. It comes from below on phones, and is a dialog in the middle of wide screens. */
@Component({
  selector: 'app-list-sheet',
  standalone: false,
  templateUrl: './list-sheet.component.html',
})
export class ListSheetComponent<T> extends SheetComponent {
  readonly rows = input.required<readonly SheetRow<T>[]>();
  /** What is chosen already: its row has a tick. */
  readonly chosen = input<T>();
  /** The rows lead to pages: each has an arrow. */
  readonly isMenu = input(false);
  readonly choose = output<T>();

  protected readonly icons = {
    tick: constants.images.tick,
    arrow: constants.images.arrowRight,
  };

  protected isChosen({ value }: SheetRow<T>): boolean {
    return value !== undefined && value === this.chosen();
  }

  /** The keyboard begins at the chosen row. */
  protected onOpened(event: Event): void {
    (event.target as Element).querySelector<HTMLElement>('[aria-current]')?.focus();
  }

  /** The arrow keys lead from row to row. */
  protected move(event: Event, way: 'previousElementSibling' | 'nextElementSibling'): void {
    event.preventDefault();
    (event.target as Element).closest('li')?.[way]?.querySelector('button')?.focus();
  }
}
