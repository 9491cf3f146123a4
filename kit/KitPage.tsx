/*
 * Shows the app's components in groups, with a tab for each group and one for all of them. The
 * groups come from their own modules as plain data, and both the tabs and the sections are derived
 * from that one list. The chosen tab lives in this page's state, while the look is set in a sheet
 * opened from the app bar.
 */
import tune from 'icon:tune';
import { useState } from 'react';
import { useAppContext } from '~/core/router';
import { AppBar } from '~/ui/AppBar';
import { IconButton } from '~/ui/IconButton';
import { Scaffold } from '~/ui/Scaffold';
import { showAppSheet } from '~/ui/showAppSheet';
import { Tabs } from '~/ui/Tabs';
import { buttons } from './buttons';
import { DisplaySheet } from './DisplaySheet';
import { ExhibitView } from './Exhibit';
import { fields } from './fields';
import classes from './kit.module.css';
import { layers } from './layers';
import { lists } from './lists';
import { motion } from './motion';
import { pages } from './pages';
import { status } from './status';

/**
 * Their order here is that of the tabs and of the sections.
 */
const GROUPS = [buttons, fields, lists, status, layers, pages, motion];
const ALL = 'Hepsi';
/**
 * Titles serve as tab values and as React keys, so they must differ from each other and from
 * "Hepsi".
 */
const TABS = [ALL, ...GROUPS.map(({ title }) => title)].map((title) => ({ value: title, label: title }));

export function KitPage() {
  const context = useAppContext();
  const [tab, setTab] = useState(ALL);
  const shown = GROUPS.filter(({ title }) => tab === ALL || tab === title);
  const bar = (
    <AppBar
      title="Parçalar"
      actions={<IconButton icon={tune} tooltip="Görünüm" onPressed={() => showAppSheet(context, <DisplaySheet />)} />}
      bottom={<Tabs label="Parça grupları" tabs={TABS} value={tab} onChanged={setTab} />}
    />
  );
  return (
    <Scaffold appBar={bar} contentWidth={1_200}>
      {shown.map(({ title, exhibits }) => (
        <section key={title} aria-label={title}>
          <h2 className={classes.group}>{title}</h2>
          {exhibits.map((exhibit) => (
            <ExhibitView key={exhibit.name} {...exhibit} />
          ))}
        </section>
      ))}
    </Scaffold>
  );
}
