import { inject } from '@angular/core';
import { TextMap } from '@shared/services/translate/texts';
import { TranslateCustomService } from '@shared/services/translate/translate-custom.service';

/** Base of classes with texts: declare `texts`, then call `getTexts` from the constructor. */
export abstract class TranslateBasic {
  protected readonly translateCustom = inject(TranslateCustomService);
  abstract texts: TextMap;

  async getTexts(): Promise<void> {
    await this.translateCustom.getTexts(this.texts);
  }
}
