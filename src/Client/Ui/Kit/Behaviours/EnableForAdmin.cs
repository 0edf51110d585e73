namespace EmberAndOath.Client;

/// <summary>Shows an object only to administrators. Decided once, when this wakes.</summary>
public sealed class EnableForAdmin : EnableWhenCreated
{
    protected override bool IsEnabled => InformationController.SignedInUser is { accountInfo.admin: true };
}
