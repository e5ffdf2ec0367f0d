/**
 * What a picture of a part of the page takes over of its look: `toCanvas(element, { includeStyleProperties: PICTURE_STYLES })`.
 * With all that a browser knows of each element, the page would stand still for many seconds. What is inside a drawing comes
 * along by itself, but not the colours that it names. Safari draws shadows as grey strips.
 */
export const PICTURE_STYLES: string[] = `
  position inset z-index display visibility float box-sizing vertical-align overflow
  width height min-width min-height max-width max-height margin padding
  flex flex-direction flex-wrap gap align-items align-self align-content justify-content justify-items justify-self
  grid-template-columns grid-template-rows grid-column grid-row place-content column-count
  border-top border-right border-bottom border-left border-radius border-collapse border-spacing
  background-color background-image background-size background-position background-repeat
  opacity transform transform-origin clip-path object-fit list-style
  color font-family font-size font-style font-weight font-variant-numeric line-height letter-spacing
  text-align text-transform text-decoration text-overflow white-space overflow-wrap word-break
  fill fill-opacity stroke stroke-width stroke-opacity stroke-linejoin stroke-dasharray dominant-baseline text-anchor
  --colour-line --colour-text-soft
`
  .trim()
  .split(/\s+/);
