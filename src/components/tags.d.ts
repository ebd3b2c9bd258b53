/*
 * Tells the type checker which components a template may use by tag alone, so that their props are
 * checked in screens that import nothing. The names from vant are derived from its exports, while
 * the app's own components and the router's two are written out one by one. All of it is types:
 * nothing here registers a component, so a tag must also be made known to Vue by other means
 * before it renders.
 */
import type * as Vant from 'vant'
import type { RouterLink, RouterView } from 'vue-router'

/**
 * An export called Button becomes VanButton. The mapping takes in whatever the package exports,
 * functions too, so a name found here is no proof that it is a component.
 */
type VantTags = { [Name in keyof typeof Vant as `Van${Name}`]: (typeof Vant)[Name] }

/** The tags that every screen may write without an import. */
declare module 'vue' {
  // Merges with Vue's own interface of this name. That needs the imports at the top: they make
  // this a module, and without them the declaration would stand in for the types of vue instead of
  // adding to them.
  interface GlobalComponents extends VantTags {
    /**
     * An import type is erased, so listing a component loads nothing. The path is relative to this
     * folder and has to follow when the component moves.
     */
    BlockColumn: typeof import('./widgets/BlockColumn.vue')['default']
    BlockField: typeof import('./form/BlockField.vue')['default']
    ChartsBase: typeof import('./charts/ChartsBase.vue')['default']
    ChipRow: typeof import('./ChipRow.vue')['default']
    ChosenValue: typeof import('./form/ChosenValue.vue')['default']
    CoverScreen: typeof import('./CoverScreen.vue')['default']
    DataTable: typeof import('./DataTable.vue')['default']
    DateBar: typeof import('./DateBar.vue')['default']
    DateChoice: typeof import('./DateChoice.vue')['default']
    DateField: typeof import('./form/DateField.vue')['default']
    DateSpan: typeof import('./DateSpan.vue')['default']
    DetailRows: typeof import('./DetailRows.vue')['default']
    DrawnInView: typeof import('./DrawnInView.vue')['default']
    FigureRow: typeof import('./widgets/FigureRow.vue')['default']
    FoldingFigures: typeof import('./widgets/FoldingFigures.vue')['default']
    FoldingPanels: typeof import('./FoldingPanels.vue')['default']
    FootTabs: typeof import('./FootTabs.vue')['default']
    GrowingList: typeof import('./lists/GrowingList.vue')['default']
    IconGrid: typeof import('./IconGrid.vue')['default']
    IndexedList: typeof import('./lists/IndexedList.vue')['default']
    ListTabs: typeof import('./lists/ListTabs.vue')['default']
    LoadedRecord: typeof import('./LoadedRecord.vue')['default']
    MineCoalName: typeof import('./MineCoalName.vue')['default']
    OwlLogo: typeof import('./OwlLogo.vue')['default']
    OverlaidBars: typeof import('./charts/OverlaidBars.vue')['default']
    PagedList: typeof import('./lists/PagedList.vue')['default']
    PasswordField: typeof import('./PasswordField.vue')['default']
    PdfPage: typeof import('./pdf/PdfPage.vue')['default']
    PdfView: typeof import('./pdf/PdfView.vue')['default']
    PickDateBar: typeof import('./area/PickDateBar.vue')['default']
    PickerField: typeof import('./form/PickerField.vue')['default']
    /**
     * The type after typeof is the one imported above, not this key.
     */
    RouterLink: typeof RouterLink
    RouterView: typeof RouterView
    SafeHtml: typeof import('./SafeHtml.vue')['default']
    SearchPanel: typeof import('./search/SearchPanel.vue')['default']
    SendCodeButton: typeof import('./SendCodeButton.vue')['default']
    StatusText: typeof import('./lists/StatusText.vue')['default']
    ToggleShow: typeof import('./ToggleShow.vue')['default']
    VxActionBar: typeof import('./kit/VxActionBar.vue')['default']
    VxButton: typeof import('./kit/VxButton.vue')['default']
    VxButtonGroup: typeof import('./kit/VxButtonGroup.vue')['default']
    VxFilePreview: typeof import('./kit/VxFilePreview.vue')['default']
    VxForm: typeof import('./form/VxForm.vue')['default']
    VxIcon: typeof import('./kit/VxIcon.vue')['default']
    VxLayout: typeof import('./kit/VxLayout.vue')['default']
    VxListView: typeof import('./kit/VxListView.vue')['default']
    VxListViewItem: typeof import('./kit/VxListViewItem.vue')['default']
    VxNoResult: typeof import('./kit/VxNoResult.vue')['default']
    VxSliderPicker: typeof import('./kit/VxSliderPicker.vue')['default']
    VxTabSelect: typeof import('./form/VxTabSelect.vue')['default']
    VxTitleView: typeof import('./kit/VxTitleView.vue')['default']
  }
}
