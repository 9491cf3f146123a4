/*
 * Shows page-level widgets, some inline and some as whole pages opened over the catalogue. The
 * inline ones are plain elements; the full pages are small components handed to router.show when a
 * Try runs. Most of them are filled with the same generated rows. The business frame goes further
 * and runs a second router inside the layer, so moving between its tabs leaves the outer router's
 * location alone.
 */
import add from 'icon:add';
import alarm from 'icon:alarm';
import key from 'icon:key';
import localParking from 'icon:local_parking';
import search from 'icon:search';
import { useState } from 'react';
import { useController } from '~/core/container';
import { AppRouter, type Shell, useBackGuard, useLayer } from '~/core/router';
import { AppHostContext, useAppHost } from '~/core/router/AppContext';
import { AsphaltBackground } from '~/features/auth/presentation/AsphaltBackground';
import { AdaptiveScaffold } from '~/features/shell/presentation/AdaptiveScaffold';
import { NotFoundScreen } from '~/shared/widgets/NotFoundScreen';
import { PlateHero } from '~/shared/widgets/PlateHero';
import { PlateWidget } from '~/shared/widgets/PlateWidget';
import { RvActionGrid } from '~/shared/widgets/RvActionGrid';
import { RvIconActionTile } from '~/shared/widgets/RvIconActionTile';
import { AppBar } from '~/ui/AppBar';
import { BrandHero } from '~/ui/BrandHero';
import { BrandWordmark } from '~/ui/BrandWordmark';
import { Button } from '~/ui/Button';
import { Fab } from '~/ui/Fab';
import { IconButton } from '~/ui/IconButton';
import { ListTile } from '~/ui/ListTile';
import { RvBottomBar } from '~/ui/RvBottomBar';
import { RouterView } from '~/ui/router/RouterView';
import { Scaffold } from '~/ui/Scaffold';
import { Tabs } from '~/ui/Tabs';
import { type Group, Live, Try } from './Exhibit';
import classes from './kit.module.css';

const tap = () => {};
const searchButton = <IconButton icon={search} tooltip="Ara" onPressed={tap} />;
/**
 * Used both in the catalogue and on PageWithPlate, so the two ends of the hero show the same
 * plate.
 */
const plate = <PlateWidget plate="34 ABC 123" size={18} />;
const TABS = [
  { value: 'open', label: 'Açık' },
  { value: 'done', label: 'Teslim edilenler' },
];
/**
 * Thirty labels numbered from 1, 'Satır 1' to 'Satır 30', enough to give the sample pages a long
 * body. Each label is also the key of its row.
 */
const ROWS = Array.from({ length: 30 }, (_, i) => `Satır ${i + 1}`);

/**
 * The tab sample starts at 'open', which has to be one of the values in TABS, because Tabs hands
 * such a value to set.
 */
export const pages: Group = {
  title: 'Sayfalar',
  exhibits: [
    {
      name: 'AppBar, Tabs',
      wide: true,
      states: {
        'title, actions': <AppBar title="Araç kabul" actions={searchButton} onBack={tap} />,
        'uzun metin': <AppBar title="Değiştirilmesi gereken bağlantı elemanları" actions={searchButton} onBack={tap} />,
        bottom: (
          <Live initial="open">
            {(tab, set) => <AppBar title="İş Emirleri" bottom={<Tabs tabs={TABS} value={tab} onChanged={set} />} />}
          </Live>
        ),
      },
    },
    {
      name: 'Scaffold',
      states: {
        fab: <Try run={({ router }) => router.show(<PageWithFab />)} />,
        'bottomBar, RvBottomBar': <Try run={({ router }) => router.show(<PageWithBar />)} />,
        AdaptiveScaffold: <Try run={({ router }) => router.show(<BusinessFrame />)} />,
        NotFoundScreen: <Try run={({ router }) => router.show(<NotFoundScreen path="/vehicles/0/lastik" />)} />,
      },
    },
    {
      name: 'PlateHero',
      states: {
        tag: <PlateHero tag="kit">{plate}</PlateHero>,
        'başka sayfada': <Try run={({ router }) => router.show(<PageWithPlate />)} />,
      },
    },
    {
      name: 'RvActionGrid, RvIconActionTile',
      wide: true,
      states: {
        children: (
          <RvActionGrid>
            <RvIconActionTile icon={localParking} label="Park Konumu" onTap={tap} />
            <RvIconActionTile icon={key} label="Anahtar Takibi" onTap={tap} />
            <RvIconActionTile icon={alarm} label="Hatırlatmalar" onTap={tap} />
            <RvIconActionTile icon={search} label="Değerlendirilebilirlik" onTap={tap} />
          </RvActionGrid>
        ),
      },
    },
    {
      name: 'AsphaltBackground, BrandHero, BrandWordmark',
      wide: true,
      states: {
        children: (
          <AsphaltBackground>
            <div className={classes.asphalt}>
              <BrandHero size={240} />
              <BrandWordmark size={34} />
            </div>
          </AsphaltBackground>
        ),
      },
    },
  ],
};

