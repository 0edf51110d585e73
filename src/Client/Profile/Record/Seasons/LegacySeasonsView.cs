/*
 * Shows a list of past seasons one at a time, or a spinner, an error or a note that there is no
 * data. The controller calls ShowLoading first and then ShowEntries or ShowLoadingError.
 * ShowEntries and both arrows end in Select, which alone moves the index and redraws the season.
 */
namespace EmberAndOath.Client;

public sealed class LegacySeasonsView : View
{
    public Box contentGo = null!;
    public Selector seasonSelector = null!;
    public LegacySeasonView legacySeasonView = null!;
    public Caption noDataGo = null!;
    public Spinner spinner = null!;

    private List<LegacyUserSeason> legacyUserSeasons = [];
    /// <summary>
    /// A position in the list and not the number of a season.
    /// </summary>
    private int selectedSeasonIndex;

    public static Page Build(LegacySeasonsView view) => new(view)
    {
        Children =
        [
            view.contentGo = new Box
            {
                Place = Place.Middle(2600),
                Children =
                [
                    view.seasonSelector = new Selector { Place = Place.At(Spot.TOP, 0, 10, 1000, 112) },
                    view.legacySeasonView = new LegacySeasonView { Place = Place.Fill(0, 160, 0, 0) },
                ],
            },
            view.noDataGo = new Caption
            {
                Text = Localization.Say(LocKey.NO_DATA), Format = TextStyle.LEAD.In(Palette.TEXT_FAINT).Centred, Place = Place.Fill(),
            },
            view.spinner = new Spinner(),
        ],
    };

    public void ShowLoading()
    {
        contentGo.Active = noDataGo.Active = false;
        spinner.Show();
    }

    /// <summary>
    /// Leaves the content and the note hidden, which relies on an earlier ShowLoading.
    /// </summary>
    public void ShowLoadingError(LocKey errorKey, Action retry) => spinner.ShowError(errorKey, retry);

    /// <param name="seasons">Sorted, with the oldest first.</param>
    public void ShowEntries(List<LegacyUserSeason> seasons)
    {
        spinner.Hide();
        legacyUserSeasons = seasons;
        contentGo.Active = seasons.Count > 0;
        noDataGo.Active = seasons.Count == 0;
        // Starts with the newest season. For an empty list this is Select(-1), which does nothing.
        Select(seasons.Count - 1);
    }

    public void ButtonClick_PrevSeason() => Select(selectedSeasonIndex - 1);

    public void ButtonClick_NextSeason() => Select(selectedSeasonIndex + 1);

    private void Select(int index)
    {
        // An index outside the list gives null, so a step past either end keeps the current
        // season.
        if (legacyUserSeasons.ElementAtOrDefault(index) is not { } season)
            return;

        selectedSeasonIndex = index;
        // Titles count from 1, so season 3 is shown as 4. With three entries, index 2 turns the
        // previous arrow on and the next arrow off.
        seasonSelector.Show(Localization.Say(LocKey.SEASON_X, season.season + 1), index > 0, index < legacyUserSeasons.Count - 1);
        legacySeasonView.Show(season);
    }
}
