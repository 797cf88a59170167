import { Component, input, signal } from '@angular/core';
import { modalCloser } from '@shared/services/modal/modal-closer';
import type { RecompositionDocuments } from '@shared/services/transactions/recomposition.service';

/** What a client states to have read before money goes into new portfolios. */
@Component({
  selector: 'app-modal-conditions-recomp',
  standalone: false,
  template: `
    <app-transfer-sheet [heading]="'transactions.fpv.labels.recomposition.details.modalConditions.TITLE' | translate">
      <table>
        <thead>
          <tr>
            <th scope="col">
              {{ 'transactions.fpv.labels.recomposition.details.modalConditions.LABEL_NAME_ALTERNATIVE' | translate }}
            </th>
            <th scope="col">
              {{ 'transactions.fpv.labels.recomposition.details.modalConditions.LABEL_LINKS' | translate }}
            </th>
          </tr>
        </thead>
        <tbody>
          @for (name of params().portfolios; track name) {
            <tr>
              <td>{{ name }}</td>
              <td>
                @if (params().brochures[name]; as address) {
                  <a class="link" target="_blank" rel="noopener" [href]="address">
                    {{ 'transactions.fpv.labels.recomposition.details.modalConditions.LABEL_BROCHURE' | translate }}
                  </a>
                }
              </td>
            </tr>
          }
        </tbody>
      </table>
      @if (params().regulation; as address) {
        <a class="link" target="_blank" rel="noopener" [href]="address">{{
          'transactions.fpv.labels.recomposition.details.modalConditions.LABEL_FUND_RULES' | translate
        }}</a>
      }
      <label class="check">
        <input #box type="checkbox" (change)="isRead.set(box.checked)" />
        {{ 'transactions.fpv.labels.recomposition.details.modalConditions.LABEL_CHECK' | translate }}
      </label>
      <div class="actions">
        <app-button-generic [action]="closeModal">{{ 'transactions.steps.BACK' | translate }}</app-button-generic>
        <app-button-generic fill="solid" [status]="isRead() ? 'enabled' : 'disabled'" [action]="accept">
          {{ 'transactions.fpv.labels.recomposition.details.modalConditions.OK_BUTTON' | translate }}
        </app-button-generic>
      </div>
    </app-transfer-sheet>
  `,
  styleUrl: './modal-conditions-recomp.component.scss',
})
export class ModalConditionsRecompComponent {
  readonly params = input.required<RecompositionDocuments & { okButton: () => Promise<void> }>();
  protected readonly closeModal = modalCloser();
  protected readonly isRead = signal(false);

  protected readonly accept = async (): Promise<void> => {
    const { okButton } = this.params();
    await this.closeModal();
    await okButton();
  };
}
