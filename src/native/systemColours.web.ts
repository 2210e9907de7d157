// What the browser's own dialog and pull-to-refresh are drawn in. They lie below the app's theme, so
// its colours are repeated here; blue and red are darkened until small texts can be read on white.
export const systemColours = {
  surface: '#FFFFFF',
  ink: '#262522',
  line: '#B9B5B0',
  action: '#1266B8',
  danger: '#C23E14',
  dimmed: 'rgba(38, 37, 34, 0.5)',
};
