/*
 * Loads the history from the server and shows it, an error with a way to retry, or the loading
 * state. Open starts a load, and the retry runs the same method.
 */
namespace EmberAndOath.Client;

/// <summary>The clan's history, fetched at each opening.</summary>
public sealed class ClanLogViewController() : UIViewController<ClanLogView>(ClanLogView.Build)
{
    /// <summary>
    /// Number of the latest load, by which an answer can tell whether it is outdated.
    /// </summary>
    private int loads;

    public override void Open()
    {
        base.Open();
        LoadClanLog();
    }

    public void LoadClanLog()
    {
        int load = ++loads;
        view.clanLogPool.ShowLoading();
        ClanService.GetClanLog(OwnClan.Info.clan.id, (result, clanLogs) =>
        {
            // Drops an answer that comes after a newer load or after closing. If load 1 answers
            // when load 2 has begun, 1 differs from 2 and the list keeps waiting for the second.
            if (load != loads || !IsOpen())
                return;

            if (result == ClanServiceResult.SUCCESS)
                view.ShowEntries(clanLogs!);
            else
                view.clanLogPool.ShowError(result.GetLocKey(), LoadClanLog);
        });
    }
}
