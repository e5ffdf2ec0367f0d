/*
 * Puts together the larger parts that screens are built from: file upload, date fields, calendar,
 * gallery, filter, scroll area and paging. Parts that need a value from outside get it from a
 * small wrapper component with its own state, so a change in one example does not render the
 * others again. The fixed data for them stands in constants at module level, which are read only
 * when the components render.
 */
import { createMemoryHistory } from 'history';
import { useState } from 'react';
import { dayjs } from '#/core/dates/dateLibrary';
import { AppRouter } from '#/core/routes/AppRouter';
import { Calendar } from '#/ui/calendar/Calendar';
import type { CalendarUnit } from '#/ui/calendar/calendarUnits';
import { DateHourPickerField } from '#/ui/calendar/DateHourPickerField';
import { DateInput } from '#/ui/calendar/DateInput';
import { ErrorForm } from '#/ui/fields/ErrorForm';
import { FileUploadField } from '#/ui/files/FileUploadField';
import { ListFilter } from '#/ui/filter/ListFilter';
import { Button } from '#/ui/kit/Button';
import { Dropdown } from '#/ui/kit/Dropdown';
import { Field } from '#/ui/kit/Field';
import { Segment } from '#/ui/kit/Segment';
import { ImageGallery } from '#/ui/movement/ImageGallery';
import { ScrollArea } from '#/ui/movement/ScrollArea';
import { clampPage } from '#/ui/paging/clampPage';
import { PaginationMenu } from '#/ui/paging/PaginationMenu';
import { PerPagePagination } from '#/ui/paging/PerPagePagination';
import { SimpleTable } from '#/ui/paging/SimpleTable';
import { Columns, Example } from './Example';

/** What screens are put together from besides the kit. */
export function ScreenPartExamples() {
  // The page links get a router of their own with a separate history, while the rest of the page
  // needs none here. Their current page is the constant 5 of 10, so this example does not follow a
  // click. The pager stands outside the columns and so has the full width for its table.
  return (
    <>
      <Columns>
        <Example title="Files">
          <Segment>
            <FileUploadField
              label="Employees"
              accept=".csv"
              description="One line for each person, as the last export had it."
            />
          </Segment>
        </Example>
        <Example title="Start date">
          <Segment>
            <ErrorForm form="StartDate">
              <DateHourPickerField name="start" label="Start date" enablePastDate={false} hours />
            </ErrorForm>
          </Segment>
        </Example>
        <Example title="Calendar">
          <CalendarExample />
        </Example>
        <Example title="Pictures">
          <GalleryExample />
        </Example>
        <Example title="List filter">
          <FilterExample />
        </Example>
        <Example title="Page links">
          <AppRouter history={HISTORY}>
            <PaginationMenu pathname="admin.locations.list" numberPages={10} currentPage={5} />
          </AppRouter>
        </Example>
        <Example title="Scroll area">
          <Segment fitted>
            <ScrollArea height="12rem" padding="var(--space-4)" indicateScrolling>
              {Array.from({ length: 12 }, (_, index) => (
                <p key={index}>Step {index + 1} of the safety briefing.</p>
              ))}
            </ScrollArea>
          </Segment>
        </Example>
      </Columns>
      <PagerExample />
    </>
  );
}

function PagerExample() {
  // Limit and page are stored together because the pagination reports both in one object, which
  // replaces the state as a whole.
  const [paging, setPaging] = useState({ limit: 10, page: 6 });
  // Derived on each render, because a larger limit can leave the stored page beyond the end: 53
  // records fill six pages at 10 a page but only three at 25. The stored page itself is not
  // corrected.
  const page = clampPage(paging.page, 53, paging.limit);
  // Zero-based offset of the first record on the page. On page 6 with a limit of 10 it is 50, so
  // 53 - 50 leaves three rows, Employee 51 to 53. At most three rows are drawn on any page, even
  // if the limit is higher, and near the end the remainder cuts that number down.
  const first = (page - 1) * paging.limit;
  return (
    <Segment style={{ marginBlockStart: 'var(--space-5)' }}>
      <PerPagePagination
        recordCount={53}
        entityNameSingular="User"
        entityNamePlural="Users"
        currentPage={page}
        itemsPerPageLimit={paging.limit}
        onPaginationChange={setPaging}
      >
        <SimpleTable
          headers={['Name', 'Floor']}
          data={Array.from({ length: Math.min(3, 53 - first) }, (_, row) => [
            `Employee ${first + row + 1}`,
            (row % 4) + 1,
          ])}
        />
      </PerPagePagination>
    </Segment>
  );
}

