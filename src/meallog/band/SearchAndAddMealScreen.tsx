/*
 * Opens one meal of a day from the route params, lets the user find food for it and saves the
 * whole plate at once. The outer component turns the params into a band and renders the inner page
 * only if that works, so the page can count on having one. Food chosen in the search becomes an
 * item on the plate, and the tabs, the footer and the save request all work from that same plate.
 * Going back, changing meals and a new day each look at plate.isChanged before they act. The items
 * live in the meal log context, and a new band object is what empties them.
 */
import React, {useEffect, useState} from 'react';
import {BIG_DATE, convertToDateString, phoneToday} from '../../core/dates';
import {Navigation} from '../../core/routeNames';
import {useIsScreenFocused, type ScreenProps} from '../../core/screenProps';
import {useNewDayEffect} from '../../core/useNewDayEffect';
import {useNewest} from '../../core/useNewest';
import {MEAL_LOG} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {BannerNotification} from '../../ui/overlays/banners';
import {BottomModalBox} from '../../ui/overlays/BottomModalBox';
import {Page} from '../../ui/page/Page';
import {ErrorPage} from '../../ui/states/ErrorView';
import {FullScreenWithCenterContent} from '../../ui/states/FetchHandlerScreen';
import {barColors} from '../barColors';
import {Category} from '../category';
import {asNewest} from '../diary/dayRecords';
import {useOpenBandEffect} from '../diary/useOpenBandEffect';
import type {MealBand} from '../foodApi';
import {entriesOf, foodOverLimit, newItem} from '../mealItems';
import {MealSearchBar} from '../search/MealSearchBar';
import {useFoodSearchEffect} from '../search/useFoodSearchEffect';
import {AddFoodItemModal} from './AddFoodItemModal';
import {bandOf, type MealBandParams} from './bandParams';
import {FoodSearchPane} from './FoodSearchPane';
import {MealBandMenuDropDown} from './MealBandMenuDropDown';
import {MealTabs, MealTab} from './MealTabs';
import {TotalIntakeFooter} from './TotalIntakeFooter';
import {useLeavingEffect} from './useLeavingEffect';
import {usePlateEffect} from './usePlateEffect';
import {useSaveMealEffect} from './useSaveMealEffect';

declare module '../../core/screenProps' {
  // Merged into the shared RouteParams, which gives ScreenProps its type for this screen. Partial,
  // because the screen can be opened with params missing; bandOf decides whether enough of them
  // are there.
  interface RouteParams {
    /** The photo's pages come back with the last two alone. */
    SearchAndAddMealScreen: Partial<MealBandParams> & {showModal?: boolean; autoFocusSearchBar?: boolean};
  }
}

const SCREEN_NAME = 'SearchAndAddMealScreen';

type Props = ScreenProps<'SearchAndAddMealScreen'>;

export function SearchAndAddMealScreen(props: Props) {
  const {route, navigation} = props;
  // Read once, when the screen mounts. Later changes to the params, such as the flags cleared
  // further down, don't run bandOf again.
  const [band] = useState(() => bandOf(route.params));
  // replace takes this screen out of the stack, so going back from the diary doesn't lead to a
  // page that renders nothing.
  useEffect(() => {
    // A link knows no meal; the diary has them all.
    if (!band) navigation.replace(Navigation.MealLog);
  }, [band, navigation]);
  return band ? <MealBandPage {...props} firstBand={band} /> : null;
}

