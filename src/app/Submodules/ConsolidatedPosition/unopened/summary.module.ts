import { Component, NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';

/** Has nothing of its own to show: the summary is the position page. */
@Component({ selector: 'app-summary', standalone: false, template: '' })
export class SummaryPage {}

@NgModule({ declarations: [SummaryPage], imports: [RouterModule.forChild([{ path: '', component: SummaryPage }])] })
export class SummaryPageModule {}
