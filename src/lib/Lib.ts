import type { Upcoming } from './upcoming';

/**
 * The index of services, through which any of them reaches any other. An entry loads its module when
 * it is first used, so the order in which modules load never matters; use it inside functions, never
 * while a module loads.
 */
const entries = {
  ActiveResource: () =>
    (require('./ActiveResource') as typeof import('./ActiveResource')).ActiveResource,
  AdTracking: () => (require('./AdTracking') as typeof import('./AdTracking')).AdTracking,
  AppAvailability: () =>
    (require('../platform/appAvailability') as typeof import('../platform/appAvailability'))
      .AppAvailability,
  AppsFlyer: () => (require('./AppsFlyer') as typeof import('./AppsFlyer')).AppsFlyer,
  AppVersionHelper: () =>
    (require('./AppVersionHelper') as typeof import('./AppVersionHelper')).AppVersionHelper,
  ArrayHelper: () => (require('./ArrayHelper') as typeof import('./ArrayHelper')).ArrayHelper,
  Badges: () => (require('./Badges') as typeof import('./Badges')).Badges,
  Build: () => (require('./Build') as typeof import('./Build')).Build,
  Config: () => (require('./Config') as typeof import('./Config')).Config,
  ConfigManager: () =>
    (require('../platform/configManager') as typeof import('../platform/configManager'))
      .ConfigManager,
  DateHelper: () => (require('./DateHelper') as typeof import('./DateHelper')).DateHelper,
  Debug: () => (require('./Debug') as typeof import('./Debug')).Debug,
  Developer: () => (require('./Developer') as typeof import('./Developer')).Developer,
  Device: () => (require('./Device') as typeof import('./Device')).Device,
  Event: () => (require('./Event') as typeof import('./Event')).Event,
  Feature: () => (require('./Feature') as typeof import('./Feature')).Feature,
  Feed: () => (require('./Feed') as typeof import('./Feed')).Feed,
  FormValidator: () =>
    (require('./FormValidator') as typeof import('./FormValidator')).FormValidator,
  FullStory: () => (require('./FullStory') as typeof import('./FullStory')).FullStory,
  Geo: () => (require('./Geo') as typeof import('./Geo')).Geo,
  JSONHelper: () => (require('./JSONHelper') as typeof import('./JSONHelper')).JSONHelper,
  JWT: () => (require('./JWT') as typeof import('./JWT')).JWT,
  Mentorix: () => (require('./Mentorix') as typeof import('./Mentorix')).Mentorix,
  Network: () => (require('./Network') as typeof import('./Network')).Network,
  OmEvent: () => (require('./OmEvent') as typeof import('./OmEvent')).OmEvent,
  Rating: () => (require('./Rating') as typeof import('./Rating')).Rating,
  Remote: () => (require('./Remote') as typeof import('./Remote')).Remote,
  RemoteService: () =>
    (require('./RemoteService') as typeof import('./RemoteService')).RemoteService,
  Store: () => (require('./Store') as typeof import('./Store')).Store,
  Targeting: () => (require('./Targeting') as typeof import('./Targeting')).Targeting,
  Throttle: () => (require('./Throttle') as typeof import('./Throttle')).Throttle,
  TimeHelper: () => (require('./TimeHelper') as typeof import('./TimeHelper')).TimeHelper,
  TimezoneHelper: () =>
    (require('../platform/localization') as typeof import('../platform/localization')).localization,
  Trigger: () => (require('./Trigger') as typeof import('./Trigger')).Trigger,
  Util: () => (require('./Util') as typeof import('./Util')).Util,
  VersionCompare: () =>
    (require('./VersionCompare') as typeof import('./VersionCompare')).VersionCompare,
  YearHelper: () => (require('./YearHelper') as typeof import('./YearHelper')).YearHelper,

  Assets: () => (require('../account/Assets') as typeof import('../account/Assets')).Assets,
  CheckPoints: () =>
    (require('../account/CheckPoints') as typeof import('../account/CheckPoints')).CheckPoints,
  Colors: () => (require('../account/Colors') as typeof import('../account/Colors')).Colors,
  Member: () => (require('../account/Member') as typeof import('../account/Member')).Member,
  Program: () => (require('../account/Program') as typeof import('../account/Program')).Program,
  Theme: () => (require('../account/Theme') as typeof import('../account/Theme')).Theme,

  ArrowGuide: () => (require('../ui/ArrowGuide') as typeof import('../ui/ArrowGuide')).ArrowGuide,
  Avatar: () => (require('../ui/Avatar') as typeof import('../ui/Avatar')).Avatar,
  BottomDrawer: () =>
    (require('../ui/BottomDrawer') as typeof import('../ui/BottomDrawer')).BottomDrawer,
  Button: () => (require('../ui/Button') as typeof import('../ui/Button')).Button,
  Carousel: () => (require('../ui/Carousel') as typeof import('../ui/Carousel')).Carousel,
  CheckBox: () => (require('../ui/CheckBox') as typeof import('../ui/CheckBox')).CheckBox,
  ConfettiCannon: () =>
    (require('../ui/ConfettiCannon') as typeof import('../ui/ConfettiCannon')).ConfettiCannon,
  Countdown: () => (require('../ui/Countdown') as typeof import('../ui/Countdown')).Countdown,
  DataListView: () =>
    (require('../ui/DataListView') as typeof import('../ui/DataListView')).DataListView,
  Dimensions: () => (require('../ui/Dimensions') as typeof import('../ui/Dimensions')).Dimensions,
  FontAwesome: () =>
    (require('../ui/icons/FontAwesome') as typeof import('../ui/icons/FontAwesome')).FontAwesome,
  HTMLView: () => (require('../ui/HTMLView') as typeof import('../ui/HTMLView')).HTMLView,
  Image: () => (require('../ui/Image') as typeof import('../ui/Image')).Image,
  Ion: () => (require('../ui/icons/Ion') as typeof import('../ui/icons/Ion')).Ion,
  Loader: () => (require('../ui/Loader') as typeof import('../ui/Loader')).Loader,
  Modals: () => (require('../ui/Modals') as typeof import('../ui/Modals')).Modals,
  ProgressBar: () =>
    (require('../ui/ProgressBar') as typeof import('../ui/ProgressBar')).ProgressBar,
  ProgressCircle: () =>
    (require('../ui/ProgressCircle') as typeof import('../ui/ProgressCircle')).ProgressCircle,
  RERiri: () => (require('../ui/icons/RERiri') as typeof import('../ui/icons/RERiri')).RERiri,
  SearchBar: () => (require('../ui/SearchBar') as typeof import('../ui/SearchBar')).SearchBar,
  Spacer: () => (require('../ui/Spacer') as typeof import('../ui/Spacer')).Spacer,
  Styles: () => (require('../ui/Styles') as typeof import('../ui/Styles')).Styles,
  SVG: () => (require('../ui/icons/SVG') as typeof import('../ui/icons/SVG')).SVG,
  Text: () => (require('../ui/Text') as typeof import('../ui/Text')).Text,
  ViewPager: () => (require('../ui/ViewPager') as typeof import('../ui/ViewPager')).ViewPager,

  Lifecycle: () => (require('../app/Lifecycle') as typeof import('../app/Lifecycle')).Lifecycle,
  LinkingHelper: () =>
    (require('../app/navigation/LinkingHelper') as typeof import('../app/navigation/LinkingHelper'))
      .LinkingHelper,
  Router: () =>
    (require('../app/navigation/Router') as typeof import('../app/navigation/Router')).Router,
  RouteSelector: () =>
    (
      require('../onboarding/setup/RouteSelector') as typeof import('../onboarding/setup/RouteSelector')
    ).RouteSelector,
  TabRegistry: () =>
    (require('../app/navigation/TabRegistry') as typeof import('../app/navigation/TabRegistry'))
      .TabRegistry,
  TileRegistry: () =>
    (require('../app/navigation/TileRegistry') as typeof import('../app/navigation/TileRegistry'))
      .TileRegistry,
};

type Entries = typeof entries;

export const Lib = Object.defineProperties(
  {},
  Object.fromEntries(Object.entries(entries).map(([name, load]) => [name, { get: load }])),
) as { readonly [Name in keyof Entries]: ReturnType<Entries[Name]> } & Readonly<Upcoming>;
