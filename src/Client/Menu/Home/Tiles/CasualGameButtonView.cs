namespace EmberAndOath.Client;

/// <summary>The home page's tile for the casual game. It is hidden in this edition, which has that game among the game modes.</summary>
public sealed class CasualGameButtonView() : TimedTile(LocKey.CASUAL_GAME, "Troops")
{
    protected override bool IsAvailable => User.userCasualGame.IsAvailable();

    protected override int SecondsLeft => User.userCasualGame.GetSecondsUntilAvailable();

    public void UpdateUI() => Active = false;
}
