/*
 * Shows the members' results season by season, starting at the current one. Opening, the
 * selector's steps and a retry all go through ChangeSeason. A cached season is shown at once;
 * otherwise the table shows loading, and a delayed routine calls Load, which fills the cache and
 * then the view.
 */
namespace EmberAndOath.Client;

/// <summary>The members' results in one season. Seasons are fetched one by one, and kept until the clan page opens again.</summary>
public sealed class ClanMembersSeasonViewController() : UIViewController<ClanMembersSeasonView>(view => view.BuildPage(view.seasonSelector))
{
    /// <summary>Players who step through several seasons only load the one at which they stop.</summary>
    private const float LOADING_DELAY_SECONDS = 1;

    private readonly Dictionary<int, List<UserSeason>> userSeasonCache = [];

    /// <summary>
    /// Without a current season this is 0, which leaves the selector no step in either direction.
    /// </summary>
    private static int CurrentSeason => InformationController.Instance.GameData.GetCurrentSeason()?.season ?? 0;

    public override void Open()
    {
        base.Open();
        ChangeSeason(CurrentSeason);
    }

    public override void Close(Action? OnFinish)
    {
        StopAllRoutines();
        base.Close(OnFinish);
    }

    public void ClearCache() => userSeasonCache.Clear();

    public void ChangeSeason(int season)
    {
        // Drops a wait that is still running: stepping to 5, 4 and 3 within a second, none of them
        // cached, loads only 3.
        StopAllRoutines();
        view.Select(season, CurrentSeason);
        if (userSeasonCache.TryGetValue(season, out List<UserSeason>? userSeasons))
        {
            view.ShowEntries(OwnClan.Info, userSeasons);
            return;
        }

        view.ShowLoading(OwnClan.Info.clan);
        StartRoutine(Routines.After(LOADING_DELAY_SECONDS, () => Load(season)));
    }

    protected override void Connect() => view.seasonSelector.OnStep += step => ChangeSeason(view.SelectedSeason + step);

    private void Load(int season) =>
        UserModule.GetUserSeasons([.. OwnClan.Info.members.Select(member => member.accountInfo.userId)], season, (result, userSeasons) =>
        {
            if (result == UserModuleResult.SUCCESS)
                userSeasonCache[season] = userSeasons!;
            // The answer can arrive after the page has closed or another season was chosen. It
            // stays cached, but must not replace what the view shows now.
            if (!IsOpen() || view.SelectedSeason != season)
                return;

            if (result == UserModuleResult.SUCCESS)
                view.ShowEntries(OwnClan.Info, userSeasons!);
            else
                view.ShowLoadingError(result.GetLocKey(), () => ChangeSeason(season));
        });
}
