namespace EmberAndOath.Client;

/// <summary>A match on this machine that can have tutorial steps. While some are left, they decide what the player may do.</summary>
public abstract class GuidedMatch(GameViewController match) : LocalMatch(match)
{
    public TutorialViewController tutorialViewController => field ??= SceneObject.Add(new TutorialViewController(Match));

    public override bool OffersEndTurn => tutorialViewController.AllowsTurnEnding
        && tutorialViewController.PeekTutorialNode() is not TutorialSelectCardNode { LeavesPlayerFree: false };

    public override bool AllowsChangingPlan => tutorialViewController.IsPlayerFree;

    public override bool HasResultAfterVictory => false;

    public override bool AllowsEndTurn() => OffersEndTurn;

    public override LocalPlayerTool? GetGuidedTool(PlayerTools type) => tutorialViewController.GetGuidedTool(type);

    public override void Advise() { }

    public override void Surrender(Player player)
    {
        tutorialViewController.Abandon();
        Match.Tools.Activate(null);
        base.Surrender(player);
    }

    public override void OnPlayerLost(Player player, bool hasLocalSideWon)
    {
        if (Game.IsPlayerLocal(player))
            tutorialViewController.Abandon();
        base.OnPlayerLost(player, hasLocalSideWon);
    }
}
