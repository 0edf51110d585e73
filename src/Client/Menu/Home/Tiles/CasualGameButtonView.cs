namespace EmberAndOath.Client;

/// <summary>Not shown in this edition, where the casual game is found among the game modes.</summary>
public sealed class CasualGameButtonView() : TimedTile(LocKey.CASUAL_GAME, "Troops")
{
    protected override bool IsAvailable => User.userCasualGame.IsAvailable();

    protected override int SecondsLeft => User.userCasualGame.GetSecondsUntilAvailable();

    public void UpdateUI() => Active = false;
}