/**
 * Keeps its entries in memory, so navigation through this router leaves the address bar alone.
 * Created once for the module; a new history on each render would forget where the links had led.
 */
const HISTORY = createMemoryHistory();

/**
 * The assertion keeps the five words as literal types, so that the value chosen in the drop-down
 * can go to setUnit, which a plain string could not promise.
 */
const UNITS = (['day', 'week', 'month', 'quarter', 'year'] as const).map((value) => ({
  value,
  text: value,
}));

function CalendarExample() {
  const [unit, setUnit] = useState<CalendarUnit>('day');
  // Computed once, on the first render, as three days from now, so the starting value is not among
  // the blocked days. The input and the calendar both write to it and stay in step.
  const [date, setDate] = useState(() => dayjs().add(3, 'day'));
  // An emptied input reports no date, and the check before setDate then keeps the last one, so the
  // calendar always has a value. The key makes React build a new calendar for each unit, dropping
  // any inner state of the old one. Blocking compares whole days, so today stays open whatever the
  // hour.
  return (
    <Segment>
      <Field label="Date">
        <DateInput value={date} onChange={(next) => next && setDate(next)} />
      </Field>
      <Field label="Pick a">
        <Dropdown options={UNITS} value={unit} onChange={setUnit} />
      </Field>
      <Calendar
        key={unit}
        unit={unit}
        value={date}
        onChange={setDate}
        isBlocked={(start) => start.isBefore(dayjs(), 'day')}
      />
    </Segment>
  );
}

/**
 * The drawing has to be encoded because the colours contain "#", which would otherwise start a
 * fragment and cut the data URL short. The inner rectangle moves right with the id, to x 10, 14
 * and 18, so the three pictures can be told apart by more than colour.
 */
const IMAGES = ['#8fb3c9', '#c9a58f', '#9dc98f'].map((colour, id) => ({
  id,
  caption: ['Front', 'Side', 'Back'][id],
  image_480: `data:image/svg+xml,${encodeURIComponent(
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 48 32" width="960" height="640"><rect width="48" height="32" fill="${colour}"/><rect x="${10 + id * 4}" y="8" width="20" height="14" rx="1" fill="#333"/></svg>`,
  )}`,
}));

function GalleryExample() {
  // An index into IMAGES, not an id, although the two agree here. The gallery passes product and
  // index first and gets back the function that sets the index, so asking for a handler does not
  // yet change anything. The product is ignored, as there is only one.
  const [active, setActive] = useState(0);
  return (
    <Segment>
      <ImageGallery
        images={IMAGES}
        productID={7}
        activeImage={active}
        setActiveImage={(_product, index) => () => setActive(index)}
      />
    </Segment>
  );
}

/**
 * The checked flags describe the initial choice: requests and other are on, the specific types are
 * off, and of the two sort orders only newest is on. The types option carries a list of its own,
 * which puts a drop-down inside a checkbox group. Texts are label keys, not finished words.
 */
const SECTIONS = [
  {
    title: 'label.show',
    filters: [
      {
        key: 'show',
        type: 'checkbox',
        isForced: true,
        options: [
          { value: 'requests', text: 'label.requests', checked: true },
          {
            value: 'types',
            text: 'label.specific_types',
            type: 'dropdown',
            options: ['label.case', 'label.incident'].map((text) => ({ value: text, text })),
          },
          { value: 'other', text: 'label.other', checked: true },
        ],
      },
    ],
  },
  {
    title: 'label.sort_by',
    filters: [
      {
        key: 'sort',
        type: 'radio',
        options: [
          { value: 'newest', text: 'label.newest_to_oldest', checked: true },
          { value: 'oldest', text: 'label.oldest_to_newest' },
        ],
      },
    ],
  },
] as const;

function FilterExample() {
  // The count of 3 is fixed and does not react to the filters. The segment has a set height, so a
  // filter list longer than 18rem has to cope with limited space.
  return (
    <Segment fitted style={{ height: '18rem' }}>
      <ListFilter
        sections={SECTIONS}
        filteredCount={3}
        filteredCountLabel="cases"
        actionTrigger={
          <Button basic size="small">
            New case
          </Button>
        }
      />
    </Segment>
  );
}
