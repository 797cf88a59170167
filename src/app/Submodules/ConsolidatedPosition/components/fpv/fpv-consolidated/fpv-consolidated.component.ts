import { Component, computed, DestroyRef, effect, inject, input, output, signal, untracked } from '@angular/core';
import { FormControl } from '@angular/forms';
import { FpvProductAccount } from '@shared/services/fpv/fpv.service';
import { LoadingService } from '@shared/services/loading/loading.service';
import { PositionService } from '@shared/services/position/position.service';
import { StorageService } from '@shared/services/storage/storage.service';
import { textMap } from '@shared/services/translate/texts';
import { constants } from '@shared/utils/config/constants';
import { placeColor, RingMeasures, RingSlice } from '../../ring/ring';

/** One of the client's pension accounts: how its portfolios share the balance, and how that is taxed. */
@Component({
  selector: 'app-fpv-consolidated',
  standalone: false,
  templateUrl: './fpv-consolidated.component.html',
  host: { class: 'column' },
})
export class FpvConsolidatedComponent {
  private readonly storage = inject(StorageService);
  private readonly loading = inject(LoadingService);
  private overlay?: Promise<HTMLIonLoadingElement | undefined>;

  readonly accountsData = input.required<FpvProductAccount[]>();
  /** The account that is chosen at first; without it, the first one. */
  readonly start = input<FpvProductAccount>();
  readonly selectAccount = output<FpvProductAccount>();

  readonly accountConsolidate = signal<FpvProductAccount | undefined>(undefined);
  protected readonly selectedChargeInput = new FormControl<FpvProductAccount | null>(null);
  protected readonly accountTexts = textMap({ label_select: 'fpv.config.labels.ACCOUNT' });
  protected readonly dataDate = signal<Date | undefined>(undefined);
  protected readonly measures: RingMeasures = {
    size: 600,
    outer: 275,
    inner: [225, 215],
    sizedBy: 'share',
    delay: 320,
    step: 320,
    sweep: 1500,
    highlight: 1600,
    chosen: [44, 44],
    others: 25,
  };
  protected readonly slices = computed(() =>
    (this.accountConsolidate()?.alternatives ?? []).map(({ name, balance, percentage }, index): RingSlice => ({
      name,
      amount: balance,
      share: percentage,
      color: placeColor(index),
    })),
  );

  constructor() {
    void inject(PositionService)
      .getDataDate()
      .then((date) => this.dataDate.set(date));
    effect(() => {
      const [first] = this.accountsData();
      untracked(() => this.show(this.start() ?? first));
    });
    inject(DestroyRef).onDestroy(() => this.uncover());
  }

  /** The client has chosen an account. The screen is covered until its ring stands; a tap uncovers it before. */
  protected onChange(account: unknown): void {
    if (account === this.accountConsolidate()) return;
    this.uncover();
    this.show(account as FpvProductAccount);
    if (this.slices().length) this.overlay = this.loading.presentLoading({ backdropDismiss: true });
  }

  /** Takes this component's overlay away. */
  protected uncover(): void {
    void this.overlay?.then((overlay) => overlay?.dismiss());
    this.overlay = undefined;
  }

  private show(account: FpvProductAccount): void {
    this.selectedChargeInput.setValue(account);
    this.accountConsolidate.set(account);
    void this.storage.set(constants.config.NAME_DETAILED_POSITION_ALTERNATIVES_DETAILS, account);
    this.selectAccount.emit(account);
  }
}
