/*
 * Opening the modal fills the key with the players and shows the troops; the tabs then switch
 * between troops and income. Both ways lead to the private Show, which takes one list of values
 * from each player's stats and hands the lines to the graph. GetLineColor and GetMark also serve
 * the key.
 */
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>Shows a graph of every player's troops or income in each round of the match.</summary>
public sealed class StatsViewController() : UIModalViewController<StatsView>(StatsLayout.Build)
{
    public required GameViewController gameViewController;

    private Game Game => gameViewController.Game;

    public void ShowStats(UIViewController parent) => parent.Present(this);

    public override void Open()
    {
        base.Open();
        // OrderBy is stable, so players of the same team keep their order from the match.
        view.players.Set(Game.Players.OrderBy(player => player.TeamId));
        ShowCombatStats();
    }

    public void ShowCombatStats() => Show(view.combatTab, LocKey.TROOPS, stats => stats.troopsPerTurn);

    public void ShowEconomyStats() => Show(view.economyTab, LocKey.INCOME, stats => stats.incomePerTurn);

    public void ButtonClick_CombatStats(bool isOn)
    {
        // The tab that is switched off reports a change too, and only the one switched on may draw
        // its graph.
        if (isOn)
            ShowCombatStats();
    }

    public void ButtonClick_EconomyStats(bool isOn)
    {
        if (isOn)
            ShowEconomyStats();
    }

    public static SKColor GetLineColor(Player player) => player.ColorType.GetVibrantColor();

    /// <summary>
    /// The marks repeat after the sixth: the player at index 6 gets 6 % 6 = 0, a circle again.
    /// </summary>
    public static GraphMark GetMark(Player player) => (GraphMark)(player.game.Players.IndexOf(player) % Enum.GetValues<GraphMark>().Length);

    protected override void Connect()
    {
        view.combatTab.onValueChanged += ButtonClick_CombatStats;
        view.economyTab.onValueChanged += ButtonClick_EconomyStats;
    }

    private void Show(Tab tab, LocKey title, Func<GameStats, List<int>> choose)
    {
        // Silently, so that the tab's handler doesn't call Show a second time.
        tab.SetSilently(true);
        view.sideAxisLabel.Text = Localization.Say(title);
        Player? own = Game.GetLocalPlayer();
        // False sorts before true, which puts the viewer's own line last and so on top of the
        // others. Stats whose player isn't found are left out.
        view.graph.SetInfo(
        [
            .. from entry in Game.playerStats
               let player = Game.GetPlayerWithId(entry.Key)
               where player != null
               orderby player == own
               select new GraphLineInfo
               {
                   color = GetLineColor(player), values = choose(entry.Value), mark = GetMark(player), isOwn = player == own,
               },
        ]);
        view.graphAnimation.Play(AnimConstants.OpenKey);
    }
}
