/*
 * Lays out the line icons by group, each in two sizes with its name, followed by the glyphs of the
 * icon font. The names are read from the drawing tables, so a new drawing appears here without a
 * change to the page.
 */
import { CATALOG_DRAWINGS } from '#/ui/pictures/drawings/catalogDrawings';
import '#/ui/pictures/iconFont.css';
import { ICON_DRAWINGS } from '#/ui/pictures/drawings/iconDrawings';
import { getCatalogIcon, LINE_ICONS } from '#/ui/pictures/lineIcons';
import { Example } from './Example';
import styles from './PictureExamples.module.css';

/**
 * Every group ends up as pairs of name and component, so one loop can draw them all. The catalogue
 * has only names to start from and looks up each component.
 */
const GROUPS = {
  'Shelves of the shop': Object.keys(CATALOG_DRAWINGS).map(
    (name) => [name, getCatalogIcon(name)] as const,
  ),
  Cards: Object.entries(LINE_ICONS.CardIcons),
  Announcements: Object.entries(LINE_ICONS.AnnouncementIcons),
  'Activities of the first weeks': Object.entries(LINE_ICONS.OnboardActivityIcons),
};

/** Every icon of the line family, as large as on a tile and as small as in a list. */
export function PictureExamples() {
  // In the captions a space goes before each capital except a leading one, so "TeamLunch" would
  // read "Team Lunch".
  return (
    <>
      {Object.entries(GROUPS).map(([title, icons]) => (
        <Example key={title} title={title}>
          <ul className={styles.sheet}>
            {icons.map(([name, Icon]) => (
              <li key={name}>
                <Icon className={styles.large} />
                <Icon className={styles.small} />
                <span>{name.replace(/(?!^)[A-Z]/g, ' $&')}</span>
              </li>
            ))}
          </ul>
        </Example>
      ))}
      <Example title="The icon font" isRow>
        {['tellwyn', ...Object.keys(ICON_DRAWINGS).filter(isInFont)].map((name) => (
          <i key={name} className={`qvr-icon ${name} ${styles.glyph}`} aria-hidden />
        ))}
      </Example>
    </>
  );
}

/**
 * Tests the beginning of the name, so longer names that start with one of these words are left out
 * too.
 */
const isInFont = (name: string) => !/^(bitmap|hierarchy|phone|search)/.test(name);
