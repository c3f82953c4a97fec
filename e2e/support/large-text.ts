/** Where react-native-web's `Text` and `TextInput` list their styles, up to the one that was given. */
const GIVEN_STYLE = /\.(?:textMultiLine|textinput\$raw,[\w$]+\.placeholder),([\w$]+)\.style(?=,)/g;
const FONT_SCALE = /\bfontScale:1(?=,)/g;

// Runs in the page. The factor is a CSS variable, so that nested text inherits a limit as on phones.
// Icons keep their size, which is what the app sees to on both phones.
const enlargedStyle = (scale: number) => `globalThis.enlargedStyle = (props, isOutermost) => {
  const style = Object.assign({}, ...[props.style].flat(Infinity));
  if (style.fontFamily?.startsWith('Symbols')) return null;
  const limit = props.allowFontScaling === false ? 1 : props.maxFontSizeMultiplier;
  const times = (size) =>
    typeof size === 'number' ? 'calc(' + size + 'px * var(--text-scale, ${scale}))' : size;
  return {
    ...(limit >= 1 && { '--text-scale': String(Math.min(limit, ${scale})) }),
    fontSize: times(style.fontSize ?? (isOutermost ? 14 : undefined)),
    lineHeight: times(style.lineHeight),
  };
};`;

const IS_NESTED = /(!0===[\w$]+)\?[\w$]+\.textHasAncestor\$raw/;

/** Makes a script of the browser build draw text as a phone does whose text size is set to `scale`. */
export function withLargeText(script: string, scale: number): string {
  if (!script.includes('textHasAncestor$raw')) return script;
  const isNested = IS_NESTED.exec(script)?.[1];
  if (!isNested || script.match(GIVEN_STYLE)?.length !== 2 || !script.match(FONT_SCALE)) {
    throw new Error('react-native-web has changed: large-text.ts no longer finds its text styles.');
  }
  const patched = script
    .replace(FONT_SCALE, `fontScale:${scale}`)
    .replace(GIVEN_STYLE, (styles, props) => {
      const isOutermost = styles.includes('textinput') ? 'true' : `!(${isNested})`;
      return `${styles},enlargedStyle(${props},${isOutermost})`;
    });
  return `${enlargedStyle(scale)}\n${patched}`;
}
