// Kept screens stay in the document, and each role's tab bar is drawn by its own screens. The raised button in the
// middle floats above its bar, so it is taken away where a screen without tabs comes in front.
const centreButtons = () => document.querySelectorAll<HTMLElement>('.tab-bar-centre');

export const hideTabBar = (): void => {
  for (const button of centreButtons()) button.hidden = true;
};

export const showTabBar = (): void => {
  for (const button of centreButtons()) button.hidden = false;
};
