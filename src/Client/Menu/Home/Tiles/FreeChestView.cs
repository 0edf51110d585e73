namespace EmberAndOath.Client;

/// <summary>The chest that comes by itself every few hours. The home page of this edition keeps it hidden.</summary>
public sealed class FreeChestView() : TimedTile(LocKey.HOME_FREE_CHEST, "Chest")
{
    protected override bool IsAvailable => User.economyInfo.IsFreeChestAvailable();

    protected override int SecondsLeft => User.economyInfo.GetSecondsUntilFreeChestAvailable();
}
