namespace EmberAndOath.Client;

/// <summary>A match on this machine that can have tutorial steps. While some are left, they decide what the player may do.</summary>
public abstract class GuidedMatch(GameViewController match) : LocalMatch(match)
{
    public TutorialViewController tutorialViewController => field ??= SceneObject.Add(new TutorialViewController(Match));

    /// <summary>The button also appears while the general explains it, but then it can't be pressed yet.</summary>
    public override bool OffersEndTurn => AllowsEndTurn() || tutorialViewController.tutorialNodes is [TutorialExplanationNode, TutorialEndTurnNode, ..];

    public override bool AllowsChangingPlan => tutorialViewController.IsPlayerFree;

    public override bool HasResultAfterVictory => false;

    public override bool AllowsEndTurn() => tutorialViewController.AllowsTurnEnding
        && tutorialViewController.PeekTutorialNode() is not TutorialSelectCardNode { LeavesPlayerFree: false };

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
