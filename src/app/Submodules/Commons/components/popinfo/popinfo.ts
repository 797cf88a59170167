import { ChangeDetectionStrategy, Component } from '@angular/core';

const styles = `
  :host {
    display: block;
    padding: var(--space-4);
    font-size: var(--text-xs);
  }
`;
const UNAVAILABLE =
  'Este portafolio no se encuentra disponible para recomposición por el canal digital por insuficiencia de saldo.';

/** Explains the market value of a fund. */
@Component({
  selector: 'app-popFicDetallada',
  standalone: false,
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    Valor Mercado: se refiere a la valoración de sus unidades de participación en el Fondo de Inversión Colectiva a
    precios de mercado vigentes publicados por nuestro Proveedor Oficial de Precios PIP, cumpliendo con lo establecido
    en la Circular Externa 006 de 2021 de la Superintendencia Financiera de Colombia.
  `,
  styles,
})
export class PopFicDetalladaComponent {}

/** Explains why a portfolio can't be chosen for a recomposition. */
@Component({
  selector: 'app-popRecomposicion',
  standalone: false,
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: UNAVAILABLE,
  styles,
})
export class PopRecomposicionComponent {}

/** Explains why a portfolio can't be chosen for a withdrawal. */
@Component({
  selector: 'app-popinfo',
  standalone: false,
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: UNAVAILABLE,
  styles,
})
export class PopinfoComponent {}
