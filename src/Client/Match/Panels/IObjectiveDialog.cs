/*
 * Shows one player's mission above a parent screen and reports closing through a callback.
 */
namespace EmberAndOath.Client;

/// <summary>A player's secret mission.</summary>
public interface IObjectiveDialog
{
    bool IsOpen();

    void ShowObjective(Player player, bool isCompleted, UIViewController parent, Action closed);
}
