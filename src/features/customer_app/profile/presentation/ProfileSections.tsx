/*
 * Lays out what a workshop has told about itself as a column of cards, from its address to its
 * frequent questions. Each section takes the whole detail, picks its own part and renders nothing
 * when that part is empty, so the list of sections needs no conditions. Texts are mostly made
 * elsewhere, by the profile texts and the entity helpers, and two small helpers here draw them as
 * lines or chips. Only the emergency card also depends on the time of day.
 */
import bolt from 'icon:bolt';
import build from 'icon:build';
import checkCircle from 'icon:check_circle';
import help from 'icon:help';
import info from 'icon:info';
import inventory from 'icon:inventory_2';
import place from 'icon:location_on';
import photoLibrary from 'icon:photo_library';
import schedule from 'icon:schedule';
import sell from 'icon:sell';
import verifiedUser from 'icon:verified_user';
import { useNow } from '~/core/data/useNow';
import { useRouter } from '~/core/router';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { FormatUtils } from '~/core/utils/FormatUtils';
import type { DirectoryBusinessDetail } from '~/domain/entities/DirectoryBusinessDetail';
import { emergencyHoursRows, emergencyHoursSet, emergencyVisibleNow } from '~/domain/entities/emergencyLists';
import { dayLabel } from '~/domain/entities/openingHours';
import { SectionCard } from '~/shared/widgets/SectionCard';
import { Button } from '~/ui/Button';
import { Chip } from '~/ui/Chip';
import { Icon } from '~/ui/Icon';
import { Row } from '~/ui/Row';
import { sitePath } from '../../directory/directoryLinks';
import { HorizontalStrip } from '../../directory/presentation/HorizontalStrip';
import { addressLines, facts, priceText } from '../profileTexts';
import { BeforeAfter } from './BeforeAfter';
import classes from './BusinessProfile.module.css';
import { PriceRow } from './PriceRow';

interface SectionProps {
  detail: DirectoryBusinessDetail;
}

/** What a workshop tells of itself, one card for each matter. */
export function ProfileSections({ detail }: SectionProps) {
  // The order here is the order on the page. A new section has to decide for itself when to stay
  // away.
  return (
    <>
      <AddressSection detail={detail} />
      <AboutSection detail={detail} />
      <ServicesSection detail={detail} />
      <PricesSection detail={detail} />
      <PackagesSection detail={detail} />
      <WorkSection detail={detail} />
      <EmergencySection detail={detail} />
      <HoursSection detail={detail} />
      <FactsSection detail={detail} />
      <FaqSection detail={detail} />
    </>
  );
}

/**
 * The text of a line is also its React key, so repeated lines are dropped first: two equal keys
 * among siblings would confuse React. The Set keeps the order of first appearance.
 */
const Lines = ({ lines }: { lines: readonly string[] }) => (
  <div className={classes.lines}>
    {[...new Set(lines)].map((line) => (
      <p key={line}>{line}</p>
    ))}
  </div>
);

/**
 * Drops repeated labels for the same reason as the lines above: the label is the key.
 */
const Chips = ({ labels }: { labels: readonly string[] }) => (
  <Row>
    {[...new Set(labels)].map((label) => (
      <Chip key={label} label={label} />
    ))}
  </Row>
);

function AddressSection({ detail }: SectionProps) {
  const router = useRouter();
  // A workshop outside an industrial site has none here; the empty object then leaves both name
  // and slug undefined, and the button to the site's other workshops does not appear.
  const { name, slug } = detail.business.industrialSite ?? {};
  const lines = addressLines(detail);
  if (lines.length === 0) return null;
  return (
    <SectionCard title="Adres" icon={place}>
      <Lines lines={lines} />
      {slug && (
        <div className={classes.more}>
          <Button variant="text" onPressed={() => void router.push(sitePath(slug))}>
            {name} dükkânları
          </Button>
        </div>
      )}
    </SectionCard>
  );
}

const AboutSection = ({ detail: { about } }: SectionProps) =>
  about && (
    <SectionCard title="Hakkında" icon={info}>
      <p className={classes.text}>{about}</p>
    </SectionCard>
  );

/**
 * Compared with 0 on purpose: a bare length would put the number 0 on the page, as React prints
 * numbers but not false. The other lists below do the same.
 */
const ServicesSection = ({ detail: { services } }: SectionProps) =>
  services.length > 0 && (
    <SectionCard title="Yaptığı işler" icon={build}>
      <Chips labels={services} />
    </SectionCard>
  );

