export interface MenuItem {
  title: string;
  onPress(): unknown;
}

export interface MenuSection {
  title: string;
  items: readonly MenuItem[];
}
