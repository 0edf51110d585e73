namespace EmberAndOath.Client;

/// <summary>A newcomer's training match: played here, though it looks like one online.</summary>
public sealed class FixedMatch(GameViewController match) : LocalMatch(match)
{
    public override string SaveKey => Variables.FIXED_SAVEGAME_KEY;

    public override void Advise() { }

    public override void AfterVictory() => Match.GoToMenu();
}