/**
 * The key holds the price beside the service, so one service may be listed twice at different
 * prices.
 */
const PricesSection = ({ detail: { servicePrices } }: SectionProps) =>
  servicePrices.length > 0 && (
    <SectionCard title="Fiyatlar" icon={sell} subtitle="Dükkânın yazdığı fiyatlar, KDV dahil">
      {servicePrices.map((price) => (
        <PriceRow key={`${price.service} ${priceText(price)}`} label={price.service} value={priceText(price)} />
      ))}
    </SectionCard>
  );

/**
 * A package without a vehicle line is shown as meant for all vehicles. What it includes goes on a
 * second line of the note, after a line break; without it the note is the vehicle line alone.
 */
const PackagesSection = ({ detail: { servicePackages } }: SectionProps) =>
  servicePackages.length > 0 && (
    <SectionCard title="Bakım paketleri" icon={inventory} subtitle="Sabit fiyat, KDV dahil">
      {servicePackages.map(({ title, vehicleLine = 'Tüm araçlar', includes, priceTry }) => (
        <PriceRow
          key={`${title} ${vehicleLine}`}
          label={title}
          note={includes ? `${vehicleLine}\n${includes}` : vehicleLine}
          value={FormatUtils.tl(priceTry)}
        />
      ))}
    </SectionCard>
  );

/**
 * Both picture addresses together make the key, so two pairs may share one of their pictures.
 */
const WorkSection = ({ detail: { beforeAfter } }: SectionProps) =>
  beforeAfter.length > 0 && (
    <SectionCard title="Yaptığı işlerden" icon={photoLibrary} subtitle="Önce ve sonra">
      <HorizontalStrip width={308}>
        {beforeAfter.map((pair) => (
          <BeforeAfter key={pair.before + pair.after} {...pair} />
        ))}
      </HorizontalStrip>
    </SectionCard>
  );

function EmergencySection({ detail: { business, emergencyOptions } }: SectionProps) {
  const { emergencyHours } = business;
  // Options or set hours are each enough to have something to say. With hours but no options the
  // card shows only the rows of hours.
  const says = emergencyOptions.length > 0 || emergencyHoursSet(emergencyHours);
  // Has to stand above the early return, as React wants the same hooks called on every render.
  const now = useNow();
  // Having something to say is not enough: the card also depends on whether the emergency service
  // is to be seen at this moment, and may come or go as the time moves on.
  if (!says || !emergencyVisibleNow(business, now)) return null;
  return (
    <SectionCard title="Acil servis" icon={bolt}>
      <div className={classes.lines}>
        {emergencyOptions.length > 0 && <Chips labels={emergencyOptions} />}
        <Lines lines={emergencyHoursRows(emergencyHours)} />
      </div>
    </SectionCard>
  );
}

function HoursSection({ detail }: SectionProps) {
  // The rows follow the order of the entries in the object; no sorting by weekday takes place
  // here. The key of an entry goes through dayLabel, its value is shown as written.
  const hours = Object.entries(detail.business.workingHours);
  if (hours.length === 0) return null;
  return (
    <SectionCard title="Çalışma saatleri" icon={schedule}>
      <dl className={classes.lines}>
        {hours.map(([days, open]) => (
          <div key={days} className={classes.day}>
            <dt>{dayLabel(days)}</dt>
            <dd>{open}</dd>
          </div>
        ))}
      </dl>
    </SectionCard>
  );
}

function FactsSection({ detail }: SectionProps) {
  // The sentences arrive finished and without blanks. Each one is its own key, so no two may be
  // equal.
  const known = facts(detail);
  if (known.length === 0) return null;
  return (
    <SectionCard title="Bilgiler" icon={verifiedUser}>
      <ul className={classes.lines}>
        {known.map((fact) => (
          <li key={fact} className={classes.fact}>
            <Icon path={checkCircle} size={20} color={rvTokens.successText} />
            <span>{fact}</span>
          </li>
        ))}
      </ul>
    </SectionCard>
  );
}

/**
 * The question is the key, so it has to be unique within one workshop's list.
 */
const FaqSection = ({ detail: { faq } }: SectionProps) =>
  faq.length > 0 && (
    <SectionCard title="Sık sorulanlar" icon={help}>
      <dl className={classes.lines}>
        {faq.map(({ question, answer }) => (
          <div key={question}>
            <dt>
              <b>{question}</b>
            </dt>
            <dd className={classes.answer}>{answer}</dd>
          </div>
        ))}
      </dl>
    </SectionCard>
  );
