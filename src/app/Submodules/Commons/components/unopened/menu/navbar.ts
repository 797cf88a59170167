import { Component, computed, inject, input } from '@angular/core';
import { Router } from '@angular/router';
import { MenuEntry } from '@shared/services/unopened/menu/menu.service';

/** The page menu as a bar. */
@Component({
  selector: 'app-navbar',
  standalone: false,
  template: `
    <div class="segment" role="tablist">
      @for (item of menuItems(); track item) {
        <app-navbar-item [item]="item" />
      }
    </div>
  `,
})
export class NavbarComponent {
  readonly menuItems = input<MenuEntry[]>([]);
}

/** An entry of the bar. It is marked when the bar was opened in its section. */
@Component({
  selector: 'app-navbar-item',
  standalone: false,
  template: `
    <button type="button" role="tab" [attr.aria-selected]="isSelected()" (click)="onClick()">{{ item().title }}</button>
  `,
  styles: `
    :host {
      display: contents;
    }
  `,
})
export class NavbarItemComponent {
  private readonly router = inject(Router);
  private readonly section = sectionOf(this.router.url);
  readonly item = input.required<MenuEntry>();
  protected readonly isSelected = computed(() => this.section === sectionOf(this.item().url));

  protected onClick(): void {
    const { url } = this.item();
    if (url) void this.router.navigateByUrl(url);
  }
}

/** The first segment of an address. */
function sectionOf(url: string | null): string {
  return url?.split('/')[1] ?? '';
}
