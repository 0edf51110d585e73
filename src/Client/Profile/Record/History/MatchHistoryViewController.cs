/*
 * Loads the matches of the profile's player and keeps them until ClearCache. Open shows the kept
 * list or, if there is none, requests it. Connect ties the number field and each new list item to
 * the methods that open, share or copy a match.
 */
namespace EmberAndOath.Client;

/// <summary>The tab with a player's last matches. It also opens the replay of any match by its number.</summary>
public sealed class MatchHistoryViewController(ProfileViewController profileViewController)
    : UIViewController<MatchHistoryView>(MatchHistoryView.Build)
{
    /// <summary>
    /// Null means not loaded, while an empty list is a valid result. It doesn't record whose
    /// matches it holds, so ClearCache has to run before the tab opens for another player.
    /// </summary>
    private List<MatchHistoryMatch>? matches;

    /// <summary>The last number that was asked for. It stays in its field, and whoever only leaves the field doesn't ask again.</summary>
    private string answered = "";

    private AccountInfo Account => profileViewController.UserInfo.accountInfo;

    public override void Open()
    {
        base.Open();
        view.titleLabel.Written = Account.alias.Value;
        if (matches is null)
            LoadMatchHistory();
        else
            view.ShowEntries(Account.userId, matches);
    }

    public void ClearCache() => matches = null;

    public void LoadMatchHistory()
    {
        // Remembered for the callback: if the profile has turned to another player in the
        // meantime, the answer is dropped.
        long userId = Account.userId;
        view.matchPool.ShowLoading();
        ReplayService.GetMatches(userId, (result, loaded) =>
        {
            if (userId != Account.userId)
                return;

            if (result != ReplayServiceResult.SUCCESS)
            {
                // Hands this method to the error display so that loading can be repeated. The kept
                // matches are left untouched.
                view.matchPool.ShowError(result.GetLocKey(), LoadMatchHistory);
                return;
            }

            matches = loaded!;
            view.ShowEntries(userId, matches);
        }, viewGo);
    }

    public void ViewReplay(long matchId) => MenuViewController.Current?.ViewReplay(matchId, profileViewController.UserInfo);

    public void ShareReplay(long matchId) => Sharing.ShareLink(this, LinkType.REPLAY,
        Localization.Fill(LocKey.MATCH_REPLAY_LINK_DESCRIPTION, Account.alias.Value), ("matchId", matchId));

    public void CopyMatchId(long matchId) => Sharing.Copy(MatchNumber.Write(matchId));

    public void MatchIdEndEdit(string text)
    {
        // Ignores the end of editing while the tab is closed or leaving, so that going away
        // doesn't open a replay.
        if (!IsOpen() || view.IsLeaving || text == answered)
            return;

        // Stored before the text is read, so an invalid number is reported only once too. An
        // emptied field brings no alert but resets this, and the same number can then be asked for
        // again.
        answered = text;
        if (MatchNumber.Read(text) is { } matchId)
            ViewReplay(matchId);
        else if (text.Length > 0)
            AlertViewController.Instance.Tell(LocKey.ERROR_INVALID_MATCH_ID);
    }

    protected override void Connect()
    {
        view.matchIdInputField.onSubmit += _ => answered = "";   // Enter asks again
        view.matchIdInputField.onEndEdit += MatchIdEndEdit;
        // Each item is connected once, when it is created. It passes the id of the match it shows
        // at that time, so reuse needs no new handlers.
        view.matchPool.OnNewItem += item =>
        {
            item.OnViewReplay += ViewReplay;
            item.OnShareReplay += ShareReplay;
            item.OnCopyMatchId += CopyMatchId;
        };
    }
}
