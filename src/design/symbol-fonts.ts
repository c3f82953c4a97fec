/** By the names under which styles ask for them. */
export const SYMBOL_FONTS = {
  SymbolsRegular: require('@assets/fonts/symbols-regular.ttf'),
  SymbolsSemibold: require('@assets/fonts/symbols-semibold.ttf'),
};
