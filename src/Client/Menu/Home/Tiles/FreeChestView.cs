namespace EmberAndOath.Client;

/// <summary>The tile for the free chest, which can be opened every few hours. It is always hidden in this edition.</summary>
public sealed class FreeChestView() : TimedTile(LocKey.HOME_FREE_CHEST, "Chest")
{
    protected override bool IsAvailable => User.economyInfo.IsFreeChestAvailable();

    protected override int SecondsLeft => User.economyInfo.GetSecondsUntilFreeChestAvailable();
}
