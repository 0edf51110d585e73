/*
 * Lets the player page through the seasons from 0 to the current one and shows when the selected
 * one ends. The arrows go through TurnTo, which checks the range, updates the labels and then
 * tells the listeners. SelectCurrent only updates the labels, so its caller has to load the
 * season.
 */
namespace EmberAndOath.Client;

/// <summary>Selects a season, from the first to the current one.</summary>
public sealed class SeasonSelector : Widget
{
    public readonly Selector selector = new() { Place = Place.Top(112, 100, 0, 100) };
    public readonly Caption seasonEndLabel = new() { Format = TextStyle.BODY.In(Palette.TEXT_QUIET).Centred, Place = Place.Bottom(66) };

    public Signal<int> OnChangeSeason = new();

    public SeasonSelector()
    {
        Children = [selector, seasonEndLabel];
        selector.label.Format = TextStyle.Display(80).Centred;
        selector.prevArrow.onClick += ButtonClick_PrevSeason;
        selector.nextArrow.onClick += ButtonClick_NextSeason;
    }

    public int SelectedSeason { get; private set; }

    /// <summary>
    /// Read anew at each use, so the upper limit follows the game data. Without a current season an
    /// empty Season stands in.
    /// </summary>
    private static Season Current => InformationController.Instance.GameData.GetCurrentSeason() ?? new Season();

    /// <summary>A localized text: when the season ends, or that it has ended.</summary>
    public static string DescribeEnd(int season) => season == Current.season
        ? Localization.Say(LocKey.SEASON_ENDS_IN_TIME,
            StringUtils.GetShortTimeString(Current.GetSecondsToEnd(), Localization.SelectedLanguageCursive))
        : Localization.Say(LocKey.SEASON_ENDED);

    public void SelectCurrent() => Select(Current.season);

    public void ButtonClick_PrevSeason() => TurnTo(SelectedSeason - 1);

    public void ButtonClick_NextSeason() => TurnTo(SelectedSeason + 1);

    private void TurnTo(int season)
    {
        if (season < 0 || season > Current.season)
            return;

        // SelectedSeason has to change before the signal, because BoardViewController compares its
        // answers with it.
        Select(season);
        OnChangeSeason.Invoke(season);
    }

    private void Select(int season)
    {
        SelectedSeason = season;
        selector.Show(BattlePass.GetSeasonName(season), season > 0, season < Current.season);
        seasonEndLabel.Text = DescribeEnd(season);
    }
}