/** Puts together one meal of one day, and saves it in one go. */
function MealBandPage({route, navigation, firstBand}: Props & {firstBand: MealBand}) {
  const {t} = useTranslation(MEAL_LOG);
  const {mealBandDate: date = '', showModal, autoFocusSearchBar} = route.params ?? {};
  // Stands in until openBand delivers a record. This page itself reads only mealBands from it and
  // hands the whole record back to openBand.
  const [day, setDay] = useState(() =>
    asNewest({date, mealBands: route.params?.mealBands ?? [], totalEnergy: 0}),
  );
  /** Each visit to a meal has a record of its own: an earlier visit's failure stays with that one. */
  const [band, setBand] = useState(firstBand);
  const [tab, setTab] = useState(MealTab.LoggedItems);
  const [hasFocus, setHasFocus] = useState(false);
  const search = useFoodSearchEffect();
  const plate = usePlateEffect(band);
  // Food that was chosen before midnight stays where it was meant to go, which is then told.
  const [hasDayEnded, setHasDayEnded] = useState(false);
  // Used for the footer's label and the success banner. A band named "Lunch" stays "Lunch" until
  // the day ends and then becomes "Lunch, " followed by the date.
  const mealName = hasDayEnded ? `${band.name}, ${convertToDateString(date, BIG_DATE)}` : band.name;
  const {save, failure} = useSaveMealEffect({
    band,
    mealName,
    date,
    // A function, so the entries are built when save runs and not at every render. They come from
    // the items of the render that this save belongs to, which is why the sheet below calls save
    // through newest.
    entries: () => entriesOf(plate.items, {date, mealBandId: band.id}),
    isEdited: plate.isEdited,
  });
  const {leave, goBack} = useLeavingEffect({isChanged: plate.isChanged, screenName: SCREEN_NAME});
  const openBand = useOpenBandEffect({
    onOpen(record, next) {
      setDay(record);
      // The copy gives a new reference even for a band that was open before. usePlateEffect resets
      // the items when the reference changes, so passing next itself could leave the old plate
      // standing.
      setBand({...next});
    },
  });

  // What a photo's page has asked for happens once, not at every return.
  const isFocused = useIsScreenFocused();
  // The flags stay set until the screen has focus. The search bar so gets a focused render with
  // them before they are cleared.
  useEffect(() => {
    if (!isFocused || !(showModal || autoFocusSearchBar)) return;
    navigation.setParams({showModal: undefined, autoFocusSearchBar: undefined});
  }, [isFocused, showModal, autoFocusSearchBar, navigation]);

  // The sheet stays as it was opened, while food may still arrive on the plate.
  const newest = useNewest({save, discard: plate.discard});
  const askAndSave = () => {
    // One food over the limit stops the save here: the banner names it, no sheet opens and nothing
    // is sent.
    const foodName = foodOverLimit(plate.items);
    if (foodName) {
      BannerNotification.genericError(t('MealLog-Invalid-Quantity-Consolidation', {foodName}));
      return;
    }
    // Decided by drinks alone: one drink among the items passes Category.FOOD to the sheet, none
    // passes Category.Drink.
    const hasDrink = plate.items.some(({category}) => category === Category.Drink);
    BottomModalBox.setupModal({
      showModal: true,
      closeOnBackPress: true,
      appAnalyticsId: 'SearchAndMealPopup',
      children: (
        <AddFoodItemModal
          categoryNotPresent={hasDrink ? Category.FOOD : Category.Drink}
          isMealLogEdited={plate.isEdited}
          submitFn={() => newest.current.save()}
          onNoClicked={() => newest.current.discard()}
        />
      ),
    });
  };

  const {isSearching} = search;
  // A text that nobody has searched yet can still be given up.
  const isLooking = hasFocus || isSearching || search.text !== '';
  // With a changed plate or a search under way the page stays and only the meal's name changes.
  // goBack is therefore reached with an unchanged plate, and leaves without the exit question.
  useNewDayEffect(() => (plate.isChanged || isLooking ? setHasDayEnded(true) : goBack()), {
    period: phoneToday,
  });
  const endSearch = () => {
    // The keyboard would stay, and hide the way to save.
    setHasFocus(false);
    search.cancel();
  };
  // An empty plate for a band with 0 kcal has no total line, while a band with 350 kcal saved has
  // one even before food is added. On another tab it is left out.
  const showsTotal = tab === MealTab.LoggedItems && (plate.items.length > 0 || band.totalEnergy > 0);
  // Pressing the meal that is already open does nothing. A failed save takes the place of
  // everything below the menu, and its retry sends the plate again.
  return (
    <Page
      title={t('MealLog-AppHeader')}
      screenName={SCREEN_NAME}
      route={route}
      onBack={goBack}
      hasOwnScrolling
      {...barColors}
    >
      <MealBandMenuDropDown
        mealBands={day.mealBands}
        mealBandId={band.id}
        onPress={next => next.id !== band.id && leave(() => openBand(day, next))}
      />
      {failure ? (
        <FullScreenWithCenterContent>
          <ErrorPage fetch={failure} screenName={SCREEN_NAME} />
        </FullScreenWithCenterContent>
      ) : (
        <>
          <MealSearchBar
            searchText={search.text}
            onSearchTextChange={search.changeText}
            onSearch={search.submit}
            onCancel={endSearch}
            onFocus={setHasFocus}
            isFocused={isLooking}
            showModal={isFocused && !!showModal}
            autoFocus={isFocused && !!autoFocusSearchBar}
          />
          {isSearching ? (
            <FoodSearchPane
              // Food that was chosen for one meal doesn't land in the next.
              key={band.id}
              search={search}
              onChoice={(result, details) => {
                // The tab is set along with the item, so that the list with the new food is what
                // appears once the search has ended; the tabs are hidden as long as isSearching
                // holds.
                plate.add(newItem(details, result));
                setTab(MealTab.LoggedItems);
                endSearch();
              }}
            />
          ) : null}
          <MealTabs band={band} plate={plate} tab={tab} onTab={setTab} isHidden={isSearching} />
          {hasFocus || isSearching ? null : (
            <TotalIntakeFooter
              timeband={mealName}
              totalEnergy={showsTotal ? plate.energy : undefined}
              canSave={plate.isChanged && plate.isComplete}
              onSave={askAndSave}
            />
          )}
        </>
      )}
    </Page>
  );
}