function Rows() {
  return ROWS.map((row) => <ListTile key={row} title={row} onTap={tap} />);
}

function PageWithFab() {
  return (
    <Scaffold title="Araçlar" fab={<Fab icon={add} label="Araç Kabul" onPressed={tap} />}>
      <Rows />
    </Scaffold>
  );
}

/**
 * Its button closes the layer through useLayer, so the component has to be rendered inside one, as
 * router.show does.
 */
function PageWithBar() {
  const { close } = useLayer();
  const bar = (
    <RvBottomBar>
      <Button wide onPressed={() => close()}>
        Kaydet
      </Button>
    </RvBottomBar>
  );
  return (
    <Scaffold title="Araç kabul" bottomBar={bar}>
      <Rows />
    </Scaffold>
  );
}

/**
 * The tag 'kit' is the same as on the plate in the catalogue. It is what links the two, so
 * changing one without the other would break the pair.
 */
function PageWithPlate() {
  return (
    <Scaffold title="Araç" contentWidth={640}>
      <PlateHero tag="kit">{plate}</PlateHero>
    </Scaffold>
  );
}

/**
 * Five paths share one frame and one page component. BusinessFrame starts at '/dashboard', so that
 * path has to stay in the list or the fallback page would appear first.
 */
const businessTabs: Shell = {
  name: 'business',
  frame: AdaptiveScaffold,
  routes: ['/dashboard', '/vehicles', '/orders', '/reports', '/settings'].map((path) => ({
    path,
    build: () => <TabPage />,
  })),
};

/** The frame with pages of its own, so that its tabs, its button and going back work as they do in the app. */
function BusinessFrame() {
  const host = useAppHost();
  // The initializer form of useState keeps one router for as long as the frame is mounted.
  // Creating it in the body would give a new router, back at the first tab, on each render.
  const [router] = useState(() => {
    const router = new AppRouter({
      routes: [businessTabs],
      notFound: ({ path }) => <NotFoundScreen path={path} />,
    });
    // Done before the router is returned, so the first render already has a tab to show.
    router.go('/dashboard');
    return router;
  });
  // While the inner router can go back, the first argument is false and the callback steps that
  // router back instead of the outer one.
  useBackGuard(!useController(router.goesBack), () => router.back());
  // The order of the spread matters: router comes last and replaces the outer one, while the rest
  // of the host, such as the messenger, is passed on unchanged. Pages inside the frame therefore
  // navigate with the inner router.
  return (
    <AppHostContext value={{ ...host, router }}>
      <RouterView router={router} />
    </AppHostContext>
  );
}

function TabPage() {
  // Goes back through the browser's history and not by calling a router, so the step takes the
  // same path as the browser's own back button.
  return (
    <Scaffold appBar={<AppBar title="Ravelo" onBack={() => history.back()} />}>
      <Rows />
    </Scaffold>
  );
}
