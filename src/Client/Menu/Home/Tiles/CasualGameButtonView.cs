namespace EmberAndOath.Client;

/// <summary>The tile for the casual game. It is always hidden, since the casual game is started from the game modes.</summary>
public sealed class CasualGameButtonView() : TimedTile(LocKey.CASUAL_GAME, "Troops")
{
    protected override bool IsAvailable => User.userCasualGame.IsAvailable();

    protected override int SecondsLeft => User.userCasualGame.GetSecondsUntilAvailable();

    public void UpdateUI() => Active = false;
}
