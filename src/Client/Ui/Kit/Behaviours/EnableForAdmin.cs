namespace EmberAndOath.Client;

/// <summary>Shows an object only to administrators.</summary>
public sealed class EnableForAdmin : EnableWhenCreated
{
    protected override bool IsEnabled => InformationController.SignedInUser is { accountInfo.admin: true };
}
